namespace Game.GlobalComponent.Qwest;

/// <summary>
/// A ball that the hero walks into. He senses farther than he reaches, so it counts from where he touches it, and once until he has left it.
/// </summary>
public abstract class HeroTrigger : Component, IInitable
{
    const float Body = 0.5f;                // metres from his middle

    SphereCollider ball = null!;
    bool isInside;

    protected override void Created() => ball = Object.Get<SphereCollider>();

    public virtual void Init() => isInside = false;
    public virtual void DeInit() { }

    /// <summary>He may stand in it already. That doesn't count.</summary>
    public void MustBeLeftFirst() => isInside = true;

    protected abstract void Entered(CharacterSensor senses);

    protected override void TriggerEntered(Collider other) => Feel(other);
    protected override void TriggerStayed(Collider other) => Feel(other);

    void Feel(Collider other)
    {
        if (other.Object.Find<CharacterSensor>() is not { } senses) return;
        float reach = ball.Radius * Transform.Scale.X + Body;
        bool touches = Vector3.Distance(senses.Transform.Position, Transform.ToWorld(ball.Centre)) <= reach;
        if (touches == isInside) return;
        isInside = touches;
        if (touches) Entered(senses);
    }
}
