using Game.Mission.Boss;

namespace Game.Character.CharacterController;

/// <summary>Whoever pushes against something for a while wants to get on top of it, or over it.</summary>
sealed class Barriers(AnimationController hero) : HeroPart(hero)
{
    public const float TallestCar = 3.8f;   // metres

    const float FightLasts = 3;             // seconds after the last shot
    const float RunUp = 0.25f, Patience = 0.7f;         // seconds
    /// <summary>Whoever runs, and faces a wall no more than that, runs on along it.</summary>
    public const float Askew = 0.7f;        // cosine
    /// <summary>And whoever doesn't sprint gets past its corner unless he faces it more than that.</summary>
    public const float Straight = 0.85f;    // cosine

    const float Slant = 0.35f;              // cosine: at which a wall counts above which his goal is
    const float Knee = 0.5f, ArmLength = 1, Clearance = 0.3f;          // metres
    const float Railing = 3;                // metres
    const float Bank = 4.5f;                // metres above a swimmer's soles: up quays and boats anybody can pull himself

    const float ShoveReach = 0.5f, Shove = 2.2f;            // metres; metres per second
    const float Tallest = 1.3f, Broadest = 2.4f;            // metres, of what he can shove

    static readonly int vehicles = Layers.Mask(Layers.BigDynamic), people = Layers.Mask(Layers.Character),
        things = Layers.Mask(Layers.ComplexStaticObject, Layers.SmallDynamic);

    readonly Collider[] near = new Collider[4];

    double foughtAt = double.NegativeInfinity;
    float atWall, atCar, atThing;                // seconds
    Vector3 pushed;                              // the normal of that wall

    bool IsHeldUp => State == AnimState.Move && Input.camMove.Length() > 0.7f && Body.Velocity.Level.Length() < 1;

    /// <summary>A stick points exactly where he means to go. Keys know eight ways, and none of them may lead straight to a wall.</summary>
    public bool Steers => World.Screen.Hand == Hand.Pad;

    /// <summary>He has begun to push against it, and goes on with that though he slips towards its corner.</summary>
    public bool IsAtAWall => atWall > 0;

    /// <summary>Whoever keeps running, or swimming, against a wall wants to go up. A swimmer may come at a slant.</summary>
    public bool RunsAtAWall()
    {
        float longEnough = RunUp;
        bool wantsUp = Hero.IsSwimming ? Input.jump || Input.camMove.Length() > 0.7f : State == AnimState.Move && PushesAWall(out longEnough);
        bool isBeforeWall = wantsUp && !Hero.Fronts.LeadPast && !Hero.Corners.LeadPast && !IsFighting() && Hero.Wall.Sensors is { IsBeforeWall: true } sensors
            && (Hero.IsSwimming || LeadsSomewhere(sensors))
            && (Hero.EnableClimbWalls || Hero.IsSwimming && !sensors.IsHigherThan(Bank)) && !IsUnderADeck();
        bool hops = HasPushed(isBeforeWall, longEnough, ref atWall);
        if (hops && !Hero.IsSwimming) TurnToIt();               // at a slant his hands would miss it
        return hops;
    }

    /// <summary>Unless it is only a parapet.</summary>
    void TurnToIt()
    {
        if (Hero.Wall.Sensors?.FindHold(Transform.Position, -pushed.Level.Normalized, ArmLength) is { } wall)
            Transform.Rotation = Rotations.Looking(-wall.Normal.Level.Normalized) ?? Transform.Rotation;
    }

    bool LeadsSomewhere(ClimbingSensors wall)
    {
        const float behind = 1.4f;          // metres
        return LeadsSomewhere(Transform.Position, Transform.Forward, behind, wall.IsHigherThan(Railing));
    }

    /// <summary>Behind a tower's railing he would fall to his death, and from the corner of a house behind a parapet, too.</summary>
    bool LeadsSomewhere(Vector3 feet, Vector3 way, float behind, bool isHigher = true)
    {
        var above = feet + Vector3.UnitY * Railing;
        return isHigher && Hero.Hurdles.IsWallToClimb(above, way, behind, Hurdles.AllWalls) || Hero.Player?.LandsWell(above + way * behind, Vector3.Zero) != false;
    }

