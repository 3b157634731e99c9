/// <summary>One for the whole scene: it moves to each hit and throws its particles there, so a hit makes nothing new.</summary>
public abstract class BaseHitEffect : Component
{
    public Particles[] m_Particles = [];
    public int countEmit = 1;

    /// <summary>Water, poison and falls hurt at no point, which callers write as zero: nothing is seen then.</summary>
    public virtual void Emit(Vector3 pos)
    {
        if (pos == Vector3.Zero) return;
        Transform.Position = pos;
        foreach (var particles in m_Particles) particles.Emit(countEmit);
    }
}
