/*
 * A hidden row whose label the Boosts object fills; its tweens bring the words in and hide the row
 * again.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says for a moment what a diamond has bought.</summary>
sealed class BoostNote : Row
{
    const float Lasts = 2.5f;           // seconds

    public BoostNote(Boosts boosts) : base(14)
    {
        this.On(Skin.Glass).In(Palette.Pure).Padded(new(18, 16, 26, 16)).Hidden().Named("Boost note");
        boosts.extraTimeLabel = new Text("", TextStyle.Strong);
        (boosts.extraTimeParent, boosts.extraTimePivot) = (this, boosts.extraTimeLabel);
        // Added to the label, not to the row, so only the words move.
        boosts.extraTimeLabel.Add(new ElementTween(Motion.Up, -40, 0, 0.3f) { Ease = Ease.OutBack });
        Add(new Icon("diamond", 32, Palette.Sky), boosts.extraTimeLabel);
        // Starts after 2.5 seconds and takes 0.4, so the note is hidden after 2.9.
        Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.4f) { Delay = Lasts, HidesAfterwards = true });
    }
}