    /// <summary>Whoever runs that way finds a wall for both hands, and stands well on top of it.</summary>
    public bool TakesHimUp(Vector3 feet, Vector3 way, float distance)
    {
        const float chest = 1, inside = 1;  // metres
        return Hero.EnableClimbWalls && !IsFighting() && Hero.Hurdles.IsWallToClimb(feet + Vector3.UnitY * chest, way, distance + inside)
            && LeadsSomewhere(feet, way, distance + inside);
    }

    /// <summary>Below a bridge or a pier he would hang from the wall for ever. Awnings and balconies end behind his back.</summary>
    public bool IsUnderADeck()
    {
        const float broad = 3, bridge = 16; // metres; the second one above a canal
        var (here, back) = (Transform.Position, Transform.Position - Transform.Forward * broad);
        return Hero.IsSwimming ? HasRoofAbove(here, Bank) || HasRoofAbove(here, bridge) && HasRoofAbove(back, bridge) : HasRoofAbove(here, Bank) && HasRoofAbove(back, Bank);

        bool HasRoofAbove(Vector3 feet, float high) => Queries.Ray(feet + Vector3.UnitY, Vector3.UnitY, high, out _, Layers.Ground, Body, withTriggers: false);
    }

    /// <summary>
    /// Whoever brushes a house while he runs along it doesn't want to go up, nor does he who backs away, or looks past a corner that is near. A way round a
    /// pillar may lead him into the wall, too, but he doesn't mean that.
    /// </summary>
    bool PushesAWall(out float longEnough)
    {
        const float stuck = 0.3f, heldUp = 0.5f, sprints = 0.6f, faces = 0.95f, touch = 0.15f;         // cosines; metres
        var chest = Transform.Position + Vector3.UnitY;
        longEnough = RunUp;
        if (Input.camMove.Length() <= 0.7f || Input.BacksAway
            || !Queries.Ray(chest, Hero.Wish, 2 * ArmLength, out var wall, Layers.Ground, Body, withTriggers: false)) return false;
        float into = -Vector3.Dot(Hero.Wish.Normalized, wall.Normal);
        bool leadsToGoal = LeadsToGoal(Hero.Wish, wall);
        if (into <= (Hero.WayOut.IsNeeded ? stuck : leadsToGoal ? Slant : heldUp) || wall.Distance * into >= Capsule.Radius + touch) return false;
        pushed = wall.Normal;
        if (IsBeforeMachine)
        {
            longEnough = 3 * RunUp;
            return into > faces;
        }
        if (Hero.WayOut.IsNeeded)           // the way along it has led him into a corner, or to something low
        {
            longEnough = RunUp / 2;
            TurnToIt();
            return true;
        }
        if (leadsToGoal) return true;
        if (into < (Input.sprint && !Steers ? Askew : Straight) && GoesPast(Hero.Wish, wall)) return false;
        return into > (IsHeldUp ? heldUp : Input.sprint ? sprints : Askew);
    }

    /// <summary>An old machine hunts him through its hall: he runs along the walls, his weapon in his hand, and climbs only where he means to.</summary>
    public static bool IsBeforeMachine => BossHitEntity.Present is { IsDead: false };

    /// <summary>As he steers, or to its corner, or to what he looks for.</summary>
    public bool GoesPast(Vector3 way, in Hit wall) => Steers || !IsAtAWall && EndsSoon(way, wall) || HasGoalBeside(way, wall);

    /// <summary>He would soon be past its corner. A round tower has none.</summary>
    bool EndsSoon(Vector3 way, in Hit wall)
    {
        const float soon = 2.5f, thick = 0.3f;              // metres
        var along = (way - wall.Normal * Vector3.Dot(way, wall.Normal)).Level;
        if (wall.Collider is RoundCollider || along == Vector3.Zero) return false;
        var (beside, end) = (wall.Point + wall.Normal * thick, along.Normalized * soon);
        return !Queries.Ray(beside, end, soon, out _, Layers.Ground, Body, withTriggers: false)          // in an inner corner he would stay
            && !Queries.Ray(beside + end, -wall.Normal, 2 * thick, out _, Layers.Ground, Body, withTriggers: false);
    }

