namespace RooftopRedline.Content;

/// <summary>Leans a flat sign towards the camera, like a compass that is held out to be read. Its holder's direction stays what it is.</summary>
[Order(CameraManager.Last + 2)]
sealed class TiltToEye : Component
{
    public float Lean = 42;                         // degrees

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var level = Rotations.Looking(Object.Parent!.Transform.Forward.Level) ?? Quaternion.Identity;
        Transform.Rotation = Quaternion.Normalize(Rotations.About(eye.Transform.Right.Level, -Lean) * level);
    }
}
