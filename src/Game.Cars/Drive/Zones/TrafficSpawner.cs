namespace Game.Cars;

/// <summary>Brings other cars into the streets around the player's. Content says who they are.</summary>
public sealed class TrafficSpawner : Component
{
    /// <summary>They hang below it, so they can be taken out all at once. Not below the player's car, or they would move with it.</summary>
    public SceneObject? Cars;

    public Func<SceneObject>? Bring;

    protected override void Started()
    {
        if (Bring != null) Cars = World.Add(Bring());
    }

    protected override void Destroyed() => Cars?.Destroy();
}
