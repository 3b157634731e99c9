namespace Game.Character.Extras;

/// <summary>Lets blasts be seen and heard.</summary>
public sealed class ExplosionSFX : Component
{
    public float PrefabDestructTime = 3;        // seconds

    static readonly PerWorld<ExplosionSFX?> instance = new();

    Particles[] emmiters = [];

    public static ExplosionSFX? Instance => instance.Living;

    protected override void Created() => (instance.Value, emmiters) = (this, Object.FindEmitters());

    /// <summary>With the effect of a template. Its own has to do when there is none, or when too many are in the air.</summary>
    public void Emit(Vector3 pos, Template? template, Sound? customSound = null, float customVolume = 1)
    {
        if (customSound != null) PointSoundManager.Instance?.PlaySoundAtPoint(pos, customSound, customVolume);
        else PointSoundManager.Instance?.PlaySoundAtPoint(pos, TypeOfSound.Explosion);
        if (template != null && PoolManager.Instance.TryGetFromPool(template, pos, out var shown))
        {
            PoolManager.Instance.ReturnToPoolWithDelay(shown, PrefabDestructTime);
            return;
        }
        Transform.Position = pos;
        emmiters.EmitOnce();
    }
}
