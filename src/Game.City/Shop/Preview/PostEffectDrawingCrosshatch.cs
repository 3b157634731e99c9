namespace Game.PostEffect;

/// <summary>What the camera beside it sees is drawn with a pen, as long as this is on.</summary>
public sealed class PostEffectDrawingCrosshatch : Component
{
    public float Width = 2;                                 // of a stroke, in thousandths of the picture's height

    static readonly PerWorld<float> changeWidth = new(static () => 2);

    /// <summary>For all of them at once.</summary>
    public static float ChangeWidth { get => changeWidth.Value; set => changeWidth.Value = value; }

    protected override void Started() => ChangeWidth = Width;

    protected override void Frame() => Object.Get<Camera>().Hatching = Width = ChangeWidth;

    protected override void Disabled() => Object.Get<Camera>().Hatching = 0;
}
