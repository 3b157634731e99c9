namespace Game.Shop;

/// <summary>Turns what is on show: slowly by itself, and as the player drags it.</summary>
public sealed class PreviewRotator : Component
{
    public Transform[] RotatableTransforms = [];
    public float normalRotationSpeed = 6;                   // degrees per second
    public float SlowDown = 0.5f;                           // seconds for two thirds of it

    Quaternion[] defaultRotations = [];
    float rotationSpeed;
    bool isHeld;

    protected override void Created() => defaultRotations = [.. RotatableTransforms.Select(static turning => turning.LocalRotation)];

    /// <summary>Degrees since the last picture.</summary>
    public void Drag(float degrees)
    {
        Turn(degrees);
        rotationSpeed = Safe.Divide(degrees, Clock.RealFrameTime);
        isHeld = true;
    }

    protected override void Frame()
    {
        if (!isHeld)
        {
            rotationSpeed = float.Lerp(normalRotationSpeed, rotationSpeed, MathF.Exp(-Clock.RealFrameTime / SlowDown));
            Turn(rotationSpeed * Clock.RealFrameTime);
        }
        isHeld = false;
    }

    void Turn(float degrees)
    {
        var turn = Rotations.About(Vector3.UnitY, degrees);
        foreach (var turning in RotatableTransforms) turning.LocalRotation *= turn;
    }

    public void ResetRotators()
    {
        rotationSpeed = normalRotationSpeed;
        for (int i = 0; i < defaultRotations.Length; i++) RotatableTransforms[i].LocalRotation = defaultRotations[i];
    }
}
