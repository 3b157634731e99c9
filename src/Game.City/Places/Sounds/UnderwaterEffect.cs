namespace Game.GlobalComponent;

/// <summary>Colours the view while the camera is below the water's surface.</summary>
public sealed class UnderwaterEffect : Component
{
    public Colour FogColor = Colour.FromHex(0x1F6F86);
    public float FogStartDistance = 30;     // metres

    public const float Wet = 0.1f;          // metres below the surface, before the view changes

    const float Nowhere = -1000;
    const float Muffles = 0.8f;             // what is above the water is heard, but only its bass
    static readonly PerWorld<UnderwaterEffect?> instance = new();

    Camera? gameCamera;
    Colour? noramalColor;
    float depth = Nowhere;
    bool effectEnabled;

    public static UnderwaterEffect? Instance => instance.Found;

    public bool IsUnder => effectEnabled;

    /// <summary>The height of the surface. Whoever is in the water tells it again and again.</summary>
    public void SetDepth(float d) => depth = d;

    protected override void Created()
    {
        instance.Value = this;
        noramalColor = World.Graphics.Fog.Colour;
    }

    protected override void Started() => gameCamera = CameraManager.Instance?.CorvaneCamera ?? World.Graphics.MainCamera;

    protected override void Frame()
    {
        if (!gameCamera.IsAlive) return;
        bool isUnder = depth >= gameCamera.Transform.Position.Y + Wet;
        if (!isUnder) depth = Nowhere;
        if (isUnder != effectEnabled) Switch(isUnder);
        if (isUnder) Thicken();
    }

    protected override void Disabled()
    {
        if (effectEnabled && gameCamera.IsAlive) Switch(false);
    }

    void Switch(bool isUnder)
    {
        effectEnabled = isUnder;
        gameCamera!.Underwater = isUnder ? 1 : 0;
        World.Audio.Muffled = isUnder ? Muffles : 0;
        gameCamera.Background = isUnder ? CameraBackground.Colour : CameraBackground.Sky;
        gameCamera.Colour = FogColor;
        if (!isUnder) QualityManager.ChangeFog(false);
        World.Graphics.Fog.Colour = isUnder ? FogColor : noramalColor;
    }

    /// <summary>Again and again: a change of the picture's quality would clear the water.</summary>
    void Thicken()
    {
        ref var fog = ref World.Graphics.Fog;
        (fog.Start, fog.End, fog.Thickness) = (FogStartDistance * 0.25f, FogStartDistance, 1);
    }
}
