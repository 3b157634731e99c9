// What both games stand on. Everybody above shares this list.
global using Common.Analytics;
global using Game.Character;
global using Game.GlobalComponent;
global using Game.GlobalComponent.Quality;
global using Game.Managers;
