using Game.Character.CameraEffects;

namespace RooftopRedline.Content;

/// <summary>What one hears, sees and feels of a machine that walks. Its clips call it.</summary>
/// <param name="sound">Of a foot that comes down.</param>
/// <param name="left">Feet that come down together, and the others.</param>
/// <param name="dust">Flat over the ground; it moves to the foot.</param>
sealed class MechSteps(string sound, SceneObject[] left, SceneObject[] right, Particles dust) : Component
{
    public float Bounce = 0.1f;                         // metres by which his camera drops
    public int Puffs = 9;                               // at each foot

    Sound step = null!;
    DrivableMech machine = null!;

    protected override void Created() => (step, machine) = (SoundKit.Any(sound), Object.Get<DrivableMech>());

    public void LeftStep() => Land(left);
    public void RightStep() => Land(right);

    void Land(SceneObject[] feet)
    {
        PointSoundManager.Instance?.PlaySoundAtPoint(feet[0].Transform.Position, step);
        foreach (var foot in feet)
        {
            dust.Transform.Position = foot.Transform.Position with { Y = Transform.Position.Y + 0.1f };
            dust.Emit(Puffs);
            machine.Tread(dust.Transform.Position);
        }
        Shake();
    }

    void Shake()
    {
        if (EffectManager.Instance?.Create<Stomp>() is not { } shake) return;
        (shake.Length, shake.FadeIn, shake.FadeOut) = (0.45f, 0.03f, 0.3f);
        (shake.Mass, shake.Distance, shake.Strength, shake.Damping) = (1, -Bounce, 420, 11);
        shake.Play();
    }
}