    /// <summary>What he looks for is on a roof behind that wall: he wants up, though he meets it at a slant, or near its corner.</summary>
    public bool LeadsToGoal(Vector3 way, in Hit wall)
    {
        const float storey = 3, near = 25, behind = 0.5f;   // metres, cosine
        if (!GameEventManager.IsHere || -Vector3.Dot(way.Normalized, wall.Normal) < Slant || QuestGoal.Place is not { } goal) return false;
        var there = goal.Position - Transform.Position;
        return there.Y > storey && there.Level.Length() is var length && length < near && -Vector3.Dot(there.Level, wall.Normal) > behind * length;
    }

    /// <summary>In the street before that wall, a few steps on.</summary>
    static bool HasGoalBeside(Vector3 way, in Hit wall)
    {
        const float storey = 3, near = 25, behind = 0.35f;  // metres, cosine
        if (!GameEventManager.IsHere || QuestGoal.Place is not { } goal) return false;
        var there = goal.Position - wall.Point;
        return MathF.Abs(there.Y) < storey && there.Level.Length() is var length && length < near && -Vector3.Dot(there.Level, wall.Normal) < behind * length
            && Vector3.Dot(there.Level, way - wall.Normal * Vector3.Dot(way, wall.Normal)) > 0;
    }

    /// <summary>His back to a wall, he wants to shoot, not to climb it with both hands.</summary>
    public bool IsFighting()
    {
        if (Input.AttackState is { Aim: true } or { RangedAttackState: RangedAttackState.Shoot }) foughtAt = Clock.GameTime;
        return Clock.GameTime - foughtAt < FightLasts;
    }

    /// <summary>
    /// Between two that are parked bumper to bumper there is no other way, and a bus is long. Whoever wants to get in stops pushing sooner; on its
    /// bonnet he wants to go on.
    /// </summary>
    public bool RunsAtACar(out float hop)
    {
        float height = 0;
        bool isBeforeCar = IsHeldUp && FindCarRoof(out height);
        hop = MathF.Sqrt(-2 * PhysicsWorld.Gravity.Y * (height + Clearance));
        return HasPushed(isBeforeCar, !isBeforeCar || !Input.sprint && !StandsOnCar() ? Patience : RunUp, ref atCar);
    }

    bool FindCarRoof(out float height)
    {
        const float inside = 0.35f;         // metres
        height = 0;
        var knee = Transform.Position + Vector3.UnitY * Knee;
        if (!Queries.Ray(knee, Transform.Forward, ArmLength, out var side, vehicles, Body, withTriggers: false)) return false;
        var above = (side.Point + Transform.Forward * inside) with { Y = Transform.Position.Y + TallestCar };
        if (!Queries.Ray(above, -Vector3.UnitY, TallestCar, out var roof, vehicles, Body, withTriggers: false)) return false;
        height = roof.Point.Y - Transform.Position.Y;
        return true;
    }

    bool StandsOnCar() => Queries.Ray(Transform.Position + Vector3.UnitY * Knee, -Vector3.UnitY, 2 * Knee, out _, vehicles, Body, withTriggers: false);

    /// <summary>A chair before a shop window, a bin in a corner: where there is no way past or over it, he shoves it aside.</summary>
    public void ShoveThings()
    {
        if (!IsHeldUp)
        {
            atThing = 0;
            return;
        }
        var way = Input.camMove.Normalized;
        bool pushes = Queries.Sweep(Transform.Position + Vector3.UnitY * Knee, Capsule.Radius * 0.9f, way, ShoveReach, out var thing, things, Body, withTriggers: false);
        var prop = pushes ? thing.Object.Find<PseudoDynamicObject>() : null;
        if (HasPushed(prop is { m_Config.IsRooted: false } && IsLight(thing.Collider.Bounds), RunUp, ref atThing))
            prop!.ReplaceOnDynamic((way + Vector3.UnitY * 0.3f) * (Shove * prop.m_Config.BodyMass), Vector3.Zero);
    }

    /// <summary>And nobody sits on it.</summary>
    bool IsLight(Box thing)
    {
        if (thing.Size.Y > Tallest || MathF.Max(thing.Size.X, thing.Size.Z) > Broadest) return false;
        int count = Queries.Overlap(thing.Centre, thing.Size, Quaternion.Identity, near, people);
        foreach (var somebody in near.AsSpan(0, count))
            if (somebody.Body != Body) return false;
        return true;
    }

    bool HasPushed(bool isHeldUp, float longEnough, ref float time)
    {
        time = isHeldUp ? time + Clock.FrameTime : 0;
        if (time < longEnough) return false;
        time = 0;
        return true;
    }
}
