using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Shows itself before the door of a home, and opens its card. The game stands still meanwhile.</summary>
sealed class Doorbell : Element
{
    const float Near = 4;                   // metres

    readonly Element bell;
    List<MarkForProperty> homes = [];
    MarkForProperty? home;
    bool isOpen;

    public Doorbell()
    {
        bell = new Row(14) { new Icon("property", 34), new Text("Look at this home", TextStyle.Strong), new KeyCap(Key.E) }
            .On(Skin.Glass).Padded(24, 0).High(64).Bottom(150).Clickable(Open, Key.E).Named("Home").Hidden();
        Add(bell);
        this.Fill();
    }

    static InteractivePanelContainer? Card => InteractivePanelContainer.Instance;

    protected override void Started() => homes = World.FindAll<MarkForProperty>();

    protected override void Frame()
    {
        if (isOpen)
        {
            if (Card!.CurrentProperty != null) return;
            isOpen = false;
            UIGame.Instance.Resume();
        }
        var hero = PlayerManager.Instance.Player.Transform.Position;
        home = homes.Find(home => Vector3.DistanceSquared(home.Transform.Position, hero) < Near * Near);
        bell.IsShown = home != null && Card != null;
    }

    void Open()
    {
        isOpen = true;
        UIGame.Instance.Pause();
        Card!.SetValues(home!);
    }
}
