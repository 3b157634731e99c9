/*
 * Gathers the objects that look after the player, his progress and his shop, and sets what a new
 * game starts with. Build creates them all when it is called, not one by one as they are read.
 * FirstStart is given the first belongings and skills, and Begin as the callback for the rest.
 */
namespace RooftopRedline.Content;

/// <summary>What the open world knows about its hero.</summary>
public static class HeroServices
{
    internal static readonly Happening[] Sounds =
    [
        new(TypeOfSound.NormalLanding, "land_medium"), new(TypeOfSound.HardLanding, "land_heavy"), new(TypeOfSound.RopeShoot, "rope_shot"),
        new(TypeOfSound.KickHumen, "super_kick"), new(TypeOfSound.KickCar, "crash_light"), new(TypeOfSound.KickObj, "crate_break"),
    ];

    public static IEnumerable<SceneObject> Build() =>
    [
        new("Player") { new PlayerManager(), new PlayerInteractionsManager(), new RidingButtons() },
        SpeedLines.Build(),
        HeroLight.Build(),
        new("Progress") { new LevelManager(), new SpareRaises() },
        Goods.Build(),
        HelpOffers.Build(),
        new("Shop")
        {
            new FirstStart
            {
                // Climbing is named twice, as a thing owned and as a skill. The first vehicle is
                // owned here, and Begin also puts it into the garage.
                Owned = [.. Clothes.FirstOnes, Abilities.Climbing, Vehicles.FirstOne], Skills = [Abilities.Climbing], Began = Begin,
            },
            new PlayerStoreProfile(),
            new StuffManager(),
            new SalesManager(),
            new DataMaster { Settings = DataFile.Read<TimeSettings>("Config/time_service") },
            new DateMaster(),
            new ShopManager { PreviewRoom = ShopRoom.Scene },
        },
    ];

    /// <summary>The board at the garage says "Help yourself", so something stands there.</summary>
    static void Begin()
    {
        // StoreValue takes the value first and the key second.
        FirstSteps.Forget();
        BaseProfile.StoreValue(Vehicles.FirstOne, GarageManager.VehicleKey);
    }
}
