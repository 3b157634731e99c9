namespace RooftopRedline.Content;

/// <summary>What makes one vehicle different from another.</summary>
public sealed record VehiclePlan(string Name, string Model, VehicleList Kind)
{
    public string Title { get; init; } = Name;          // as players read it
    public string WayIn { get; init; } = VehicleSpecific.IntoTheCar;
    public required Vector3 Size { get; init; }         // metres: width, height, length
    public required float Mass { get; init; }           // kilograms
    public required float MaxSpeed { get; init; }       // kilometres per hour
    public required float Acceleration { get; init; }
    public required float Health { get; init; }
    public float CollisionDefence { get; init; } = 0.85f;
    public float BulletDefence { get; init; }
    public float ExplosionDefence { get; init; }
    public bool IsArmored { get; init; }
    public bool IsPolice { get; init; }                 // it howls, and an officer sits in it
    public float Experience { get; init; }
    public int StreetShare { get; init; }               // how often it is seen
    public Colour[] Colours { get; init; } = [];        // none: it stays as it was painted

    public float CentreOfMass { get; init; } = 0.46f;   // metres above the road
    public float Grip { get; init; } = 1.1f;            // of the front wheels
    public float RearGrip { get; init; } = 1.27f;       // times that
    public float Stiffness { get; init; } = 25;         // newtons per metre for each kilogram
    public float Travel { get; init; } = 0.2f;          // metres
    public float Cabin { get; init; } = 0.5f;           // share of its length
    public float Belt { get; init; } = 0.62f;           // share of its height below the windows
    public string Engine { get; init; } = "small";
    public float Pitch { get; init; }                   // above that of the engine's own sound
    public float Deep { get; init; }                    // metres by which one sits lower than the seat, under a low roof
    public string Seat { get; init; } = "car";          // how one sits and gets in
}
