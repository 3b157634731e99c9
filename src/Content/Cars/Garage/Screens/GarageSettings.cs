/*
 * Collects the settings pages into one book and hands the book, the volume slider and the graphics
 * picks to the settings object, which gets their clicks and changes. Leaving the book steps the
 * garage back, and a new game is begun by the callback that the saved-game page receives.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the player may set, for both games.</summary>
public sealed class GarageSettings : Book
{
    public GarageSettings(MainGarageManager garage, Action newGame) : base("Settings", garage.StepBack)
    {
        var settings = garage.settings;
        settings.settingsParent = this;
        Add("Driving", "steering", new DrivingPage(garage));
        Add("Picture", "graphics", new GraphicsPage(isInGame: false, Levels(settings)));
        // One slider, starting at full volume, serves both the settings object and the page.
        Add("Sound", "sound", new SoundPage(settings.audioVolumeSlider = new(0, 1, 1, _ => settings.SetAudioVolume())));
        Add("Controls", "controls", new Column(18) { new MouseLine(), new KeysPage() });
        Add("Saved game", "save", new SavedPage(newGame)
        {
            new Space(14), new Row { new Button("What the game notes", garage.links.OpenPrivacyPolicy, "info") },
        });
        Add("Credits", "credits", new CreditsPage());
        Add(new AnalyticsEventPerformer { ActionType = AnalyticEventActionType.U, Label = EventsLabels.Settings, SendEventOnEnable = true });
    }

    /// <summary>
    /// Stores the picks before it returns the row, so the settings object knows them by the time
    /// the graphics page is made.
    /// </summary>
    static PickRow Levels(CarSettings settings)
    {
        Pick low = new("Low", settings.LowGraphics), medium = new("Medium", settings.MediumGraphics), high = new("High", settings.HighGraphics);
        (settings.lowGraphicsButton, settings.mediumGraphicsButton, settings.highGraphicsButton) = (low, medium, high);
        // All three levels share the same static arrays: a change to one entry would show in every
        // pick that uses them.
        settings.lowgraphicsselected = settings.Mediamhgraphicsselected = settings.highgraphicsselected = Pick.Chosen;
        settings.lowgraphicsUnselected = settings.MediamhgraphicsUnselected = settings.highgraphicUnsselected = Pick.Others;
        return new(low, medium, high);
    }
}
