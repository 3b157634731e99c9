namespace RooftopRedline.Content;

/// <summary>Turns the eye, while the game stands still, until the hero stands in what a sheet at the right leaves of the picture.</summary>
/// <param name="sheet">Its width in units.</param>
sealed class HeroBesideSheet(float sheet) : Component
{
    const float Elbow = 0.08f;                      // share of the picture beside his middle

    Quaternion? before;

    static Transform Eye => CameraManager.Instance.CorvaneCamera!.Transform;

    protected override void Enabled()
    {
        if (World.Graphics.MainCamera is not { } camera || PlayerManager.Instance is not { Player: var hero }) return;
        var screen = World.Screen.Size;
        var seen = camera.ToPicture(hero.Transform.Position + Vector3.UnitY);
        float free = 1 - sheet / screen.X, half = MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians) * screen.X / screen.Y;
        if (seen.Z < 0 || seen.X + Elbow < free) return;
        before = Eye.Rotation;
        float turn = MathF.Atan((2 * seen.X - 1) * half) - MathF.Atan((free - 1) * half);
        Eye.Rotation = Rotations.About(Vector3.UnitY, turn * Angles.ToDegrees) * Eye.Rotation;
    }

    protected override void Disabled()
    {
        if (before is { } look && CameraManager.Instance.CorvaneCamera.IsAlive) Eye.Rotation = look;
        before = null;
    }
}
