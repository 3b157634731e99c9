namespace Game.Character;

/// <summary>The camera looks through this collider, whose model fades while it is in the way.</summary>
public sealed class TransparentCollision : Component
{
    public float? Opacity;                  // what is left of it, if not as much as of others
}
