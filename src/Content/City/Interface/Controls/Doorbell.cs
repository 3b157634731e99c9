using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Rings before the hero's garage, at the doors of homes and on hatches, and opens what belongs to them. The game stands
/// still meanwhile.
/// </summary>
sealed class Doorbell : Element
{
    const float NearHome = 4, NearGarage = 7;          // metres

    readonly Element atHome, atGarage, atHatch;
    List<MarkForProperty> homes = [];
    MarkForProperty? home;
    GarageManager? garage;
    bool isOpen;

    /// <param name="vehicles">Opens the list of them.</param>
    public Doorbell(Action vehicles) : base("Doorbell")
    {
        atHome = Bell("property", "Look at this home", Open).Named("Home");
        atGarage = Bell("garage", "Choose a vehicle", vehicles).Named("Vehicles");
        atHatch = Bell("mission", "Look who is down there", static () => Doorstep.Ring(Doorstep.Near!.Value)).Named("Hatch");
        Add(atHome, atGarage, atHatch);
        this.Fill();
    }

    static Row Bell(string icon, string words, Action ring)
        => new HintLine(icon, new KeyCap(Key.E), new Text(words, TextStyle.Strong), new Icon(icon, 30)).Clickable(ring, Key.E).Hidden();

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
    }

    static bool IsNear(Component place, float metres)
        => Vector3.DistanceSquared(place.Transform.Position, PlayerManager.Instance.Player.Transform.Position) < metres * metres;

    /// <summary>A vehicle beside him comes first.</summary>
    static bool IsFree => PlayerInteractionsManager.Instance is { inVehicle: false, GetInVehicleButton: not { IsActive: true } };

    void Open()
    {
        isOpen = true;
        UIGame.Instance.Pause();
        Card!.SetValues(home!);
    }
}
