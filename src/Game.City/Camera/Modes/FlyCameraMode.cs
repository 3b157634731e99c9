namespace Game.Character.Modes2;

/// <summary>Behind the hero on his rope or gliding. He steers by the view, so it never turns aside by itself: `FlyConfig` lets it only sink with him.</summary>
public sealed class FlyCameraMode : ChaseCameraMode
{
    public override Type Type => Type.Fly;

    protected override Vector3 Goal => Numbers.GetFloat("Spring") > 0 ? targetFilter.GetValue() : Target!.Position;

    public override void Init()
    {
        config = Object.Get<FlyConfig>();
        base.Init();
    }

    /// <summary>Every flight begins alike, however the last one ended.</summary>
    public override void OnActivate()
    {
        Numbers.Begin();
        base.OnActivate();
    }

    /// <summary>Steep flights would show nothing but sky, so it goes no further than the player may turn it.</summary>
    protected override float UsualElevation(Vector3 velocity) => float.Clamp(
        MathF.Atan2(velocity.Y, velocity.Level.Length()), Elevation(Numbers.GetFloat("RotationYMax")), Elevation(Numbers.GetFloat("RotationYMin")));
}
