namespace Game.Effects;

/// <summary>Something that happens once at a place and comes out of a pool.</summary>
public class Effect : Component
{
    public virtual void Init() { }
    public virtual void DeInit() { }
}
