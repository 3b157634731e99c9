/*
 * Frames the running world as a speed camera's photo, with the speed, the pay and the cups below
 * it. The labels for speed and cash belong to menu.SpeedCameras, while Enabled writes the rest and
 * starts GoOn. Enter, a click, going back and the end of that routine all lead to cameras.DriveOn.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The photo that a speed camera took: the world itself, seen through its frame.</summary>
sealed class SpeedPhoto : Panel
{
    const float Lasts = 3.5f, AgainLasts = 1.2f;            // seconds: the first one is looked at, the next ones are known
    const float Known = 60;             // seconds of driving for which they are
    const float Border = 22;

    static readonly TextStyle speed = new(72, Weight.Bold, 1, -0.035f);

    readonly MenuController menu;
    readonly SpeedCameras cameras;
    readonly Text wanted = new("", TextStyle.Small, Palette.AsphaltLight), cups = new("", TextStyle.Strong);
    readonly Element photo;
    /// <summary>
    /// Minus infinity makes the first photo count as unknown, whatever the clock says.
    /// </summary>
    double shownAt = double.NegativeInfinity;

    public SpeedPhoto(MenuController menu) : base("SpeedPhoto")
    {
        (this.menu, cameras) = (menu, menu.SpeedCameras);
        this.Hidden();
        cameras.speedCapturedParent = this;
        cameras.speedCapturedSpeedLabel = new Text("", speed);
        cameras.speedCamCapturedCashLabel = new Text("", TextStyle.Amount);
        photo = new Column
        {
            new Element("Hole").On(new Skin(10, default) { Ring = (Palette.Pure, Border) }).High(480),
            new Row(20)
            {
                new Column(2) { new Row(14) { cameras.speedCapturedSpeedLabel, new UnitText(speed) }, wanted }.Aligned(0, 0).Growing(),
                new Column(4) { new Price(cameras.speedCamCapturedCashLabel), new Row(9) { new Icon("trophy", 26), cups } }.Aligned(0, 1),
            }.On(new Skin(0, Palette.Pure)).Padded(new(34, 0, 34, 26)),
        }.Wide(820).Centre(0, 30);
        photo.Angle = -3;
        Add(photo, new Row(10) { new KeyCap(Key.Enter), new Text("Go on", TextStyle.Hint) }.On(Skin.Glass)
            .In(Palette.Pure).Padded(20, 10).Bottom(40));
        // Enter gets an element of its own without any size, while clicks go to the panel itself.
        Add(new Element("Next") { Key = Key.Enter, Clicked = _ => cameras.DriveOn() }.Sized(0));
        Back = cameras.DriveOn;
        Clicked = _ => cameras.DriveOn();
    }

    protected override void Enabled()
    {
        photo.Play(Motion.Up, 220, 0, 0.35f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.2f);
        // The camera's requiredSpeed has to be set before the photo is enabled, as it is read only
        // here.
        wanted.Value = $"{SpeedCameras.InOwnUnit(cameras.requiredSpeed)} would have done";
        cups.Write($"{menu.eventProperties!.cupReward}");
        StartRoutine(GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        // This must be worked out before shownAt is overwritten, or every photo would count as
        // known. Each photo starts the 60 seconds anew: after one at 100, one at 150 is short, and
        // so is one at 200. The pause itself runs in real time, so a slowed game doesn't stretch
        // it.
        bool isKnown = Clock.GameTime < shownAt + Known;
        shownAt = Clock.GameTime;
        yield return Wait.ForRealSeconds(isKnown ? AgainLasts : Lasts);
        cameras.DriveOn();
    }
}
