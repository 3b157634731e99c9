namespace Game.Shop;

/// <summary>
/// Turns what is on show: a little to and fro by itself, so that nobody shows his back unasked, and all the way as the player drags it.
/// </summary>
public sealed class PreviewRotator : Component
{
    public Transform[] RotatableTransforms = [];
    public float normalRotationSpeed = 8;                   // degrees per second, at its fastest
    public float Sway = 25;                                 // degrees to each side
    public float SlowDown = 0.5f;                           // seconds for two thirds of it

    Quaternion[] defaultRotations = [];
    float dragged, rotationSpeed;                           // degrees, and per second
    double swaying;                                         // seconds
    bool isHeld;

    protected override void Created() => defaultRotations = [.. RotatableTransforms.Select(static turning => turning.LocalRotation)];

    /// <summary>Degrees since the last picture.</summary>
    public void Drag(float degrees)
    {
        dragged += degrees;
        rotationSpeed = Safe.Divide(degrees, Clock.RealFrameTime);
        isHeld = true;
    }

    protected override void Frame()
    {
        if (!isHeld)
        {
            swaying += Clock.RealFrameTime;
            rotationSpeed *= MathF.Exp(-Clock.RealFrameTime / SlowDown);
            dragged += rotationSpeed * Clock.RealFrameTime;
        }
        isHeld = false;
        Turn();
    }

    /// <summary>Their fronts again.</summary>
    public void ResetRotators()
    {
        (dragged, rotationSpeed, swaying) = (0, 0, 0);
        Turn();
    }

    void Turn()
    {
        var turn = Rotations.About(Vector3.UnitY, dragged + Sway * (float)Math.Sin(swaying * normalRotationSpeed / Sway));
        for (int i = 0; i < defaultRotations.Length; i++) RotatableTransforms[i].LocalRotation = defaultRotations[i] * turn;
    }
}
