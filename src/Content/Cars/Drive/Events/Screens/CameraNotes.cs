using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a speed camera ahead wants, and by how much one has missed it.</summary>
static class CameraNotes
{
    public static Element Info(MenuController menu)
    {
        menu.SpeedCameras.fastEventNameLabel = new Text("", TextStyle.Small);
        menu.SpeedCameras.fastEventPurposeLabel = new Text("", TextStyle.Strong);
        menu.SpeedCameras.fastEventCashLabel = new Text("", TextStyle.Strong);
        var words = new Column { menu.SpeedCameras.fastEventNameLabel, menu.SpeedCameras.fastEventPurposeLabel }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words, new Price(menu.SpeedCameras.fastEventCashLabel, onGlass: true)).Named("Camera ahead");
        return menu.SpeedCameras.fastEventInfoParent = note;
    }

    public static Element TooSlow(MenuController menu)
    {
        menu.SpeedCameras.tooSlowCapturedSpeedLabel = new Text("", TextStyle.Strong);
        menu.SpeedCameras.tooSlowRequiredSpeedLabel = new Text("", TextStyle.Small);
        menu.SpeedCameras.lowerSpeedDiamondLabel = new Text("", TextStyle.Small);
        menu.SpeedCameras.tooSlowCapturedPivot = new Row(7)
        {
            new Text("Too slow:", TextStyle.Strong), menu.SpeedCameras.tooSlowCapturedSpeedLabel, new UnitText(TextStyle.Strong),
        };
        menu.SpeedCameras.tooSlowRequiredPivot = new Row(7) { new Text("This one wants", TextStyle.Small), menu.SpeedCameras.tooSlowRequiredSpeedLabel };
        menu.SpeedCameras.tooSlowText = menu.SpeedCameras.tooSlowRequiredPivot;
        var words = new Column { menu.SpeedCameras.tooSlowCapturedPivot, menu.SpeedCameras.tooSlowRequiredPivot }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words).Named("Too slow");
        menu.SpeedCameras.tooSlowBackground = menu.SpeedCameras.tooSlowBackEffect = note;
        note.Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        return menu.SpeedCameras.tooSlowParent = note;
    }
}
