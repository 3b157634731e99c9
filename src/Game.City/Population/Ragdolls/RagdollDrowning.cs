/*
 * Draws the hips to the height of the water in each step, once Init has named both, until the
 * component is disabled.
 */
namespace Game.Enemy;

/// <summary>Lets the hips of somebody who has drowned float at the surface.</summary>
public sealed class RagdollDrowning : Component
{
    const float FloatingForce = 1100, ClampVelocity = 0.5f;

    Body? hips;
    float waterHight;

    public void Init(Transform hips, float hight)
    {
        (this.hips, waterHight) = (hips.Object.Get<Body>(), hight);
        this.hips.Velocity = Vector3.Zero;
    }

    protected override void Disabled() => hips = null;

    protected override void Step()
    {
        if (hips == null) return;
        var place = hips.Transform.Position;
        // Works like a spring: half a metre too deep gives 550 upwards, and above the surface it
        // pulls down.
        hips.Add(Push.Force, new(0, FloatingForce * (waterHight - place.Y), 0));
        var (speed, most) = (hips.Velocity, ClampVelocity);
        // Drifting is slowed, while rising and sinking stay free.
        hips.Velocity = new(Math.Clamp(speed.X, -most, most), speed.Y, Math.Clamp(speed.Z, -most, most));
        hips.Spin = hips.Spin with { Y = 0 };
        hips.Transform.Position = Vector3.Lerp(place, place with { Y = waterHight }, Clock.StepLength);
    }
}
