namespace RooftopRedline.Content;

/// <summary>Somebody lights it at dusk.</summary>
public sealed class Bonfire : Component
{
    public SceneObject Fire = null!;

    const float Dusk = 0.2f, Period = 3;            // of the night; seconds

    protected override void Started() => Every(Period, () => Fire.IsOn = World.Graphics.Sky.Night > Dusk, first: 0);
}
