/*
 * Builds two hidden notices about speed cameras and stores their labels and containers in the
 * given SpeedCameras, through which they are filled and shown.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a speed camera ahead wants, and by how much one has missed it.</summary>
static class CameraNotes
{
    /// <summary>
    /// Only the texts made as fields change; "or more wins" stands fixed between the purpose and
    /// the cash.
    /// </summary>
    public static Element Info(SpeedCameras cameras)
    {
        cameras.fastEventNameLabel = new Text("", TextStyle.Small);
        cameras.fastEventPurposeLabel = new Text("", TextStyle.Strong);
        cameras.fastEventCashLabel = new Text("", TextStyle.Strong);
        var words = new Column { cameras.fastEventNameLabel, cameras.fastEventPurposeLabel }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words, new Text("or more wins", TextStyle.Small), new Price(cameras.fastEventCashLabel, onGlass: true)).Named("Camera ahead");
        return cameras.fastEventInfoParent = note;
    }

    public static Element TooSlow(SpeedCameras cameras)
    {
        cameras.tooSlowCapturedSpeedLabel = new Text("", TextStyle.Strong);
        cameras.tooSlowRequiredSpeedLabel = new Text("", TextStyle.Small);
        cameras.lowerSpeedDiamondLabel = new Text("", TextStyle.Small);
        cameras.tooSlowCapturedPivot = new Row(7)
        {
            new Text("Too slow:", TextStyle.Strong), cameras.tooSlowCapturedSpeedLabel, new UnitText(TextStyle.Strong),
        };
        cameras.tooSlowRequiredPivot = new Row(7) { new Text("This one wants", TextStyle.Small), cameras.tooSlowRequiredSpeedLabel };
        // The same row under a second name: hiding one hides the other.
        cameras.tooSlowText = cameras.tooSlowRequiredPivot;
        var words = new Column { cameras.tooSlowCapturedPivot, cameras.tooSlowRequiredPivot }.Aligned(0, 0);
        var note = Notice.Sign("speed_camera", Palette.Red, words).Named("Too slow");
        // Background, back effect and, below, the parent are all the whole note, so a change to
        // any of them changes everything in it.
        cameras.tooSlowBackground = cameras.tooSlowBackEffect = note;
        // Comes on top of the slide from the side that Notice.Sign has already added, so the note
        // moves and grows together.
        note.Add(new ElementTween(Motion.Scale, 0.92f, 1, 0.28f) { Ease = Ease.OutBack });
        return cameras.tooSlowParent = note;
    }
}
