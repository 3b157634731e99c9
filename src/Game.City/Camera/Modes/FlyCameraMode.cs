namespace Game.Character.Modes2;

/// <summary>Behind the hero on his rope or gliding: looks where he flies.</summary>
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

    /// <summary>Whoever steers aside means the side of this picture: turned along at once, he would fly in a circle.</summary>
    protected override Vector3 Ahead(Vector3 velocity, Vector3 forward)
    {
        const float stays = 0.85f;          // share of the way to there that it doesn't look
        float aside = MathF.Abs(InputManager.GetInput(InputType.Move, Vector2.Zero).X);
        var look = CorvaneCamera.Transform.Forward.Level.Normalized * velocity.Level.Length();
        return Vector3.Lerp(velocity.Level, look, aside * stays) with { Y = velocity.Y };
    }

    /// <summary>Steep flights would show nothing but sky, so it goes no further than the player may turn it.</summary>
    protected override float UsualElevation(Vector3 velocity) => float.Clamp(
        MathF.Atan2(velocity.Y, velocity.Level.Length()), Elevation(Numbers.GetFloat("RotationYMax")), Elevation(Numbers.GetFloat("RotationYMin")));
}
