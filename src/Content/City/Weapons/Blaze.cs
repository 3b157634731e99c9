/*
 * Gives a burning area its light, its crackle and its scorch mark. Activation sets blackness to 1
 * and deactivation leaves it there; Step then wears it down while the effect is off. Scorch must
 * be set before the first activation, because Blacken writes to it.
 */
namespace RooftopRedline.Content;

/// <summary>Flames that light up what lies around them, crackle, and blacken the ground.</summary>
public sealed class Blaze : AreaVFX
{
    const float Fading = 5;                 // seconds, once the fire is out

    public WorldSprite Scorch = null!;

    readonly Glow light = new() { IsOn = false, Colour = Colour.FromHex(0xFF9A3C), Strength = 1.6f, Reach = 11, Halo = 0 };
    readonly SoundSource crackle = new() { Path = "Sounds/fire_loop", Loops = true, Range = 45 };
    float blackness;

    protected override void Created()
    {
        base.Created();
        Object.Add(light);
        Object.Add(crackle);
    }

    protected override void ActivateFX()
    {
        base.ActivateFX();
        light.IsOn = true;
        crackle.Play();
        Blacken(1);
    }

    protected override void DeactivateFX()
    {
        base.DeactivateFX();
        light.IsOn = false;
        crackle.Stop();
    }

    protected override void Step()
    {
        base.Step();
        // Takes Fading seconds from 1 to 0: a step of 0.02 s takes off 0.02 / 5 = 0.004.
        if (!effectIsActive && blackness > 0) Blacken(blackness - Clock.StepLength / Fading);
    }

    void Blacken(float value)
    {
        // Stopping at zero also ends the calls from Step.
        blackness = MathF.Max(0, value);
        Scorch.Colour = Fires.Soot.Fade(blackness);
    }
}
