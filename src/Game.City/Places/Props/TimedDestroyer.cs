/// <summary>Its object goes after some seconds.</summary>
public sealed class TimedDestroyer : Component
{
    public float time;

    protected override void Created() => After(time, () => Object.Destroy());
}
