namespace RooftopRedline.Content;

/// <summary>All that the player may set, in the menu and in the city.</summary>
public sealed class SettingsScreen : Book
{
    public SettingsScreen(bool isInGame, Action close, Action? newGame = null) : base("Settings", close)
    {
        Add("Graphics", "graphics", new GraphicsPage(isInGame));
        Add("Sound", "sound", new SoundPage());
        Add("Controls", "controls", new KeysPage());
        Add("Saved game", "save", new SavedPage(newGame));
        Add("Credits", "credits", new CreditsPage());
        Add(new AnalyticsEventPerformer { ActionType = AnalyticEventActionType.U, Label = EventsLabels.Settings, SendEventOnEnable = true });
    }
}
