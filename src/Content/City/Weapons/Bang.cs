using Game.Character.CameraEffects;

namespace RooftopRedline.Content;

/// <summary>
/// What a blast does besides its fire: it lights up the street, shakes whoever is near, blackens the ground, and is heard from afar.
/// </summary>
public sealed class Bang : Component
{
    public float Size = 1;                          // 1 throws a car over
    public bool Burns = true;                       // the ground
    public SceneObject Flash = null!;               // goes by itself
    public SceneObject? Fire, Splash;               // over land; over or under water

    const int Splinters = 11;
    const float Burn = 5, Depth = 2, WallReach = 11;            // metres
    const float ShakeReach = 70, Rumbles = 12;                   // likewise
    const double Together = 0.2;                    // seconds: all that bursts in them rumbles once
    const float SpeedOfSound = 340;
    const float Strong = 28, Pace = 1100;            // of the trembling, as the camera's noise counts: one or two degrees

    static readonly PerWorld<double> lastRumble = new(static () => double.MinValue);
    static readonly int walls = Layers.Mask(Layers.SimpleStaticObject);

    protected override void Enabled()
    {
        bool isNear = World.Physics.Queries.Below(Transform.Position, Depth * Size, out var under, out bool isWet);
        isWet &= Splash != null;
        Flash.IsOn = !isWet;
        Fire?.IsOn = !isWet;
        Splash?.IsOn = isWet;
        if (isWet) Transform.Position = under.Point;
        else if (isNear && Burns) Scars.Instance?.Burn(under.Point, under.Normal, Burn * Size);

        if (!isWet) StrikeWalls();

        if (World.Graphics.MainCamera is not { } eye) return;
        float distance = Vector3.Distance(eye.Transform.Position, Transform.Position);
        Shake(Size * MathF.Pow(Math.Max(0, 1 - distance / (ShakeReach * Size)), 2));
        if (distance < Rumbles || Clock.GameTime - lastRumble.Value < Together) return;
        lastRumble.Value = Clock.GameTime;
        After(distance / SpeedOfSound, Rumble);
    }

    /// <summary>Panes burst and plaster crumbles all around.</summary>
    void StrikeWalls()
    {
        var (place, random) = (Transform.Position + Vector3.UnitY, World.Random);
        for (int i = 0; i < Splinters; i++)
        {
            var turn = Rotations.About(Vector3.UnitY, (i + random.Between(0, 1)) * 360 / Splinters);
            var way = Vector3.Transform(new(0, random.Between(0, 0.4f), 1), turn);
            if (World.Physics.Queries.Ray(place, way, WallReach * Size, out var wall, walls, withTriggers: false))
                SparksSFX.Instance?.Emit(wall.Point);
        }
    }

    void Shake(float strength)
    {
        if (strength < 0.02f || EffectManager.Instance?.Create<ExplosionCFX>() is not { } shake) return;
        if (shake.Playing && shake.Size > strength * Strong) return;            // a stronger one goes on
        (shake.Length, shake.FadeIn, shake.FadeOut, shake.Size, shake.Speed) = (0.9f, 0, 0.8f, strength * Strong, Pace);
        (shake.Mass, shake.Distance, shake.Strength, shake.Damping) = (1, -1.6f * strength, 260, 10);
        shake.position = Transform.Position;
        shake.Play();
    }

    void Rumble() => PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, "Rumble");
}
