namespace Game.GlobalComponent.Qwest;

/// <summary>
/// A ball that the hero walks into. He senses farther than he reaches, so it counts from where he has a foot in its ring, or has stopped just before it,
/// and once until he has left it. Whoever leaps over a roof or still climbs up to it isn't there yet.
/// </summary>
public abstract class HeroTrigger : Component, IInitable
{
    const float Body = 0.9f;                // metres from his middle: as far as his arms reach
    const float Foot = 0.4f;                // metres from his middle
    const float Before = 1.3f;              // metres from the ring, seen from behind him his feet are on it
    const float Slow = 0.3f, Rest = 0.5f;   // metres per second; seconds

    SphereCollider ball = null!;
    bool isInside, isShut;
    float stood;                            // seconds

    /// <summary>He hasn't come yet, or has left since.</summary>
    public bool Waits => !isInside && !isShut;

    protected override void Created() => ball = Object.Get<SphereCollider>();

    public virtual void Init() => isInside = isShut = false;
    public virtual void DeInit() { }

    protected bool IsHeHere => isInside && !isShut;

    /// <summary>In metres from its middle: as wide as its ring has to look.</summary>
    public float Reach => ball.Radius * Transform.Scale.X + Body;

    /// <summary>He may stand in it or beside it already. That doesn't count, nor do some steps on the spot: he has to go away.</summary>
    public void MustBeLeftFirst()
        => isShut = Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), Transform.Position) < Reach + Before;

    protected abstract void Entered(CharacterSensor senses);

    protected override void TriggerEntered(Collider other) => Feel(other);
    protected override void TriggerStayed(Collider other) => Feel(other);

    /// <summary>Whoever is carried off doesn't pass its edge.</summary>
    protected override void TriggerLeft(Collider other)
    {
        if (other.Object.Find<CharacterSensor>() != null) isInside = isShut = false;
    }

    void Feel(Collider other)
    {
        if (isShut || other.Object.Find<CharacterSensor>() is not { } senses) return;
        var way = senses.Transform.Position - Transform.ToWorld(ball.Centre);
        stood = PlayerManager.Instance is { Player.MainRigidbody: var body } && body.Velocity.Length() < Slow ? stood + Clock.StepLength : 0;
        bool isHere = way.Level.Length() <= Reach + (isInside || stood > Rest ? Before : Foot) && MathF.Abs(way.Y) <= Reach;          // not from a roof above
        if (isHere == isInside || isHere && !HeHasArrived) return;
        isInside = isHere;
        if (isHere) Entered(senses);
    }

    static bool HeHasArrived
        => PlayerManager.Instance is not { } heroes || heroes.AnimationController is { AnimOnGround: true, IsWallClimbing: false } || heroes.Player.IsSwiming;
}
