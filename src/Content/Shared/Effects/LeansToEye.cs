namespace RooftopRedline.Content;

/// <summary>
/// Leans an arrow over the world towards the camera, so that it reads like one on paper: up is ahead, down is behind. Its holder's direction
/// stays what it is.
/// </summary>
[Order(CameraManager.Last + 2)]         // when the arrow has turned, and the camera has its place
sealed class LeansToEye : Component
{
    public float Lean = 42;                 // degrees
    public bool TurnsWithIt = true;         // or up is always away from the eye

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var level = Rotations.Looking((TurnsWithIt ? Object.Parent! : eye.Object).Transform.Forward.Level) ?? Quaternion.Identity;
        Transform.Rotation = Quaternion.Normalize(Rotations.About(eye.Transform.Right.Level, -Lean) * level);
    }
}
