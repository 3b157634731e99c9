namespace Game.Character;

/// <summary>Which vehicle the hero would take if he pressed now.</summary>
public sealed class Offer(Ride ride)
{
    const float distanceForDisableGetIn = 6;            // metres
    const float HalfLength = 2;                         // metres of a usual car
    const float ArmLength = 0.7f;                       // metres
    const float Catchable = 8, Rolls = 2.5f;            // metres per second; faster it is gone before he can reach the door. Only traffic stops for him
    const float Leeway = 2;                             // metres per second more for the one that he is offered: by the time he presses it may be quicker
    const float Runs = 2;                               // metres per second
    const float Read = 1;                               // metres by which another one must be nearer than the one whose word he reads
    const float Quarrel = 2, Behind = 3, Unseen = 4, Unwanted = 6, Aside = 3, Glanced = 2;      // metres
    const float HadEnough = 20;                         // metres: more than any other one costs that waits for him
    const float Passes = 1.5f;                          // metres per second
    const float Glance = 0.4f;                          // metres beside where he looks: a scooter is slim
    const float Beside = -0.4f;                         // cosine to where he looks: whoever stands at a bus and looks along it could take it
    const float Reaction = 0.3f;                        // seconds from reading to pressing

    readonly List<DrivableVehicle> near = [], obstacles = [];

    DrivableVehicle? before, meant;
    double changedAt, meantUntil;

    static Player Hero => Ride.Hero;
    static double Now => Hero.World.Clock.GameTime;

    public bool IsMade { get; private set; }

    /// <summary>He could also take another one.</summary>
    public bool IsOneOfSeveral { get; private set; }

    /// <summary>Not while he runs amok for a quest, nor while he reloads.</summary>
    public static bool IsAllowed => !GameEventManager.Instance.MassacreTaskActive && !PlayerManager.Instance.WeaponIsRecharging;

    /// <summary>His sensor feels this one.</summary>
    public void Feel(DrivableVehicle vehicle)
    {
        if (!near.Contains(vehicle)) near.Add(vehicle);
    }

    public void Forget()
    {
        near.Clear();
        (before, meant, IsMade) = (null, null, false);
    }

    public void Make(DrivableVehicle vehicle) => (ride.Vehicle, IsMade) = (vehicle, true);

    /// <summary>He has pressed for the one whose word he read, and may come past others before he can get in.</summary>
    public void Keep(float seconds)
    {
        if (IsMade) (meant, meantUntil) = (Now < changedAt + Reaction && before != null && !TurnsFrom(before, Hero.Push) ? before : ride.Vehicle, Now + seconds);
    }

    /// <summary>
    /// The one that he stands before, not the one whose middle is nearest: some are long. One that waits for somebody comes before one that passes.
    /// </summary>
    public void Choose()
    {
        near.RemoveAll(static vehicle => !vehicle.IsAlive || !vehicle.IsActive || DistanceTo(vehicle) >= distanceForDisableGetIn);
        var offered = IsMade ? ride.Vehicle : null;
        IsMade = false;
        if (!IsAllowed || Hero.Dead || Hero.IsTransformer) return;          // a robot fits into nothing
        if (Now < meantUntil && meant != null && near.Contains(meant) && CanCatch(meant, Leeway))
        {
            Make(meant);
            return;
        }
        var hands = Hero.Transform.Position + Hero.Transform.Forward * ArmLength;
        var (best, nearest, count) = (default(DrivableVehicle), float.PositiveInfinity, 0);
        foreach (var vehicle in near)
        {
            var (leeway, read) = vehicle == offered ? (Leeway, Read) : (0, 0);
            if (!CanCatch(vehicle, leeway) || IsLeftBehind(vehicle)) continue;
            count++;
            float distance = vehicle.DistanceFrom(hands) + Trouble(vehicle) - read;
            if (distance < nearest) (best, nearest) = (vehicle, distance);
        }
        if (best != null && IsBehindHisBack(best) && SeesAnother()) best = null;
        IsOneOfSeveral = count > 1;
        if (best != offered) (before, changedAt) = (offered, Now);
        if (best != null) Make(best);
    }

    /// <summary>To its middle, unless it is longer than a car: nobody would run past a helicopter's nose without a word.</summary>
    static float DistanceTo(DrivableVehicle vehicle)
        => MathF.Min(Vector3.Distance(Hero.Transform.Position, vehicle.Transform.Position), vehicle.DistanceFrom(Hero.Transform.Position) + HalfLength);

    /// <summary>And nobody wants back into one that is about to blow up, or lies on the bottom of the sea.</summary>
    static bool CanCatch(DrivableVehicle vehicle, float leeway) => vehicle.IsAbleToEnterSoon() && !vehicle.GetVehicleStatus().IsBurning
        && vehicle is not { DeepInWater: true, WaterSensor.InWater: true }
        && vehicle.MainRigidbody.Velocity.Length() < (vehicle.TrafficDriver != null ? Catchable : Rolls) + leeway;

