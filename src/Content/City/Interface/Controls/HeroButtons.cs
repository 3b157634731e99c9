using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Gives the hero and his skills the buttons that they show and hide.</summary>
public sealed class HeroButtons : Component
{
    public required SceneObject Sprint, Rope, Kick, GetIn, GetOut, Metro;
    public required SceneObject[] Fly;
    public required Element Aim;            // with something that shoots
    public required Element Flees;          // by the line's key, while he aims and its button is gone
    public required Element Ground;         // his controls on foot
    public required Element Ways;           // to the metro, by the same key as into a vehicle
    public required Element Doors;          // into vehicles
    public required Picture Leap;           // how strong it will be

    protected override void Started()
    {
        var heroes = PlayerManager.Instance;
        if (heroes == null) return;
        var moves = heroes.DefaulPlayer.Object.Get<AnimationController>();
        (moves.SprintButton, moves.ShootRopeButtons, moves.FlyInputs) = (Sprint, [Rope], [.. Fly]);
        moves.jumpPowerFiller = Leap;
        Rope.IsOn = moves.useRope;
        foreach (var button in Fly) button.IsOn = moves.UseSuperFly;
        heroes.DefaulPlayer.Object.FindBelow<SuperKick>(alsoInactive: true)?.SuperKickButton = Kick;

        var riding = PlayerInteractionsManager.Instance;
        (riding.GetInVehicleButton, riding.GetOutVehicleButton, riding.GetInMetroButton, riding.m_EnterButtonIcon)
            = (GetIn, GetOut, Metro, GetIn.FindBelow<Icon>(alsoInactive: true));
    }

    /// <summary>Whoever stands between a vehicle and the stairs means what he faces, and what is nearer. Nobody aims with his fists.</summary>
    protected override void Frame()
    {
        bool meansMetro = Metro.IsOn && MeansStairs();
        Ways.IsShown = Ground.IsShown && meansMetro;
        Doors.IsShown = !meansMetro && !Doorstep.ComesFirst;
        Aim.IsShown = PlayerManager.Instance?.WeaponController.CurrentWeapon is null or RangedWeapon;
        Flees.IsShown = PlayerManager.Instance is { AnimationController: { useRope: true, HasBreathForRope: true } };
    }

    /// <summary>They are in the picture, and no vehicle is that he could take, or is on his way to.</summary>
    bool MeansStairs()
    {
        const float closeBy = 12, storey = 3;                       // metres
        if (MetroManager.Instance.CurrentMetro is not { } station) return false;
        var (here, stairs) = (PlayerInteractionsManager.Instance.GetPlayerPosition(), station.Transform.Position);
        if (!SeesSteps(station.Transform, here) || here.Y > stairs.Y + storey || PlayerManager.Instance.AnimationController.IsWallClimbing) return false;
        if (GameEventManager.Instance.MarkedQwest?.currentTask is StealAVehicleTask { Target.Position: var sentFor }
            && Vector3.Distance(here, sentFor) < closeBy && Ahead(here, sentFor) > Ahead(here, stairs)) return false;
        if (!GetIn.IsOn || PlayerInteractionsManager.Instance.LastDrivableVehicle is not { } vehicle) return true;
        float toStairs = Detour(here, station.EnterPoint.Position, stairs);
        foreach (var door in vehicle.VehiclePoints.EnterFromPositions)
            if (Detour(here, door.Position, vehicle.Transform.Position) < toStairs) return false;
        return true;
    }

    /// <summary>Any of them: whoever stands beside them has their middle at his shoulder.</summary>
    bool SeesSteps(Transform station, Vector3 here)
    {
        const float inPicture = 0.5f, half = 4;                     // of what lies straight ahead; metres
        return Sees(-half) || Sees(0) || Sees(half);

        bool Sees(float along) => Ahead(here, station.ToWorld(new(0, 0, along))) >= inPicture;
    }

    /// <summary>In metres: what he doesn't look at is as if it lay farther away.</summary>
    float Detour(Vector3 here, Vector3 entrance, Vector3 seen)
    {
        const float turn = 6;                                       // metres that he would rather walk than turn round
        return Vector3.Distance(here, entrance) + turn * (1 - Ahead(here, seen)) / 2;
    }

    /// <summary>1 straight ahead in the picture, -1 behind it.</summary>
    float Ahead(Vector3 here, Vector3 place)
        => World.Graphics.MainCamera is { } eye ? Vector3.Dot((place - here).Level.Normalized, eye.Transform.Forward.Level.Normalized) : 1;

    protected override void Disabled() => Ways.IsShown = false;
}
