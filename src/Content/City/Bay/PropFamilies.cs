namespace RooftopRedline.Content;

/// <summary>What can be knocked over in the city, by what it takes. Each family is one object, so that a car can change what it feels of all of them.</summary>
sealed class PropFamilies
{
    // Newton seconds: no bin stops a car of a tonne that drives faster than 13 km/h, and no street tree one that drives 30.
    const float Soft = 50, Firm = 3500, Rooted = 8000, Massive = 80_000;

    /// <summary>Lamps, benches, bins and café tables are of one family. Between a car and a house they would lift it.</summary>
    public readonly PdoConfiguration Props = new() { StayImpulse = Firm, FliesOff = true };

    /// <summary>They give way to whatever drives, however slowly; whoever walks goes round them.</summary>
    public readonly PdoConfiguration Bushes = new() { StayImpulse = Soft, BodyMass = 40, FliesOff = true };

    public readonly PdoConfiguration Trees = new() { StayImpulse = Rooted, BodyMass = 260, IsRooted = true };

    /// <summary>Containers, nearly empty ones. No car moves them, but what weighs as much as a house does.</summary>
    public readonly PdoConfiguration Cargo = new() { StayImpulse = Massive, BodyMass = 2200, IsRooted = true };

    /// <summary>Along piers, quays and canals. In the open city they keep whoever drives there out of the water, but not a tank.</summary>
    public readonly PdoConfiguration Rails = new() { StayImpulse = Massive, BodyMass = 60 };

    public PdoConfiguration[] Loose => [Props, Bushes, Trees, Rails];
}
