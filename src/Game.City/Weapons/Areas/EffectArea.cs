/// <summary>A place where something goes on, for a while or as long as its object is switched on. It knows who is inside.</summary>
public class EffectArea : Component
{
    const float Shortest = 0.001f;              // seconds; below it there is no end
    const int MostInside = 128;
    const float UsualRadius = 1;                // metres, for volumes without a form of their own here

    public bool DebugLog;
    public Collider? TriggerCollider;           // without one, that of its own object
    public float EffectDuration;                // seconds
    public int AffectedLayers;
    public BaseFX? VisualEffects;

    protected readonly List<Collider> affectedColliders = [];
    protected HitEntity? areaInitiator;
    readonly Collider[] found = new Collider[MostInside];
    Collider[]? ignoreColliders;
    double activationTime;

    public bool effectIsActive { get; private set; }

    /// <summary>Whether it lasts. Its component may be on without it.</summary>
    public new bool IsActive => effectIsActive;

    bool HasNoEnd => EffectDuration < Shortest;

    protected override void Created()
    {
        TriggerCollider ??= Object.Get<Collider>();
        TriggerCollider.IsTrigger = true;
        TriggerCollider.IsOn = false;
        VisualEffects?.EffectDuration = EffectDuration;
    }

    protected override void Enabled()
    {
        if (HasNoEnd) Activate();
    }

    protected override void Disabled()
    {
        if (HasNoEnd) Deactivate();
    }

    /// <summary>Names who is to blame for what happens here.</summary>
    public virtual void Activate(HitEntity? initiator)
    {
        areaInitiator = initiator;
        Activate();
    }

    public virtual void Activate()
    {
        if (effectIsActive) return;
        (effectIsActive, activationTime) = (true, Clock.GameTime);
        TriggerCollider!.IsOn = true;
        foreach (var collider in CheckTrigger(TriggerCollider)) Record(collider);
        StartEffect();
        VisualEffects?.StartEffect();
    }

    public virtual void Deactivate()
    {
        if (!effectIsActive) return;
        TriggerCollider!.IsOn = false;
        affectedColliders.Clear();
        effectIsActive = false;
        StopEffect();
        VisualEffects?.StopEffect();
    }

    public void SetIgnorable(Collider[]? colliders) => ignoreColliders = colliders;

    protected virtual void StartEffect()
    {
        if (!DebugLog) return;
        foreach (var collider in affectedColliders) World.Log.Message(collider.Object.Name, Object);
    }

    protected virtual void StopEffect() { }

    protected override void Step()
    {
        if (effectIsActive && EffectDuration != 0 && Clock.GameTime - activationTime >= EffectDuration) Deactivate();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (IsAffected(other)) Record(other);
    }

    protected override void TriggerLeft(Collider other) => affectedColliders.Remove(other);

    bool IsAffected(Collider other) => (AffectedLayers >> other.Layer & 1) != 0;

    void Record(Collider collider)
    {
        if (ignoreColliders?.Contains(collider) != true && !affectedColliders.Contains(collider)) affectedColliders.Add(collider);
    }

    /// <summary>Who is inside right now: exactly those who would also be seen to leave. Areas are scaled evenly.</summary>
    protected virtual Collider[] CheckTrigger(Collider sensorCollider)
    {
        var (queries, place) = (World.Physics.Queries, sensorCollider.Transform);
        var centre = place.ToWorld(sensorCollider.Centre);
        float scale = place.Scale.X;
        int count = sensorCollider switch
        {
            SphereCollider ball => queries.Overlap(centre, ball.Radius * scale, found, AffectedLayers),
            BoxCollider box => queries.Overlap(centre, box.Size * scale, place.Rotation, found, AffectedLayers),
            CapsuleCollider capsule => CheckCapsule(capsule),
            _ => queries.Overlap(Transform.Position, UsualRadius, found, AffectedLayers),
        };
        return found[..count];
    }

    int CheckCapsule(CapsuleCollider capsule)
    {
        var axis = capsule.Axis switch { Axis.X => Vector3.UnitX, Axis.Y => Vector3.UnitY, _ => Vector3.UnitZ };
        var half = axis * (capsule.Height / 2 - capsule.Radius);
        var (from, to) = (capsule.Transform.ToWorld(capsule.Centre + half), capsule.Transform.ToWorld(capsule.Centre - half));
        if (DebugLog) World.Graphics.Debug.Line(from, to, new(1, 0, 0));
        return World.Physics.Queries.Overlap(from, to, capsule.Radius * capsule.Transform.Scale.X, found, AffectedLayers);
    }
}
