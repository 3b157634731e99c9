/*
 * Puts the garage scene together around one MainGarageManager. Build hands out the objects one
 * after another: services, hall, cars' place, sounds, camera, screens and at last the manager
 * itself. The hall and the manager share one HallSky, so both follow the same hour. The camera rig
 * and the screens are built from the manager, which therefore has to be made before them.
 */
namespace RooftopRedline.Content;

/// <summary>Where the app opens: the cars in their hall, and the way to both games.</summary>
public static class MainGarage
{
    public static readonly Scene Scene = new("MainGarage", Build) { ReadAhead = ReadAhead };

    /// <summary>
    /// Names the hall's models by day, such as "Garage/day_hall"; those of the night aren't in this
    /// list.
    /// </summary>
    static void ReadAhead(Assets assets) => assets.ReadAhead<Mesh>([.. OwnCars.Models, .. Hall.Models(isNight: false)]);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var service in LastingServices.Build()) yield return service;
        var hour = new HallSky();
        foreach (var part in Hall.Build(hour)) yield return part;
        // The line-up gets this same object as its carPosition, and the camera's eye aims by its
        // transform, so it must be in the scene as well.
        var place = new SceneObject("Cars");
        yield return place;
        // Two sources, so that clicks and effects have one each. The manager refers to them, and
        // further down they join the scene under objects of their own.
        SoundSource effects = Flat(), clicks = Flat();
        var garage = new MainGarageManager
        {
            todSky = hour, effectAudioSource = effects, clickAudioSource = clicks, AdvertsKey = Addresses.AdvertsKey,
            lineUp = { carPosition = place },
            gate = { gateOpensClip = SoundKit.Any("garage_gate_open"), gateClosesClip = SoundKit.Any("garage_gate_close") },
            roster = { carShownClips = SoundKit.All("camera_whoosh"), carPurchasedClip = SoundKit.Any("car_bought") },
            upgrades = { upgradeClip = SoundKit.Any("ui_equip") },
            selector = { visualSelectorClip = SoundKit.Any("colour_pick"), bodyPartsSelectorClip = SoundKit.All("colour_pick")[1] },
            offer =
            {
                visualPaintClip = SoundKit.Any("paint_spray"), installPartClips = SoundKit.All("part_fitted"),
                wheelGunClips = SoundKit.All("wheel_gun"),
            },
            rewards =
            {
                Rewardamounts = ShowroomTable.Current.Rewardamounts, Rewardevideototallamount = ShowroomTable.Current.Rewardevideototallamount,
            },
            links =
            {
                RatingPage = Addresses.Store, PrivacyPage = Addresses.Privacy, SocialPage = Addresses.Social, MicroblogPage = Addresses.Microblog,
                RelatedGamePage = Addresses.OtherGame,
            },
        };
        // Runs when the hour changes, not here, and swaps the loop to suit day or night.
        hour.Changed += _ => garage.music.loop = Music(hour.IsNight ? "garage_night" : "garage_day");
        yield return new("Effects") { effects };
        yield return new("Air") { new SoundSource { Path = "Sounds/garage_hall", Loops = true, PlaysAtOnce = true, IsFlat = true } };
        yield return new("Clicks") { clicks };
        // Besides returning the rig's objects this fills garage.rig, which the eye inside it reads
        // in every late step.
        yield return CameraRig.Build(garage);
        yield return GarageScreens.Build(garage);
        yield return new("Garage") { garage };
    }

    static SoundSource Flat() => new() { IsFlat = true, Group = SoundGroup.Interface };

    /// <summary>
    /// Needs a current world, whose assets it asks for a path such as "Music/garage_day".
    /// </summary>
    static Sound Music(string name) => World.Current.Assets.Get<Sound>("Music/" + name);
}
