namespace RooftopRedline.Content;

/// <summary>What the city needs so that one can drive in it.</summary>
static class VehicleServices
{
    public static readonly Happening[] Sounds =
    [
        new(TypeOfSound.Klaxon, "horn_small", "horn_sports", "horn_van"),
        new(TypeOfSound.CarHit, "crash_light", "crash_medium", "crash_heavy"), new(TypeOfSound.CarHitHuman, "kick"),
        new(TypeOfSound.CarHitCar, "crash_light", "crash_medium", "crash_heavy"), new(TypeOfSound.StrongCarHit, "crash_heavy"), new(TypeOfSound.Mech, "land_hard"),
        new(TypeOfSound.TransformationMain, "transformation"), new(TypeOfSound.Fail, "quest_failed"),       // no room for that
    ];

    const float ToTheStreet = 218;                      // degrees; out of the hero's garage

    public static IEnumerable<SceneObject> Build() =>
    [
        ParkedCars.Build(CityObjects.Map),
        IdlingCar.Build(),
        HeroGarage.Build(HeroGarage.Place, ToTheStreet),
        new("Robots' ground", CityObjects.Map.Landmark("Quarry Works").Foot) { new RobotGround() },
    ];
}
