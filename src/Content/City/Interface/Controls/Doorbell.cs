using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Rings before the hero's garage, at the doors of homes and on hatches, and opens what belongs to them. The game stands
/// still meanwhile. At the Line it hands him the letter that he has given back, and on a terrace the telescope.
/// </summary>
sealed class Doorbell : Element
{
    const float NearHome = 4, NearGarage = 7;          // metres
    const float KnowsFor = 0.5f;                       // seconds that nobody reckons anew when the rent comes

    readonly Element atHome, atGarage, atHatch, atLine, atTelescope;
    readonly Text letter = new("", TextStyle.Strong), whose = new("", TextStyle.Strong);
    List<MarkForProperty> homes = [];
    MarkForProperty? home;
    GarageManager? garage;
    double greetsAgain;
    bool isOpen;

    /// <param name="vehicles">Opens the list of them.</param>
    public Doorbell(Action vehicles) : base("Doorbell")
    {
        atHome = Bell("property", whose, Open).Named("Home");
        atGarage = Bell("garage", "Choose a vehicle", vehicles).Named("Vehicles");
        atHatch = Bell("mission", "Look who is down there", static () => Doorstep.Ring(Doorstep.Near!.Value)).Named("Hatch");
        atLine = new HintLine("Letter", new KeyCap(Key.E), letter, new Icon("letter", 30)).Clickable(static () => Letter?.Begin(), Key.E).Hidden();
        atTelescope = Bell("camera", "Look through", static () => Telescopes.LookThrough(Telescopes.Near(Here)!.Value)).Named("Telescope");
        Add(atHome, atGarage, atHatch, atLine, atTelescope);
        this.Fill();
    }

    static Row Bell(string icon, string words, Action ring) => Bell(icon, new Text(words, TextStyle.Strong), ring);

    static Row Bell(string icon, Text words, Action ring)
        => new HintLine(icon, new KeyCap(Key.E), words, new Icon(icon, 30)).Clickable(ring, Key.E).Hidden();

    /// <summary>He has given it up, and stands before it again.</summary>
    static QwestStart? Letter => GameEventManager.Instance.availableQwests.Find(static quest => quest.Start is { Asks: true })?.Start;

    static InteractivePanelContainer? Card => InteractivePanelContainer.Instance;

    protected override void Started() => (homes, garage) = (World.FindAll<MarkForProperty>(), World.Find<GarageManager>());

    protected override void Frame()
    {
        if (isOpen)
        {
            if (Card!.CurrentProperty != null) return;
            isOpen = false;
            UIGame.Instance.Resume();
        }
        home = null;
        if (IsFree)
            foreach (var place in homes)
                if (IsNear(place, NearHome)) home = place;
        atHome.IsShown = home != null && Card != null;
        atGarage.IsShown = garage != null && IsFree && IsNear(garage, NearGarage);
        atHatch.IsShown = IsFree && Doorstep.Near != null;
        atLine.IsShown = IsFree && Letter != null;
        atTelescope.IsShown = IsFree && Telescopes.Near(Here) != null;
        if (atHome.IsShown && Clock.GameTime >= greetsAgain) Greet(home!.GameItemProperty);
        if (atLine.IsShown) letter.Write($"Take it again: {Letter!.Qwest!.QwestTitle}");
    }

    /// <summary>Whoever owns it hears what he can do here.</summary>
    void Greet(GameItemProperty at)
    {
        greetsAgain = Clock.GameTime + KnowsFor;
        if (!ShopManager.Instance!.BoughtAlredy(at)) whose.Value = "Look at this home";
        else if (DateMaster.Instance.DateTimeNow == null || DateMaster.Instance.GetBalance(at.ShopVariables.Name, at.Period) is not { } left) whose.Value = "Welcome home";
        else if (left <= TimeSpan.Zero) whose.Value = "Welcome home: your rent is here";
        else whose.Write($"Welcome home. Your rent comes in {(int)MathF.Ceiling((float)left.TotalMinutes)} min");
    }

    static bool IsNear(Component place, float metres)
        => Vector3.DistanceSquared(place.Transform.Position, Here) < metres * metres;

    static Vector3 Here => PlayerManager.Instance.Player.Transform.Position;

    /// <summary>A vehicle beside him comes first.</summary>
    static bool IsFree => PlayerInteractionsManager.Instance is { inVehicle: false, GetInVehicleButton: not { IsActive: true } };

    void Open()
    {
        isOpen = true;
        UIGame.Instance.Pause();
        Card!.SetValues(home!);
    }
}
