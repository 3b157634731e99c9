namespace Game.Character;

/// <summary>The house on which he stands, or climbs. It never gives way to the eye, but for what opens around him on its roof.</summary>
sealed class CarryingHouse(World world)
{
    /// <summary>0 without any.</summary>
    public int Number { get; private set; }

    /// <summary>On which he hangs while he looks away from it; 0 without any. It gives way wherever it hides him.</summary>
    public int AtHisBack { get; private set; }

    /// <summary>Above it nothing of a roof that leans is in the way.</summary>
    public float Ridge { get; private set; } = float.NegativeInfinity;

    /// <summary>What ends below it, and above the ridge, opens around him.</summary>
    public float Parapet { get; private set; }

    public bool HasParapetAt(float height) => Number != 0 && height < Parapet && height > Ridge;

    /// <summary>What he stands on, or climbs. Whoever looks away from his wall doesn't see it anyway.</summary>
    public void Find()
    {
        const float arm = 0.8f, edge = 0.6f, roof = 4, below = 3, sole = 0.3f, chest = 1.2f, aside = -0.1f;           // metres; a cosine
        var hero = CameraManager.Instance.CameraTarget!;
        var (place, graphics) = (hero.Position + Vector3.UnitY * arm, world.Graphics);
        StillHouse? house = null, atHisBack = null;
        if (PlayerManager.Instance is { AnimationController.IsWallClimbing: true })
        {
            house = graphics.HouseAt(place + hero.Forward * arm, edge) ?? graphics.FirstHouse(place, place + hero.Forward * (arm + edge));
            if (Vector3.Dot(hero.Forward, CameraManager.Instance.Ahead) <= aside) (house, atHisBack) = (null, house);
        }
        // Houses in a row reach into each other's rooms, so what one sees below him counts first. Eaves stand out from their house, and the one
        // beside it may be higher. But so may a tower on whose terrace he stands.
        else house = graphics.FirstHouse(place, hero.Position - Vector3.UnitY * below)
            ?? graphics.HouseAt(hero.Position - Vector3.UnitY * sole) ?? graphics.HouseAt(place, edge, highest: place.Y + roof);
        if (house is { } beside && beside.DistanceTo(hero.Position) > 0 && StandsOnLedge(hero.Position)) house = null;
        // Nor is he on it who falls past its awnings, balconies or porch.
        bool isInTheAir = PlayerManager.Instance is { AnimationController.Now: InAir or Gliding or InFlight };
        if (house is { } high && high.Top > place.Y + roof && (StandsOnStep(hero.Position) || isInTheAir && high.DistanceTo(hero.Position) > 0)) house = null;
        (Number, AtHisBack) = (house?.Number ?? 0, atHisBack?.Number ?? 0);
        (Ridge, Parapet) = (house?.Ridge + EyeWalls.Eye ?? float.NegativeInfinity, hero.Position.Y + chest);
    }

    /// <summary>Before its door: the street is close below, and the house at his back may give way.</summary>
    bool StandsOnStep(Vector3 feet)
    {
        const float knee = 0.4f, steps = 1.5f;          // metres above and below
        return world.Physics.Queries.Ray(feet + Vector3.UnitY * knee, -Vector3.UnitY, knee + steps, out _, Layers.Mask(Layers.Terrain), withTriggers: false);
    }

    /// <summary>On an awning or a balcony, with the house at his back.</summary>
    bool StandsOnLedge(Vector3 feet)
    {
        const float knee = 0.4f, sole = 0.3f;           // metres above and below
        return world.Physics.Queries.Ray(feet + Vector3.UnitY * knee, -Vector3.UnitY, knee + sole, out var floor, Layers.Ground, withTriggers: false)
            && floor.Collider is MeshCollider { IsLedge: true };
    }
}
