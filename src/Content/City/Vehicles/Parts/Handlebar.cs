namespace RooftopRedline.Content;

/// <summary>Turns a little with the wheel that it steers, so that hands which rest on it stay there.</summary>
sealed class Handlebar(RoadWheel wheel) : Component
{
    public float Share = 0.6f;

    protected override void Late() => Transform.LocalRotation = Rotations.About(Vector3.UnitY, wheel.SteerAngle * Share);
}
