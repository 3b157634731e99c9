namespace Game.Cars;

/// <summary>The glare of sun or moon for whoever looks towards it, as long as nothing stands before it.</summary>
public sealed class SunFlare : Component
{
    public float brightness = 0.5f;
    public Colour color = new(1, 1, 1);

    const float Away = 220, Size = 90;      // metres
    const float Blinks = 6;                 // per second

    readonly WorldSprite halo = new() { FacesCamera = true, Shines = true, Size = new(Size) };
    float seen;

    /// <summary>Light adds up in squares of what is shown.</summary>
    public static Colour ColourOf(Vector3 light)
    {
        float most = MathF.Max(0.01f, MathF.Max(light.X, MathF.Max(light.Y, light.Z)));
        return new(MathF.Sqrt(light.X / most), MathF.Sqrt(light.Y / most), MathF.Sqrt(light.Z / most));
    }

    protected override void Created() => Object.Add(halo);

    protected override void Late()
    {
        if (TheManager.mainGamePlayCam is not { Object.IsAlive: true } eye) return;
        var (from, way) = (eye.Transform.Position, World.Graphics.Sky.ToSun);
        Transform.Position = from + way * Away;
        float ahead = MathF.Max(0, Vector3.Dot(eye.Transform.Forward, way));
        bool isFree = ahead > 0.3f && !World.Physics.Queries.Ray(from, way, Away, out _, Layers.Ground, withTriggers: false);
        seen = Blend.Towards(seen, isFree ? 1 : 0, Blinks * Clock.FrameTime);
        halo.Colour = color with { A = brightness * seen * ahead * ahead * ahead };
    }
}
