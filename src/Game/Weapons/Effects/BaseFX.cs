/// <summary>What is seen of something that lasts. Whoever starts it ends it.</summary>
public abstract class BaseFX : Component
{
    public abstract void StartEffect();
    public abstract void StopEffect();
}
