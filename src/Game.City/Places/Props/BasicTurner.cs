/// <summary>Turns about its own x axis by the same angle in each step.</summary>
public sealed class BasicTurner : Component
{
    public float speed;                     // degrees a step

    protected override void Step() => Transform.Rotation *= Rotations.About(Vector3.UnitX, speed);
}
