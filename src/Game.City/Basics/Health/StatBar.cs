using RooftopRedline.Engine.Ui;

namespace Game.Character.Stats;

/// <summary>Shows a stat as a bar, which blinks when something has changed it.</summary>
public sealed class StatBar : CharacterStatDisplay
{
    const float BlinkTime = 0.35f;          // seconds

    public Colour BarColor = new(1, 1, 1);
    public float fillAmountPercent = 1;     // of the bar that a full stat takes
    public bool DoBlink = true;
    public Element? blinkingImage;          // lies over the bar and is clear at rest

    Bar? slider;
    bool delayedBlink;

    public Bar Slider => slider ??= Object.Get<Bar>();

    protected override void Enabled()
    {
        if (!delayedBlink) return;
        delayedBlink = false;
        Blink(BarColor);
    }

    public void Blink(Colour colour)
    {
        if (blinkingImage == null) return;
        if (!IsActive)
        {
            delayedBlink = true;
            return;
        }
        blinkingImage.Ink = colour;
        if (blinkingImage.Alpha < 0.05f) blinkingImage.Play(Motion.Alpha, 0.8f, 0, BlinkTime);
    }

    public void BlinkRed() => Blink(Palette.Red);
    public void BlinkGreen() => Blink(Palette.Teal);

    public override void UpdateDisplayValue() => Slider.Share = Math.Clamp(Safe.Divide(current, max), 0, 1) * fillAmountPercent;

    public override void OnChanged(float amount)
    {
        if (DoBlink) Blink(BarColor);
    }
}
