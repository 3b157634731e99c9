using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Tells of doors and closed gates, and points to where one has to go.</summary>
public sealed class Signposts : DrivePart
{
    public Element lockedMapParent = null!, shopEnterParent = null!, shopEnterPivot = null!;
    public Text lockedMapTitle = null!, lockedMapInfo = null!, shopEnterTitle = null!, shopEnterDescriptionLabel = null!;
    public SceneOpenerButton shopEnterButtonOpener = null!;     // leads through the door before which the car stands
    public SceneObject? navArrow;

    const float Reads = 5;                      // seconds: whoever drives through at speed reads it behind the gate
    double closedAt;
    LockedMapKeeper? gate;                      // before which he is, and of which he hasn't read yet

    /// <summary>Whoever comes there in a run reads it after that.</summary>
    internal void ComeTo(LockedMapKeeper closed) => gate = closed;

    protected override void Frame()
    {
        if (gate == null || Drive.Run.IsInEvent) return;
        LockedMapInfo(gate.mapName);
        gate = null;
    }

    internal void LeaveGate()
    {
        if (gate == null) DisableLockedMapInfo();
        gate = null;
    }

    public void LockedMapInfo(string mapName)
    {
        lockedMapInfo.Value = mapName switch
        {
            "PORT" => Closed("the Harbour", MapNumbers.Harbour),
            "COUNTRYSIDE" => Closed("Windmill Valley", MapNumbers.Valley),
            "BUY A CAR" => "  You need to buy a car to explore the rest of the world! Complete the available challenges and drive to the CAR SHOP."
                + " Remember, you are driving your TEST car right now!",
            _ => lockedMapInfo.Value,
        };
        lockedMapTitle.Value = mapName;
        lockedMapParent.IsShown = true;
        CancelCalls(HideClosed);
        closedAt = Clock.GameTime;
    }

    string Closed(string place, string map)
        => $"The road to {place} is closed. You can buy the way there in the garage, for {MapKeeper.Of(World, map).mapPrice:N0}: under Places.";

    public void DisableLockedMapInfo() => After(MathF.Max(0, Reads - (float)(Clock.GameTime - closedAt)), HideClosed);

    void HideClosed() => lockedMapParent.IsShown = false;

    public void ShopTrigger(string shopName, bool stayingInside)
    {
        shopEnterParent.IsShown = stayingInside && !Drive.Run.IsInEvent;             // a race past it would end there at the next press
        if (!stayingInside) return;
        Drive.Offer.CancelEventTrigger();
        shopEnterButtonOpener.sceneName = shopName;
        (shopEnterTitle.Value, shopEnterDescriptionLabel.Value) = shopName switch
        {
            "TuningShop" => ("TUNING SHOP", "Enter to install better car parts."),
            "CarShop" => ("CAR SHOP", "Enter to buy a new car."),
            "Freeroam" => ("MARISOL BAY", "Drive on to the bay."),
            "HarbourNight" => ("PORT", "Drive on to the harbour."),
            "Countryside" => ("COUNTRYSIDE", "Drive on to Windmill Valley."),
            _ => (shopEnterTitle.Value, shopEnterDescriptionLabel.Value),
        };
        Tweeners.AlphaTweener(shopEnterParent);
        Tweeners.PositionTweener(shopEnterPivot);
    }

    /// <summary>Whoever drives through a door during a run has left it.</summary>
    public static void EnterShop() => Stake.Settle();

    /// <summary>Over the car, and pointing to where it has to go.</summary>
    public void InstantiateNavArrow(Transform lookTarget, Transform carPosition)
    {
        if (navArrow.IsAlive) navArrow.Destroy();
        // Below the car it is drawn with it; elsewhere it would tremble.
        navArrow = World.Instantiate(World.Assets.Get<Template>("Misc/NavArrow"), parent: carPosition.Object);
        var arrow = navArrow.Get<NavArrow>();
        (arrow.target, arrow.carTransform) = (lookTarget, carPosition);
    }
}
