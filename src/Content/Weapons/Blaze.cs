namespace RooftopRedline.Content;

/// <summary>Flames that light up what lies around them, and crackle.</summary>
public sealed class Blaze : AreaVFX
{
    readonly Glow light = new() { IsOn = false, Colour = Colour.FromHex(0xFF9A3C), Strength = 1.6f, Reach = 11, Halo = 0 };
    readonly SoundSource crackle = new() { Path = "Sounds/fire_loop", Loops = true, Range = 45 };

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
    }

    protected override void DeactivateFX()
    {
        base.DeactivateFX();
        light.IsOn = false;
        crackle.Stop();
    }
}
