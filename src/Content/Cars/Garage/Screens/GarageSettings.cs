using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that the player may set, for both games.</summary>
public sealed class GarageSettings : Book
{
    public GarageSettings(MainGarageManager garage, Action newGame) : base("Settings", garage.StepBack)
    {
        garage.settingsParent = this;
        Add("Driving", "steering", new DrivingPage(garage));
        Add("Picture", "graphics", new GraphicsPage(isInGame: false, Levels(garage)));
        Add("Sound", "sound", new SoundPage(garage.audioVolumeSlider = new(0, 1, 1, _ => garage.SetAudioVolume())));
        Add("Controls", "controls", new Column(18) { new MouseLine(), new KeysPage() });
        Add("Saved game", "save", new SavedPage(newGame)
        {
            new Space(14), new Row { new Button("What the game notes", garage.OpenPrivacyPolicy, "info") },
        });
        Add("Credits", "credits", new CreditsPage());
        Add(new AnalyticsEventPerformer { ActionType = AnalyticEventActionType.U, Label = EventsLabels.Settings, SendEventOnEnable = true });
    }

    static PickRow Levels(MainGarageManager garage)
    {
        Pick low = new("Low", garage.LowGraphics), medium = new("Medium", garage.MediumGraphics), high = new("High", garage.HighGraphics);
        (garage.lowGraphicsButton, garage.mediumGraphicsButton, garage.highGraphicsButton) = (low, medium, high);
        garage.lowgraphicsselected = garage.Mediamhgraphicsselected = garage.highgraphicsselected = Pick.Chosen;
        garage.lowgraphicsUnselected = garage.MediamhgraphicsUnselected = garage.highgraphicUnsselected = Pick.Others;
        return new(low, medium, high);
    }
}
