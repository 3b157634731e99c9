namespace RooftopRedline.Content;

/// <summary>What somebody leaves behind jumps out of his pockets, bounces once and stays in the air. Nobody can take it before it is down.</summary>
public sealed class Leap : Component, IInitable
{
    const float Height = 1.1f, Bounce = 0.22f, Sway = 0.05f;        // metres
    const float Up = 0.55f, Again = 0.28f;                          // seconds
    const float Growth = 5;                                         // times its size a second

    public required SceneObject Body;
    public required Collider Reach;

    Vector3 rest;
    double began;

    protected override void Created() => rest = Body.Transform.LocalPosition;

    public void Init()
    {
        began = Clock.GameTime;
        Reach.IsOn = false;
        Frame();
    }

    public void DeInit() { }

    protected override void Frame()
    {
        float time = (float)(Clock.GameTime - began);
        float lift = time < Up ? Height * Arc(time / Up)
            : time < Up + Again ? Bounce * Arc((time - Up) / Again)
            : Sway * MathF.Sin(2 * (time - Up - Again));
        Body.Transform.LocalPosition = rest + Vector3.UnitY * lift;
        Body.Transform.LocalScale = new(Math.Min(1, 0.2f + Growth * time));
        if (!Reach.IsOn && time > Up) Reach.IsOn = true;
    }

    static float Arc(float share) => 4 * share * (1 - share);
}
