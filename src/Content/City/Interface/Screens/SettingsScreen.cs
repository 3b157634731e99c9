/*
 * Puts the pages of the settings into a book, one Add for each, and ties the aim toggle to the
 * manager that acts on it. The last element reports each opening.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the player may set while he is in the city.</summary>
sealed class SettingsScreen : Book
{
    public SettingsScreen(Action close, TargetManager aiming) : base("Settings", close)
    {
        Add("Graphics", "graphics", new GraphicsPage(isInGame: true));
        Add("Sound", "sound", new SoundPage());
        // One toggle serves twice: the manager keeps it, and the row shows it. Its new value is
        // dropped here, as ChangeAutoAim takes no argument.
        var assistance = aiming.AutoAimToggle = new Toggle(true, _ => aiming.ChangeAutoAim());
        var aim = new Row(28) { new Text("Aim assistance", TextStyle.Button), assistance }.Named("Aim assistance");
        Add("Controls", "controls", new Column(18)
        {
            new Row(28) { aim, new MouseLine().Growing() },
            new KeysPage(),
        });
        Add("Saved game", "save", new SavedPage());
        Add("Credits", "credits", new Column(28) { new LaterVisits { new GuestBook(), new FollowRow() }, new CreditsPage().Growing() });
        Add(new AnalyticsEventPerformer { ActionType = AnalyticEventActionType.U, Label = EventsLabels.Settings, SendEventOnEnable = true });
    }
}
