/*
 * Shows a short message and plays a sound when the player's rope misses. The row stays in place
 * and is merely transparent between messages.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says below the crosshair why the hook came back empty.</summary>
sealed class RopeNews : Row
{
    const float ReadingTime = 1.6f;         // seconds

    readonly Text words = new("", TextStyle.Strong);
    readonly Sound[] returns = SoundKit.All("rope_release");

    public RopeNews() : base(12)
    {
        Add(words);
        this.On(Skin.Glass).Padded(18, 10);
        Alpha = 0;
    }

    protected override void Started() => PlayerManager.Instance.DefaulAnimationController.RopeMissed += Tell;

    void Tell(bool isTooFar)
    {
        words.Value = isTooFar ? "Too far" : "Nothing to hook";
        // The cubic ease keeps the words readable for long: after 0.8 s, half the time, 0.875 of
        // the alpha is left.
        this.Play(Motion.Alpha, 1, 0, ReadingTime, Ease.InCubic);
        World.Audio.Play(World.Random.Pick(returns), group: SoundGroup.Effects);
    }
}
