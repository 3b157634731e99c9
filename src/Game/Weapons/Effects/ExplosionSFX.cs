/*
 * Plays a blast's sound and particles at a point, for callers who reach the one registered
 * instance of their world. Emit either borrows an effect from the pool for a given template or
 * moves this object there and fires the emitters that Created gathered below it.
 */
namespace Game.Character.Extras;

/// <summary>Lets blasts be seen and heard.</summary>
public sealed class ExplosionSFX : Component
{
    public float PrefabDestructTime = 3;        // seconds

    static readonly PerWorld<ExplosionSFX?> instance = new();

    Particles[] emmiters = [];

    public static ExplosionSFX? Instance => instance.Living;

    protected override void Created()
    {
        instance.Value = this;
        var found = new List<Particles>();
        Object.FindAllBelow(found);
        emmiters = [.. found];
    }

    /// <summary>With the effect of a template, or with its own.</summary>
    public void Emit(Vector3 pos, Template? template, Sound? customSound = null, float customVolume = 1)
    {
        if (customSound != null) PointSoundManager.Instance?.PlaySoundAtPoint(pos, customSound, customVolume);
        else PointSoundManager.Instance?.PlaySoundAtPoint(pos, TypeOfSound.Explosion);
        if (template != null)
        {
            var shown = PoolManager.Instance.GetFromPool(template, pos, Quaternion.Identity);
            // The borrowed effect goes back by itself after PrefabDestructTime, so callers have
            // nothing to clean up.
            PoolManager.Instance.ReturnToPoolWithDelay(shown, PrefabDestructTime);
            // A template replaces the built-in particles, but the sound above is played either
            // way.
            return;
        }
        Transform.Position = pos;
        foreach (var emitter in emmiters) emitter.Emit(emitter.Burst);
    }
}
