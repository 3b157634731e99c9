namespace RooftopRedline.Content;

/// <summary>Flies from where it lay to the hero and shrinks away.</summary>
public sealed class Pocketed : Component, IInitable
{
    const float Time = 0.32f, LifeTime = 0.8f;      // seconds; its sparks live longer
    const float Pocket = 1.1f, Arc = 0.5f;          // metres above the ground, and above the straight way
    const float Smallest = 0.15f;

    public float Size = 1;

    Vector3 from;
    double began;

    public void Init()
    {
        (from, began) = (Transform.Position, Clock.GameTime);
        PoolManager.Instance.ReturnToPoolWithDelay(Object, LifeTime);
    }

    public void DeInit() { }

    protected override void Frame()
    {
        float share = (float)(Clock.GameTime - began) / Time;
        if (share >= 1)
        {
            Transform.LocalScale = Vector3.Zero;
            return;
        }
        var to = PlayerManager.Instance.Player.Transform.Position + Vector3.UnitY * Pocket;
        Transform.Position = Vector3.Lerp(from, to, share * share) + Vector3.UnitY * (Arc * MathF.Sin(MathF.PI * share));
        Transform.LocalScale = new(Size * Blend.Linear(1, Smallest, share * share));
    }
}
