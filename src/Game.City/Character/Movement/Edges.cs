namespace Game.Character.CharacterController;

/// <summary>Nobody runs into a fall that hurts, nor off the roofs or into the sea: he stops before the edge, and leaps if he means it.</summary>
sealed class Edges(AnimationController hero) : HeroPart(hero)
{
    const float Knee = 0.5f, DeepestStep = 1;           // metres above and below his soles
    const float Ahead = 0.9f;                           // metres that he looks
    const float Storey = 4.5f;                          // metres

    Vector3 course, keys;                   // with which he last ran over an edge
    double ranOver;
    bool landsWell;                         // as he saw it then

    /// <summary>It holds him up, since the fall would hurt.</summary>
    public bool HoldHim { get; private set; }

    public void Forget() => HoldHim = false;

    /// <summary>Where he sets his feet at an edge that ends his run, nowhere at most of them. From a hut he steps down onto its roof.</summary>
    public Vector3? Hold(Vector3 wanted)
    {
        if (!IsAbyss(wanted.Normalized)) return null;
        if (FindPaceDown(wanted.Normalized) is { } slowly)
        {
            RunOver(wanted.Normalized * slowly);
            return wanted * slowly;
        }
        Stop();
        return Vector3.Zero;
    }

    /// <summary>Whoever runs off a step may fly over the edge behind it, but not whoever goes as slowly as it is narrow.</summary>
    float? FindPaceDown(Vector3 way)
    {
        const float tread = 0.3f, narrow = 0.9f, broad = 1.8f;          // metres
        const float slowly = 0.55f, slower = 0.3f;      // of his speed
        float ahead = Ahead, beyond = 0;
        while (ahead > 0 && !HasGround(Transform.Position + way * (ahead - tread))) ahead -= tread;
        while (beyond < broad && IsFloorBelow(Transform.Position + way * (ahead + beyond + tread))) beyond += tread;
        return beyond >= broad ? slowly : beyond >= narrow ? slower : null;
    }

    /// <summary>And no water, which is as near below a quay.</summary>
    bool IsFloorBelow(Vector3 feet)
        => Queries.Ray(feet + Vector3.UnitY * Knee, -Vector3.UnitY, Knee + Storey, out var floor, Layers.Surface, Body) && floor.Collider.Layer != Layers.Water;

    void Stop()
    {
        HoldHim = true;
        Velocity = new(0, Velocity.Y, 0);               // down a pitched roof his feet may leave the tiles in this very step
        DrawBack();
    }

    /// <summary>
    /// Along a wall at which he runs at a slant he comes to an edge that he doesn't face. It holds him, unless that wall takes him up: then he turns to it.
    /// </summary>
    public Vector3 KeepBeside(Vector3 wanted)
    {
        const float slips = 0.7f, means = 0.5f;         // sine, cosine; whoever runs straight at it wants to get up
        var (way, knees) = (wanted.Normalized, Transform.Position + Vector3.UnitY * Knee);
        if (!Queries.Line(knees, knees + way * Ahead, out var wall, Layers.Road, Body, withTriggers: false)) return Hold(wanted) ?? wanted;
        var level = wall.Normal.Level.Normalized;
        float into = -Vector3.Dot(way, level);
        var along = way + level * into;
        if (along.Length() <= slips || !IsAbyss(along.Normalized)) return wanted;
        if (into > means && Hero.Barriers.TakesHimUp(Transform.Position, -level, wall.Distance)) return -level * wanted.Length();
        Stop();
        return Vector3.Zero;
    }

