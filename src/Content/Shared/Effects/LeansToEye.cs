namespace RooftopRedline.Content;

/// <summary>
/// Leans an arrow over the world towards the camera, so that it reads like one on paper: up is ahead, down is behind. Its holder's direction
/// stays what it is.
/// </summary>
[Order(CameraManager.Last + 2)]         // when the arrow has turned, and the camera has its place
sealed class LeansToEye : Component
{
    public float Lean = 42;                 // degrees

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var level = Rotations.Looking(Object.Parent!.Transform.Forward.Level) ?? Quaternion.Identity;
        Transform.Rotation = Quaternion.Normalize(Rotations.About(eye.Transform.Right.Level, -Lean) * level);
    }
}
