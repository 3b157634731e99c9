using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a speed camera ahead wants, and by how much one has missed it.</summary>
static class CameraNotes
{
    const float InfoLasts = 4;          // seconds

    public static Element Info(MenuController menu)
    {
        menu.fastEventNameLabel = new Text("", TextStyle.Small);
        menu.fastEventPurposeLabel = new Text("", TextStyle.Strong);
        menu.fastEventCashLabel = new Text("", TextStyle.Strong);
        var note = Note("Camera ahead", new Row(22)
        {
            new Column { menu.fastEventNameLabel, menu.fastEventPurposeLabel }.Aligned(0, 0), new Price(menu.fastEventCashLabel, onGlass: true),
        });
        note.Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.3f) { Delay = InfoLasts, HidesAfterwards = true });
        return menu.fastEventInfoParent = note;
    }

    public static Element TooSlow(MenuController menu)
    {
        menu.tooSlowCapturedSpeedLabel = new Text("", TextStyle.Strong);
        menu.tooSlowRequiredSpeedLabel = new Text("", TextStyle.Small);
        menu.lowerSpeedDiamondLabel = new Text("", TextStyle.Small);
        menu.tooSlowCapturedPivot = new Row(7)
        {
            new Text("Too slow:", TextStyle.Strong), menu.tooSlowCapturedSpeedLabel, new UnitText(TextStyle.Strong),
        };
        menu.tooSlowRequiredPivot = new Row(7) { new Text("This one wants", TextStyle.Small), menu.tooSlowRequiredSpeedLabel };
        menu.tooSlowText = menu.tooSlowRequiredPivot;
        var note = Note("Too slow", new Column { menu.tooSlowCapturedPivot, menu.tooSlowRequiredPivot }.Aligned(0, 0));
        menu.tooSlowBackground = menu.tooSlowBackEffect = note;
        note.Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        return menu.tooSlowParent = note;
    }

    static Element Note(string name, Element words) => new Row(18)
    {
        new Element("Disc") { new Icon("speed_camera", 34).Centre() }.On(new Skin(99, Palette.Red)).Sized(54), words,
    }.On(Skin.Glass).In(Palette.Pure).Padded(new(18, 16, 26, 16)).Top(-5).Hidden().Named(name);
}