    bool IsAbyss(Vector3 way)
    {
        const float tread = 0.3f;                       // metres
        const float thrust = 13;                        // metres per second squared
        const float least = 0.65f;                      // of his speed: the water or the roof at which he aims may be just out of reach
        var knees = Transform.Position + Vector3.UnitY * Knee;
        if (Hero.Player!.IsInWater) return false;       // he wades, and may swim on
        if (Queries.Line(knees, knees + way * Ahead, out _, Layers.Road, Body, withTriggers: false)) return false;   // it would look down from within a wall
        if (HasGround(Transform.Position + way * Ahead) || IsShore(way)) return false;
        float runUp = Ahead - tread;
        while (runUp > 0 && !HasGround(Transform.Position + way * runUp)) runUp -= tread;
        // From where he steps off, as fast as he can be by then: whoever stands at the edge has no run-up.
        float speed = MathF.Max(0, Vector3.Dot(Body.Velocity, way));
        speed = MathF.Min(least * Hero.airSpeed, MathF.Sqrt(speed * speed + 2 * thrust * MathF.Max(0, runUp)));
        var edge = Transform.Position + way * (runUp + tread);
        if (CatchesTheNextHouse(edge, way, drifts: 0))
        {
            RunOver(way);
            return false;
        }
        if (!EndsWell(edge, way * MathF.Max(Hero.airSpeed, Vector3.Dot(Body.Velocity, way))) || !EndsWell(edge, way * speed)) return true;
        RunOver(way);
        return false;
    }

    /// <summary>However steep the bank is, it leads into the water step by step: whoever runs down a beach wants to swim.</summary>
    bool IsShore(Vector3 way)
    {
        const float tread = 0.3f, broad = 6;               // metres
        var feet = Transform.Position;
        for (float ahead = 0; ahead < broad; ahead += tread)
        {
            feet += way * tread;
            if (!Queries.Ray(feet + Vector3.UnitY * Knee, -Vector3.UnitY, Knee + DeepestStep, out var ground, Layers.Surface, Body)) return false;
            if (ground.Collider.Layer == Layers.Water) return true;
            if (ground.Collider.Layer != Layers.Terrain) return false;
            feet = ground.Point;
        }
        return false;
    }

    /// <summary>Across an alley that is hardly wider than a step he has its wall before he has fallen far.</summary>
    /// <param name="drifts">Metres to each side: a parapet may turn him a little.</param>
    public bool CatchesTheNextHouse(Vector3 edge, Vector3 way, float drifts)
    {
        const float alley = 3, falls = 1.2f, faces = 0.6f;          // metres; cosine
        var (feet, aside) = (edge - Vector3.UnitY * falls, Vector3.Cross(Vector3.UnitY, way) * drifts);
        return Hero.Wall.Sensors is { } sensors && sensors.FindHold(feet, way, alley) is { } wall && -Vector3.Dot(way, wall.Normal) > faces
            && sensors.FindHold(feet + aside, way, alley + drifts) != null && sensors.FindHold(feet - aside, way, alley + drifts) != null
            && Hero.Barriers.TakesHimUp(feet, way, wall.Distance);
    }

    /// <summary>
    /// He lands well, and not on a ledge from which his speed takes him on into the next fall. Nor does anybody mean to leave the roofs, or to swim, who
    /// only runs: all eaves above a street stop him, and all quays.
    /// </summary>
    public bool EndsWell(Vector3 place, Vector3 speed)
    {
        const float stops = 1.2f;                       // metres
        if (Hero.useSuperheroLandings) return true;
        if (!Hero.Player!.LandsWell(place, speed) || Hero.Player.LandsAt is not { } landing) return false;
        if (Transform.Position.Y - landing.Y > Storey && IsInStreet(landing) && !IsInStreet(Transform.Position)) return false;
        var last = landing + speed.Level.Normalized * stops;
        return HasGround(last) || Hero.Player.LandsWell(last, speed);
    }

    /// <summary>Or on something low that stands there.</summary>
    bool IsInStreet(Vector3 feet)
    {
        const float low = 3;                            // metres
        return Queries.Ray(feet + Vector3.UnitY * Knee, -Vector3.UnitY, Knee + low, out _, Layers.Mask(Layers.Terrain), Body, withTriggers: false);
    }

