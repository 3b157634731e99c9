namespace Game.Character.CharacterController;

/// <summary>One way in which the hero moves, with what it alone needs.</summary>
abstract class Movement(AnimationController hero) : HeroPart(hero)
{
    /// <summary>It begins.</summary>
    public virtual void Enter() { }

    /// <summary>Makes his velocity, and knows when something else follows.</summary>
    public virtual void Step() { }

    /// <summary>It ends, however that comes, and leaves nothing behind.</summary>
    public virtual void Exit() { }
}
