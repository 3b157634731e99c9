namespace Game.Character.CharacterController;

/// <summary>One way in which the hero moves, with what it alone needs. `AnimationController.Begin` enters it and ends it.</summary>
abstract class Movement(AnimationController hero) : HeroPart(hero)
{
    protected bool IsNow => Hero.Now == this;

    /// <summary>It begins.</summary>
    public virtual void Enter() { }

    /// <summary>Makes the velocity of this step.</summary>
    public virtual void Step() { }

    /// <summary>What the clip does to his body: it turns him, and carries him over the ground.</summary>
    /// <param name="way">In this step, in the world.</param>
    public virtual void FollowClip(Vector3 way, Quaternion rotation) => Hero.Walk(way, rotation);

    /// <summary>It ends, however that comes, and leaves nothing behind.</summary>
    public virtual void Exit() { }
}
