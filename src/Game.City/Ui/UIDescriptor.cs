using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>Explains something on the screen for a moment, in a sheet that opens from it towards the middle.</summary>
public sealed class UIDescriptor : Component
{
    public required Element Container;                  // lies over the whole game
    public required Text DescriptionText;

    static readonly PerWorld<UIDescriptor?> instance = new();

    Routine? timer;

    public static UIDescriptor? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        Container.IsShown = false;
    }

    protected override void Disabled() => HideInfo();

    /// <param name="showedTime">Seconds, also while the game stands still.</param>
    public void ShowInfo(Element showed, string description, float showedTime)
    {
        DescriptionText.Value = description;
        Container.IsShown = true;
        World.Screen.Arrange();                         // its size is known now
        Rect place = showed.ScreenRect, own = Container.ScreenRect;
        var middle = World.Screen.Size / 2;
        var way = new Vector2(place.Centre.X <= middle.X ? 1 : -1, place.Centre.Y <= middle.Y ? 1 : -1);
        Container.Position = place.Centre + way * (place.Size + own.Size) / 2;
        timer?.Stop();
        timer = StartRoutine(Timer(showedTime, HideInfo));
    }

    public void HideInfo()
    {
        Container.IsShown = false;
        timer?.Stop();
    }

    public static IEnumerator<Wait> Timer(float time, Action afterAction)
    {
        yield return Wait.ForRealSeconds(time);
        afterAction();
    }
}
