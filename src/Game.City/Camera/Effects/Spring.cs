namespace Game.Character.CameraEffects;

/// <summary>A weight on a spring.</summary>
public sealed class Spring
{
    float mass, distance, springConstant, damping, velocity;

    public void Setup(float mass, float distance, float springStrength, float damping)
    {
        (this.mass, this.distance, springConstant, this.damping) = (mass, distance, springStrength, damping);
        velocity = 0;
    }

    /// <summary>A push, whatever the weight.</summary>
    public void AddForce(float force) => velocity += force;

    /// <summary>How far it is from its rest after some time. Without a weight it stays there.</summary>
    public float Calculate(float timeStep)
    {
        if (mass <= 0) return 0;
        velocity += (-springConstant * distance - velocity * damping) / mass * timeStep;
        return distance += velocity * timeStep;
    }
}
