using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a speed camera ahead wants, and by how much one has missed it.</summary>
static class CameraNotes
{
    public static Element Info(MenuController menu)
    {
        menu.fastEventNameLabel = new Text("", TextStyle.Small);
        menu.fastEventPurposeLabel = new Text("", TextStyle.Strong);
        menu.fastEventCashLabel = new Text("", TextStyle.Strong);
        var words = new Column { menu.fastEventNameLabel, menu.fastEventPurposeLabel }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words, new Price(menu.fastEventCashLabel, onGlass: true)).Named("Camera ahead");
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
        var words = new Column { menu.tooSlowCapturedPivot, menu.tooSlowRequiredPivot }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words).Named("Too slow");
        menu.tooSlowBackground = menu.tooSlowBackEffect = note;
        note.Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        return menu.tooSlowParent = note;
    }
}
