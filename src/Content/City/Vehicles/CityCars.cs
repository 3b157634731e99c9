/*
 * Describes each car in figures: palettes first, then the plans, then the list of them. Fleet
 * builds a template from every plan in All and finds it again with the plan as key. Static fields
 * fill in the order of the text, so the palettes must stay above the plans, and the plans above
 * All.
 */
namespace RooftopRedline.Content;

/// <summary>All cars, the common ones first.</summary>
public static class CityCars
{
    /// <summary>
    /// The first colour of a palette counts for more than the rest: Fleet.ColourOf returns it, and
    /// HeroGarage paints the chosen car with it. Reordering a palette therefore repaints cars in
    /// the garage.
    /// </summary>
    static readonly Colour[] quiet = Paints(0xF4F1EA, 0xBCC3C9, 0x44658F, 0x2E3138, 0x9CCFB2, 0xA4533F, 0xD9C29C);
    static readonly Colour[] gay = Paints(0x9CCFB2, 0xE88468, 0xF2DA7C, 0x9FD0E6, 0xF4F1EA, 0xD9707E);
    static readonly Colour[] loud = Paints(0xC93C3A, 0xE8823A, 0xE3B64B, 0x1D1F24, 0x2F8C8A, 0xF4F1EA, 0x6B4470);
    static readonly Colour[] honest = Paints(0xF4F1EA, 0x7C7B3F, 0xC8694A, 0x22395B, 0xB9B2A6, 0x5F8742);

    /// <summary>
    /// The second argument names the model, which Fleet.ReadAhead loads as Cars/hatchback. As gay
    /// begins with 0x9CCFB2, that is the colour this car has in the garage.
    /// </summary>
    public static readonly VehiclePlan Clementine = new("Clementine", "hatchback", VehicleList.MamasCar)
    {
        Size = new(1.76f, 1.5f, 3.85f), Mass = 980, MaxSpeed = 128, Acceleration = 0.36f, Health = 380, StreetShare = 14, Colours = gay,
        Cabin = 0.62f, Grip = 1.35f, RearGrip = 1.18f, Engine = "small", Pitch = 0.1f,
    };

    public static readonly VehiclePlan Notary = new("Notary", "sedan", VehicleList.Universal)
    {
        Size = new(1.86f, 1.45f, 4.7f), Mass = 1420, MaxSpeed = 148, Acceleration = 0.56f, Health = 460, StreetShare = 14, Colours = quiet,
        Grip = 1.35f, RearGrip = 1.12f, Engine = "small",
    };

    /// <summary>
    /// No palette is named here, unlike for the other common cars. For a plan whose Colours are
    /// empty, Fleet.ColourOf gives null and the garage leaves the paint alone.
    /// </summary>
    public static readonly VehiclePlan Taxi = new("Taxi", "taxi", VehicleList.Taxi)
    {
        Size = new(1.86f, 1.6f, 4.7f), Mass = 1450, MaxSpeed = 146, Acceleration = 0.57f, Health = 480, StreetShare = 8,
        Stiffness = 20, Grip = 1.3f, RearGrip = 1.1f, Engine = "small", Pitch = -0.05f,
    };

    /// <summary>
    /// WayIn, Belt and Seat are set together here and in Line12, HouseCall and PoliceVan, the four
    /// with a van's seat; a new plan of that build needs all three.
    /// </summary>
    public static readonly VehiclePlan Breadline = new("Breadline", "van", VehicleList.Van)
    {
        WayIn = "into the van", Size = new(1.94f, 2.2f, 4.95f), Mass = 1850, MaxSpeed = 116, Acceleration = 0.55f, Health = 620, StreetShare = 6, Colours = honest,
        CentreOfMass = 0.5f, Cabin = 0.9f, Belt = 0.5f, Grip = 1.15f, RearGrip = 1.2f, Engine = "van", Seat = "van",
    };

    /// <summary>
    /// Title is given where the name runs words together or lacks a space; plans with a one-word
    /// name, such as Bollard, leave it out.
    /// </summary>
    public static readonly VehiclePlan NetWorth = new("NetWorth", "pickup", VehicleList.SteelSnake)
    {
        Title = "Net Worth", Size = new(1.96f, 1.75f, 5.3f), Mass = 1780, MaxSpeed = 130,
        Acceleration = 0.62f, Health = 600, StreetShare = 7, Colours = honest,
        CentreOfMass = 0.55f, Travel = 0.26f, Stiffness = 22, Cabin = 0.3f, Grip = 1.2f, RearGrip = 1.1f, Engine = "v8", Pitch = -0.05f,
    };

    public static readonly VehiclePlan Bollard = new("Bollard", "off_roader", VehicleList.Hammster)
    {
        Size = new(1.88f, 1.95f, 4.1f), Mass = 1900, MaxSpeed = 138, Acceleration = 0.74f,
        Health = 760, CollisionDefence = 0.85f, BulletDefence = 0.1f,
        StreetShare = 5, Colours = honest, CentreOfMass = 0.6f, Travel = 0.3f, Stiffness = 20,
        Cabin = 0.6f, Grip = 1.25f, RearGrip = 1.15f, Engine = "van", Pitch = 0.1f,
    };

