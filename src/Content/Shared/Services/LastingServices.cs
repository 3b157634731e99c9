/*
 * Builds the scene objects for music, work on the main thread, the player, analytics, controls,
 * adverts and notices. Build makes a new set at each call and doesn't look for an earlier one.
 */
namespace RooftopRedline.Content;

/// <summary>What the first scene brings for the whole run. Every scene may bring it: those that come later go at once.</summary>
static class LastingServices
{
    /// <summary>
    /// SettingsScreen sends the label Settings, which has its event here. The shop's events come
    /// from one list of shelves, so another shelf needs no more than its label there.
    /// </summary>
    public static IEnumerable<SceneObject> Build() =>
    [
        new("Music")
        {
            new SoundSource { IsFlat = true, Group = SoundGroup.Direct },
            new BackgroundMusic { Clips = [Music("menu"), Music("garage_music")], TimeQuestClip = Music("quest_timed") },
        },
        new("Main thread") { new MainThreadExecuter() },
        new("Player") { new PlayerInfoManager() },
        new("Analytics")
        {
            new AnalyticsManager(), new CorvaneAnalyticsAdapter(),
            new AnalyticsEventHelper
            {
                Events =
                [
                    new(EventsLabels.Settings, "Settings", "Open"),
                    .. from shelf in (EventsLabels[])[EventsLabels.Weapon, EventsLabels.Patrons, EventsLabels.Skins, EventsLabels.Superpowers,
                            EventsLabels.Bonuses, EventsLabels.Vehicles]
                       select new AnalyticsEvent(shelf, "Shop", $"{shelf}"),
                ],
            },
        },
        new("Controls") { new ControlSettings() },
        new("Tidiness") { new TidyAfterLoading() },
        HouseAdverts.Build(),
        SaveTrouble.Build(),
        Note.Build(),
        ReadingPage.Build(),
    ];

    /// <summary>
    /// Reads from the current world, so a world with its assets must stand before Build is called.
    /// </summary>
    static Sound Music(string name) => World.Current.Assets.Get<Sound>("Music/" + name);
}
