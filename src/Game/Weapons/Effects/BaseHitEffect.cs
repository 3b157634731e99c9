/// <summary>One for the whole scene: it moves to each hit and throws its particles there, so a hit makes nothing new.</summary>
public abstract class BaseHitEffect : Component
{
    public Particles[] m_Particles = [];
    public int countEmit = 1;

    public virtual void Emit(Vector3 pos)
    {
        Transform.Position = pos;
        foreach (var particles in m_Particles) particles.Emit(countEmit);
    }
}
