// Every area of the game sees every other one. Content and the tests share this list.
global using Common.Analytics;
global using Game.Character;
global using Game.Character.CharacterController;
global using Game.Character.Extras;
global using Game.Character.Stats;
global using Game.Character.Superpowers;
global using Game.DialogSystem;
global using Game.Effects;
global using Game.Enemy;
global using Game.Events;
global using Game.Exchange;
global using Game.Factions;
global using Game.GameAchievements;
global using Game.GlobalComponent;
global using Game.GlobalComponent.HelpfulAds;
global using Game.GlobalComponent.Quality;
global using Game.GlobalComponent.Qwest;
global using Game.GlobalComponent.Training;
global using Game.IAP;
global using Game.Items;
global using Game.Managers;
global using Game.Mech;
global using Game.Mission;
global using Game.MiniMap2;
global using Game.PickUps;
global using Game.PostEffect;
global using Game.Shop;
global using Game.Traffic;
global using Game.UI;
global using Game.Vehicle;
global using Game.Weapons;
global using VantorGames.Mech;

// Both hold an enumeration named Type, so files that need more of them say so themselves.
global using CameraEffects = Game.Character.CameraEffects;
global using EffectManager = Game.Character.CameraEffects.EffectManager;
global using Fall = Game.Character.CameraEffects.Fall;
global using FireKick = Game.Character.CameraEffects.FireKick;
global using SprintShake = Game.Character.CameraEffects.SprintShake;
global using CameraMode = Game.Character.Modes2.CameraMode;
global using Modes2 = Game.Character.Modes2;

// Named without their managers, as everybody does.
global using BaseComboEffect = ComboManager.BaseComboEffect;
global using HealthPackType = Game.PickUps.PickUpManager.HealthPackType;

// The hero's record has an entry of this name.
global using Input = RooftopRedline.Engine.Input;

namespace Common.Analytics { }
namespace Game.Character { }
namespace Game.Character.CharacterController { }
namespace Game.Character.Extras { }
namespace Game.Character.Stats { }
namespace Game.Character.Superpowers { }
namespace Game.DialogSystem { }
namespace Game.Effects { }
namespace Game.Enemy { }
namespace Game.Events { }
namespace Game.Exchange { }
namespace Game.Factions { }
namespace Game.GameAchievements { }
namespace Game.GlobalComponent { }
namespace Game.GlobalComponent.HelpfulAds { }
namespace Game.GlobalComponent.Quality { }
namespace Game.GlobalComponent.Qwest { }
namespace Game.GlobalComponent.Training { }
namespace Game.Items { }
namespace Game.Managers { }
namespace Game.Mech { }
namespace Game.Mission { }
namespace Game.MiniMap2 { }
namespace Game.PickUps { }
namespace Game.Shop { }
namespace Game.Traffic { }
namespace Game.UI { }
namespace Game.Vehicle { }
namespace Game.Weapons { }
namespace VantorGames.Mech { }