    bool HasGround(Vector3 feet) => Queries.Ray(feet + Vector3.UnitY * Knee, -Vector3.UnitY, Knee + DeepestStep, out _, Layers.Surface, Body);

    /// <summary>With his middle beyond the edge each small step would let him slip off, and whoever stands there has air under his soles.</summary>
    public void DrawBack()
    {
        const float pace = 1.5f;                        // metres per second
        if (HasFooting || (FindRim(Hero.Hurdles.Slim) ?? FindRim(Capsule.Radius)) is not { } rim) return;
        if (rim.Body != null && HasGround(Transform.Position)) return;          // off a car he may slip
        Body.Add(Push.VelocityChange, (rim.Point - Transform.Position).Level.Normalized * pace);
    }

    /// <summary>Below his middle, and no deeper than a step, unless he still comes down.</summary>
    bool HasFooting => Queries.Ray(Transform.Position + Vector3.UnitY * Knee, -Vector3.UnitY, Knee + (Hero.Walker is { OnGround: true, StepHeight: var step } ? step : DeepestStep),
        out _, Layers.Road, Body, withTriggers: false);

    /// <summary>On which he stands with no more than his side. A wall beside him would be felt first, if he were as broad as he is.</summary>
    Hit? FindRim(float wide)
    {
        var knees = Transform.Position + Vector3.UnitY * (Knee + Capsule.Radius);
        return Queries.Sweep(knees, wide, -Vector3.UnitY, Knee + DeepestStep, out var rim, Layers.Road, Body, withTriggers: false) ? rim : null;
    }

    // ---- over it -------------------------------------------------------------------------------------------------------

    /// <summary>He does so now, or is about to.</summary>
    public void RunOver(Vector3 way) => (course, keys, ranOver, landsWell) = (way, Input.inputMove, Clock.GameTime, true);

    /// <summary>What he brushes on his way, or his haste, may carry him past the roof on which he would land: then he comes down before its end.</summary>
    public void KeepAbove()
    {
        const float highest = 1;                        // metres per second upwards, when he is over a parapet
        const float nowhere = 0.5f;                     // of his speed
        var down = new Vector3(0, Velocity.Y, 0);
        if (course == Vector3.Zero || !landsWell || Velocity.Y > highest || EndsWell(Transform.Position, Velocity) || !EndsWell(Transform.Position, down)
            || CatchesTheNextHouse(Transform.Position, course.Normalized, drifts: 0)) return;
        (course, Velocity, landsWell) = (course * nowhere, down, false);
    }

    /// <summary>Whoever has run over an edge, since he will land well, goes on as he began, wherever he looks meanwhile.</summary>
    public Vector3? FindCourse(Vector3 wanted)
    {
        const float slips = 0.25f, flies = 2;           // seconds
        const float pushes = 0.3f, same = 0.93f;        // of the stick; cosine
        const float runs = 2;                           // metres per second
        if (course == Vector3.Zero) return null;
        bool slipsOff = Hero.Now == Hero.Ground && Body.Velocity.Level.Length() > runs * course.Length() && !HasGround(Transform.Position);
        bool isOver = (slipsOff || Hero.Now == Hero.Air) && Clock.GameTime < ranOver + (slipsOff ? slips : flies);
        bool means = Input.jump                         // something else by now; whoever lets go still finishes what he has begun
            || Input.inputMove.Length() > pushes && Vector3.Dot(Input.inputMove.Normalized, keys.Normalized) < same;
        if (!isOver || means || Hero.useSuperheroLandings || FallsDeep) course = Vector3.Zero;
        if (course == Vector3.Zero) return null;
        bool dropsDown = Hero.Now == Hero.Air && course.LengthSquared() < 0.9f;           // from a step: nowhere else
        return dropsDown ? Vector3.Zero : course * keys.Length();
    }
}