    /// <summary>Out of the picture, and he runs on: it is something before him that he wants, though he may press too early.</summary>
    static bool IsLeftBehind(DrivableVehicle vehicle)
    {
        if (Hero.World.Graphics.MainCamera?.Transform is not { } eye) return false;
        var (velocity, place) = (Hero.rigidbody.Velocity.Level, vehicle.Transform.Position);
        return velocity.Length() > Runs && Vector3.Dot(place - Hero.Transform.Position, velocity) < 0 && Vector3.Dot(place - eye.Position, eye.Forward) < 0;
    }

    static Vector3 Look => Hero.World.Graphics.MainCamera?.Transform.Forward.Level.Normalized ?? Hero.Transform.Forward;

    /// <summary>Where the player sends him, else where he looks.</summary>
    static Vector3 Aim => Hero.Push.Level.Normalized is var push && push != Vector3.Zero ? push : Look;

    /// <summary>Unless he has just got out of it.</summary>
    static bool IsBehindHisBack(DrivableVehicle vehicle)
        => !PlayerInteractionsManager.Instance.HasJustLeft(vehicle) && TurnsFrom(vehicle, Aim, Beside) && !LiesAhead(vehicle, Aim) && !LiesAhead(vehicle, Look);

    /// <param name="least">Cosine of the angle from which on he does.</param>
    static bool TurnsFrom(DrivableVehicle vehicle, Vector3 way, float least = 0)
        => Vector3.Dot((vehicle.Transform.Position - Hero.Transform.Position).Level.Normalized, way) < least;

    /// <summary>A few steps before him, though he isn't there yet: he would be surprised to turn back.</summary>
    static bool SeesAnother()
    {
        const float steps = 10, waist = 1;                  // metres
        return Hero.World.Physics.Queries.Sweep(Hero.Transform.Position + Vector3.UnitY * waist, Glance, Aim, steps, out var thing,
            Layers.Road, Hero.rigidbody, withTriggers: false)
            && thing.Body?.Object.Find<DrivableVehicle>() is { } vehicle && CanCatch(vehicle, leeway: 0) && !HasHadEnoughOf(vehicle);
    }

    static BaseTask? Task => GameEventManager.IsHere ? GameEventManager.Instance.MarkedQwest?.currentTask : null;

    /// <summary>He has just got out of it, and nobody sends him back.</summary>
    static bool HasHadEnoughOf(DrivableVehicle vehicle)
        => PlayerInteractionsManager.Instance.Ride.HasGotOutOf(vehicle) && !(Task is StealAVehicleTask { HisOwn: { } own } && own == vehicle);

    /// <summary>He got out beside it, and wants back in rather than onto a scooter that happens to come by.</summary>
    static bool PassesWhatHeLeft(DrivableVehicle vehicle)
        => vehicle.MainRigidbody.Velocity.Length() > Passes && PlayerInteractionsManager.Instance.Ride is { LeftBehind: { } left } ride && ride.HasGotOutOf(left);

    /// <summary>
    /// In metres that he would rather walk: somebody sits in it, it is gone in a second, he runs away from it, the player pushes him towards another one,
    /// or only looks at something else, or has been sent for another one, or has just got out of it.
    /// </summary>
    static float Trouble(DrivableVehicle vehicle)
    {
        var way = (vehicle.Transform.Position - Hero.Transform.Position).Level.Normalized;
        float aside = LiesAhead(vehicle, Aim) ? 0 : LiesAhead(vehicle, Look) ? Glanced
            : Aside + Behind * (1 - Vector3.Dot(way, Hero.Transform.Forward)) / 2 + Unseen * (1 - Vector3.Dot(way, Aim)) / 2;
        return (vehicle.DummyDriver == null ? 0 : Quarrel) + (Task?.Refuses(vehicle) == true ? Unwanted : 0) + (HasHadEnoughOf(vehicle) || PassesWhatHeLeft(vehicle) ? HadEnough : 0)
            + vehicle.MainRigidbody.Velocity.Length() + aside;
    }

    /// <summary>However he stands: the middle of something long may be far aside, or behind him.</summary>
    static bool LiesAhead(DrivableVehicle vehicle, Vector3 way)
    {
        const float step = 0.5f, waist = 1;                 // metres
        var place = Hero.Transform.Position + Vector3.UnitY * waist;
        for (float ahead = step; ahead < distanceForDisableGetIn; ahead += step)
            if (vehicle.DistanceFrom(place + way * ahead) < Glance) return true;
        return false;
    }

    // ---- for the way to its door ---------------------------------------------------------------------------------------

    /// <summary>He walks round vehicles, not through them.</summary>
    public void AddObstacle(DrivableVehicle vehicle)
    {
        if (vehicle.AddObstacle()) obstacles.Add(vehicle);
    }

    public void RemoveObstacles()
    {
        foreach (var vehicle in obstacles) vehicle.RemoveObstacle();
        obstacles.Clear();
    }
}
