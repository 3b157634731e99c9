namespace RooftopRedline.Content;

/// <summary>Bursts out to its size and shrinks away, whenever it is switched on.</summary>
public sealed class Swell : Component
{
    public float Size = 3;                              // times its own
    public float Coming = 0.14f, Going = 0.3f;          // seconds

    protected override void Enabled()
    {
        Transform.LocalScale = new(0.3f);
        StartRoutine(Run());
    }

    IEnumerator<Wait> Run()
    {
        Transform.ScaleTo(new(Size), Coming);
        yield return Wait.Seconds(Coming);
        Transform.ScaleTo(Vector3.Zero, Going);
    }
}
