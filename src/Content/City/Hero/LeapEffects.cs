namespace RooftopRedline.Content;

/// <summary>Dust and a thud for each leap and landing, or a splash, as strong as it was.</summary>
public sealed class LeapEffects : Component
{
    public float SoftLanding = 3, HardLanding = 9;      // metres per second from which it is seen, and from which it is felt

    Particles dust = null!;
    Player hero = null!;
    AnimationController moves = null!;
    Sound[] dives = [];

    protected override void Started()
    {
        (dust, hero, dives) = (Object.Get<Particles>(), Object.FindAbove<Player>()!, SoundKit.All("water_dive"));
        moves = Object.FindAbove<AnimationController>()!;
        moves.JumpEvent += () => dust.Emit(4);
        moves.LandedEvent += Land;
    }

    void Land(float speed)
    {
        if (speed < SoftLanding) return;
        if (hero.IsSwiming || moves.SurfaceSensor is { AboveWater: true } or { InWater: true })          // he may feel its bed before he swims
        {
            hero.WaterEffect?.Emit((int)speed * 4);
            PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, World.Random.Pick(dives), 1);
            return;
        }
        dust.Emit((int)speed);
        bool isHard = speed >= HardLanding;
        PointSoundManager.Instance?.PlaySoundAtPoint(Transform.Position, isHard ? TypeOfSound.HardLanding : TypeOfSound.NormalLanding);
        if (!isHard) return;
        foreach (var part in Object.Children)
            if (part.Find<Particles>() is { } burst) burst.Emit(burst.Burst);
    }
}
