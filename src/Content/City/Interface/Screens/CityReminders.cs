using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Keys of the city that nobody would guess, each when it would help.</summary>
public sealed class CityReminders() : Reminders(static () => !GameplayUtils.OnPause,
    new("Strike", "Strike back", static () => IsInABrawl && Stands && !Shoots && !Hero.IsBadlyHurt, static () => Controls.GetButton("Fire"), Key.MouseLeft) { IsUrgent = true },
    new("Fold", "Fold into a car", static () => Hero.Transformer is { transformating: false } && Stands, static () => Hero.Transformer is { transformating: true }, Key.T) { IsUrgent = true },
    new("Unfold", "Stand up again", static () => Hero.IsTransformer && Drives(VehicleType.Car), static () => Hero.IsTransformer && Controls.GetButton("Action") && Riding.inVehicle, Key.T) { IsUrgent = true },
    new("BeHimself", "Menu: be yourself again", static () => Hero.IsTransformer && Stands, static () => Hero.IsTransformer && IsHeld(Key.Escape), Key.Escape),
    new("Robots", "Robots guard these works. Go, and no more will come", static () => FastSpawnArea.PlayerInArea && !IsInAHall, IsDone: null) { IsUrgent = true, Lingers = true },
    new("Balconies", "Food and rounds glitter up there, on the balconies: leap onto them", static () => IsInAHall && Snacks.WouldHelp, IsDone: null) { IsUrgent = true, Lingers = true, Refreshes = true },
    new("Sprint", "Sprint", static () => IsOnLongWay, static () => Controls.GetButton("Sprint"), Key.LeftShift),
    new("Snack", "Food heals: oranges, bread, gelato. The map shows the nearest", static () => Snacks.WouldHelp && HasPeace, IsDone: null),
    new("Breath", "Breath comes back while you stand or stroll: all of it in a minute", static () => Stands && IsShortOfBreath && HasPeace, IsDone: null),
    new("Gems", "Gems buy the shop's best things, or 100 money each", static () => Stands && PlayerInfoManager.Gems > 0 && HasPeace, IsDone: null),
    new("GetOut", "Get out", static () => CanGetOut(hasSaddle: false), static () => IsHeld(Key.E), Key.E),
    new("GetOff", "Get off", static () => CanGetOut(hasSaddle: true), static () => IsHeld(Key.E), Key.E),
    new("GiveUp", "Not this job? Give it up in the list", static () => HasJustBegun, static () => IsHeld(Key.J), Key.J),
    Guns("Rockets", static () => Drives(VehicleType.Mech)),
    Guns("AirRockets", static () => FliesWithGuns),
    new("Cannon", "Fire", static () => Drives(VehicleType.Tank), static () => Drives(VehicleType.Tank) && Controls.GetButton("Fire"), Key.MouseLeft) { IsUrgent = true },
    new("Upright", "Back onto the wheels", static () => LiesOnItsRoof, IsDone: null, Key.W) { IsUrgent = true, Refreshes = true },
    new("Pedals", "Gas and brake", static () => Drives(VehicleType.Car), static () => Drives(VehicleType.Car) && Controls.GetAxis("Vertical") != 0, Key.W, Key.S) { IsUrgent = true },
    new("Radio", "Another station", static () => Drives(VehicleType.Car), static () => Controls.GetAxis("Radio") != 0, Key.Z, Key.X),
    new("ClimbDown", "Climb down", static () => Moves.IsWallClimbing && Controls.GetAxis("Vertical") <= 0 && !HasGround(Hero.Transform.Position, Storeys),
        static () => Moves.IsWallClimbing && Controls.GetAxis("Vertical") < -0.5f, Key.S) { IsUrgent = true },
    new("LetGo", "Let go", static () => Moves.IsWallClimbing, static () => Moves.IsWallClimbing && Controls.GetButton("Crouch"), Key.C),
    new("Drop", "Let go of the line", static () => Moves.IsOnLongRopeFlight, static () => Moves.IsOnLongRopeFlight && Controls.GetButton("Crouch"), Key.C) { IsUrgent = true },
    new("Fly", "Fly", static () => Moves is { UseSuperFly: true, AnimOnGround: false }, static () => Controls.GetButton("Fly"), Key.V),
    new("Kick", "Kick it out of the way", static () => Kick?.KickConditions == true, static () => Controls.GetButton("SuperKick"), Key.F),
    new("Aim", "Aim", static () => Shoots, static () => IsHeld(Key.MouseRight), Key.MouseRight),
    new("Wheel", "Hold it: all weapons", static () => Shoots || StrikesBareHanded, static () => IsHeld(Key.Tab), Key.Tab),
    new("Down", "Climb down over this edge", static () => IsAtEdge && Moves.CanClimbDown, static () => Moves.IsWallClimbing && Controls.GetButton("Crouch"), Key.C),
    new("Stroll", "Walk slowly", static () => !HasPad && IsAtEdge, static () => Controls.GetButton("Walk"), Key.LeftControl),
    new("Line", "Throw the line", static () => WaitsForLine, static () => Moves.IsRopeFlying, Key.R) { Refreshes = true },
    new("Photograph", "Photograph", static () => HasView, static () => IsHeld(Key.F12), Key.F12))
{
    const float High = 18, Far = 60;                // metres above the sea; to a goal
    const float Ahead = 1.4f, Deep = 4;             // metres to an edge, and below it
    const float Storeys = 9;                        // metres below a climber from which on he would be hurt if he let go
    const float Slow = 4, Still = 0.1f;             // metres per second
    const float Arm = 3;                            // metres, with the step that he takes
    const double Lately = 3, Settled = 15;          // seconds; the last one from the beginning

    const float Short = 0.7f;                       // share of his breath

    /// <summary>Who has read it in a helicopter still has to find them in a machine that walks.</summary>
    static Reminder Guns(string name, Func<bool> hasThem)
        => new(name, "Gun and rockets", hasThem, () => hasThem() && Controls.GetButton("Fire2"), Key.MouseLeft, Key.MouseRight) { IsUrgent = true };

    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static AnimationController Moves => PlayerManager.Instance.AnimationController;
    static Player Hero => PlayerManager.Instance.Player;
    static SuperKick? Kick => Hero.Object.FindBelow<SuperKick>();
    static bool Stands => Moves.AnimOnGround && Riding.Ride.Now is OnFoot && !Hero.IsSwiming;

    /// <summary>Half a stick's way is a stroll, and it has no key for pictures.</summary>
    static bool HasPad => World.Current.Screen.Hand == Hand.Pad;

    static bool IsHeld(Key key) => World.Current.Input.IsHeld(key);

    /// <summary>Each vehicle has a button of its own for it. Nobody is told of it at speed or in the air, where he would be thrown.</summary>
    static bool CanGetOut(bool hasSaddle) => Riding is { inVehicle: true, GetOutVehicleButton.IsOn: true, LastDrivableVehicle: { } vehicle }
        && vehicle.HasSaddle == hasSaddle && vehicle.MainRigidbody.Velocity.Length() < Slow && vehicle is not DrivableHelicopter { IsGrounded: false };

    /// <summary>Nobody looks for music while he sinks, or lies on his roof.</summary>
    static bool Drives(VehicleType type)
        => Riding is { inVehicle: true, LastDrivableVehicle: { WaterSensor: not { InWater: true }, IsOverturned: false } vehicle } && vehicle.GetVehicleType() == type;

    /// <summary>Whoever steps on a pedal rolls it back.</summary>
    static bool LiesOnItsRoof => Riding is { inVehicle: true, LastDrivableVehicle: { KeepsToStreets: true, IsOverturned: true, DeepInWater: false } vehicle }
        && vehicle.MainRigidbody.Velocity.Length() < Still;

    /// <summary>In a helicopter he first reads how it flies.</summary>
    static bool FliesWithGuns => Riding is { inVehicle: true, LastDrivableVehicle: DrivableHelicopter { GunController: not null, IsGrounded: false } };

    static bool IsShortOfBreath => Hero.stats.stamina is var breath && breath.Current < breath.Max * Short;

    /// <summary>Whoever has run him over has long driven off, and a gunman on a roof is out of reach. Whom he wants to fight he needn't wait for.</summary>
    static bool IsInABrawl => Hero.Opponent is BaseStatusNPC opponent && AimHelp.IsFighter(opponent) || Hero is { IsUnderFire: true, LastHitOwner: BaseStatusNPC { IsActive: true, Dead: false } foe }
        && Vector3.Distance(foe.Transform.Position, Hero.Transform.Position) < Arm;

    static bool Shoots => PlayerManager.Instance.WeaponController.CurrentWeapon is RangedWeapon weapon
        && World.Current.Clock.GameTime - weapon.lastAttackTime < Lately;

    /// <summary>Though he was given something better.</summary>
    static bool StrikesBareHanded => PlayerManager.Instance.WeaponController is { CurrentWeapon: { Object.Name: "Fists" } fists } armed
        && World.Current.Clock.GameTime - fists.lastAttackTime < Lately && Array.Exists(armed.WeaponSet.Slots, static slot => slot.WeaponInstance is { Object.Name: not "Fists" });

    /// <summary>
    /// Nobody eats while he swims, or reads while they shoot at him, or while something beside him is about to blow up. An old machine's hall has neither stalls
    /// nor a map.
    /// </summary>
    static bool HasPeace => !Hero.IsSwiming && !Hero.IsUnderFire && !Hero.IsByABomb && !FactionsManager.Instance.IsPlayerWanted
        && !IsInAHall;

    static bool IsInAHall => GameEventManager.Instance.IsOnMission?.Invoke() == true;

    static bool HasJustBegun => GameEventManager.Instance is { ActiveQwests.Count: > 1, MarkedQwest: { } quest } && quest.currentTask == quest.TasksList[0];

    static bool IsOnLongWay => Stands && Controls.GetAxis("Vertical") > 0.9f && QuestGoal.Place is { } goal && QuestGoal.DistanceTo(goal) > Far;

    /// <summary>On a roof, before a house that it would reach, and he hasn't thrown it since he came.</summary>
    static bool WaitsForLine => Moves is { useRope: true, RopeThrownAt: < 0 } && Stands && Hero.Transform.Position.Y > High / 2
        && World.Current.Clock.SceneTime > Settled && HasPeace && Moves.RopeHasTarget;

    static bool HasView => !HasPad && Stands && HasPeace && Hero.Transform.Position.Y > High && Hero.MainRigidbody.Velocity.Length() < 0.1f;

    /// <summary>On a roof, before he runs off it. Whoever has just jumped out of a helicopter has no edge.</summary>
    static bool IsAtEdge => Stands && Hero.Transform is var feet && feet.Position.Y > High / 2 && HasGround(feet.Position)
        && !HasGround(feet.Position + feet.Forward * Ahead);

    static bool HasGround(Vector3 place, float deep = Deep)
        => World.Current.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, deep, out _, Layers.Ground, withTriggers: false);
}