    public static readonly VehiclePlan Brassneck = new("Brassneck", "muscle_car", VehicleList.Arancione)
    {
        Size = new(1.95f, 1.35f, 4.85f), Mass = 1560, MaxSpeed = 178, Acceleration = 0.92f, Health = 500, StreetShare = 4, Colours = loud,
        Grip = 1.35f, RearGrip = 1.08f, Engine = "v8", Deep = 0.1f,
    };

    public static readonly VehiclePlan HalyardGT = new("HalyardGT", "sports_coupe", VehicleList.SkyRay)
    {
        Title = "Halyard GT", Size = new(1.98f, 1.2f, 4.45f), Mass = 1390, MaxSpeed = 212,
        Acceleration = 1.0f, Health = 430, StreetShare = 2, Colours = loud,
        CentreOfMass = 0.4f, Stiffness = 32, Grip = 1.65f, RearGrip = 1.16f, Engine = "sports", Deep = 0.1f,
    };

    /// <summary>
    /// It has the highest Acceleration of these cars but the lowest MaxSpeed and the greatest Mass,
    /// so that figure alone doesn't rank them. Headlights.Of would make its beam 6 + 2.2 * 9 = 25.8
    /// wide and set it 6.6 / 2 - 0.1 = 3.2 m before the middle.
    /// </summary>
    public static readonly VehiclePlan Line12 = new("Line12", "small_bus", VehicleList.Longcarr)
    {
        Title = "Line 12", WayIn = "into the bus", Size = new(2.2f, 2.9f, 6.6f), Mass = 5200, MaxSpeed = 92,
        Acceleration = 1.15f, Health = 1400, CollisionDefence = 0.85f, StreetShare = 3,
        CentreOfMass = 0.65f, Cabin = 0.94f, Belt = 0.5f, Grip = 1.05f, RearGrip = 1.2f, Engine = "van", Pitch = -0.1f, Seat = "van",
    };

    /// <summary>
    /// IsPolice is what brings its template into Fleet.OfThePolice. Among these cars only HalyardGT
    /// with 212 and Brassneck with 178 have a higher MaxSpeed than its 176.
    /// </summary>
    public static readonly VehiclePlan PoliceCar = new("PoliceCar", "police_car", VehicleList.Police)
    {
        Title = "Police Car", Size = new(1.86f, 1.6f, 4.7f), Mass = 1500, MaxSpeed = 176,
        Acceleration = 0.8f, Health = 620, CollisionDefence = 0.85f, BulletDefence = 0.1f,
        IsPolice = true, Experience = 40, StreetShare = 1, Grip = 1.5f, RearGrip = 1.13f, Engine = "v8", Pitch = 0.05f,
    };

    public static readonly VehiclePlan HouseCall = new("HouseCall", "ambulance", VehicleList.Ambulance)
    {
        Title = "House Call", WayIn = "into the ambulance", Size = new(1.94f, 2.4f, 4.95f), Mass = 1950, MaxSpeed = 142, Acceleration = 0.48f, Health = 680,
        StreetShare = 1, CentreOfMass = 0.5f, Cabin = 0.9f, Belt = 0.5f, Grip = 1.15f, RearGrip = 1.2f,
        Engine = "van", Pitch = 0.05f, Seat = "van",
    };

    /// <summary>
    /// The one plan here that sets no StreetShare, and the one that is armoured. It is still in
    /// All, so it gets its template like the rest.
    /// </summary>
    public static readonly VehiclePlan PoliceVan = new("PoliceVan", "police_van", VehicleList.ZBird)
    {
        Title = "Police Van", WayIn = "into the van", Size = new(1.94f, 2.3f, 4.95f), Mass = 2300, MaxSpeed = 160, Acceleration = 0.65f, Health = 1100,
        CollisionDefence = 0.85f, BulletDefence = 0.35f, IsArmored = true, IsPolice = true, Experience = 90, CentreOfMass = 0.5f, Cabin = 0.9f, Belt = 0.5f,
        Grip = 1.25f, RearGrip = 1.2f, Engine = "v8", Seat = "van",
    };

    /// <summary>
    /// A car left out here has no template, and Fleet.TemplateOf throws for it. One listed twice
    /// would stop Fleet from loading, as its dictionary refuses equal keys.
    /// </summary>
    public static readonly IReadOnlyList<VehiclePlan> All =
        [Clementine, Notary, Taxi, Breadline, HouseCall, NetWorth, Bollard, Brassneck, HalyardGT, Line12, PoliceCar, PoliceVan];

    static Colour[] Paints(params uint[] colours) => [.. colours.Select(Colour.FromHex)];
}
