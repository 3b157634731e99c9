namespace Game.Weapons;

/// <summary>Leaves its launcher, and then flies straight at a place or after somebody.</summary>
public sealed class HomingProjectile : Projectile
{
    const float SafeDistance = 1.2f, Near = 0.1f;       // metres; it can't go off in the launcher's face
    const float Clears = 8;                             // metres up to which it flies through a palm, also through one that the machine has felled
    const int Heavy = 1000;                             // kilograms

    public Vector3 FirstPoint;                          // right, up, ahead of the launcher
    public float Speed = 10;                            // metres per second

    SphereCollider? sphereCollider;
    HitEntity? currentTarget;
    Vector3 launchedFrom, startPosition, currentTargetPos, endPosition;
    float homingStep;
    bool isSimple, homingToFirstPos, passesWall, aimsAtThing;
    readonly Collider[] there = new Collider[4];

    protected override void Created()
    {
        base.Created();
        sphereCollider = Object.Find<SphereCollider>();
        Arm(false);
    }

    /// <summary>A plain launch: it flies as it was thrown.</summary>
    public override void Init(HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        base.Init(projectileOwner, AsAuthored, projectileDamage, damageType, damageReduction);
        Begin(isSimple: true);
    }

    public void Init(Vector3 position, HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        base.Init(projectileOwner, explosionMaxDamage, projectileDamage, damageType, damageReduction);
        endPosition = position;
        aimsAtThing = IsAnythingAt(position);
        Begin(isSimple: false);
    }

    public void Init(HitEntity target, HitEntity? projectileOwner, float explosionMaxDamage, float projectileDamage, DamageType damageType,
        float damageReduction)
    {
        base.Init(projectileOwner, explosionMaxDamage, projectileDamage, damageType, damageReduction);
        currentTarget = target.Whole ?? target;
        endPosition = currentTarget.Transform.Position;
        Begin(isSimple: false);
    }

    bool IsAnythingAt(Vector3 place)
    {
        const float around = 0.3f;                      // metres
        int count = World.Physics.Queries.Overlap(place, around, there, Layers.Solids);
        Array.Clear(there, 0, count);
        return count > 0;
    }

    void Begin(bool isSimple)
    {
        (this.isSimple, homingToFirstPos, homingStep) = (isSimple, !isSimple, 0);
        launchedFrom = startPosition = Transform.Position;
        currentTargetPos = Transform.ToWorld(FirstPoint);
        passesWall = !isSimple && FindWayPast();
    }

    /// <summary>
    /// The corner of a house may stand between the launcher and what the player has under his crosshair. Along his line of sight the way is free, if only by
    /// a hand's breadth.
    /// </summary>
    bool FindWayPast()
    {
        const float ahead = 1, there = 1, broad = 0.4f;         // metres
        const float steep = 0.5f;               // of a wall's way up; the street below his target isn't one
        if (CameraManager.Instance.CorvaneCamera?.Transform.Position is not { } eye) return false;
        var way = endPosition - currentTargetPos;
        if (!World.Physics.Queries.Sweep(currentTargetPos, broad, way.Normalized, MathF.Max(0, way.Length() - there - broad), out var wall, Layers.Ground, body, withTriggers: false)
            || wall.Normal.Y > steep) return false;
        var sight = (endPosition - eye).Normalized;
        var beside = eye + sight * (Vector3.Dot(currentTargetPos - eye, sight) + ahead);
        if (World.Physics.Queries.Line(beside, endPosition - sight * there, out _, Layers.Ground, body, withTriggers: false)) return false;
        currentTargetPos = beside;
        return true;
    }

    /// <summary>Past the corner, or there already.</summary>
    bool IsPast => !passesWall || Vector3.Distance(Transform.Position, launchedFrom) > Clears || Vector3.Distance(Transform.Position, endPosition) < SafeDistance * 2;

    protected override void Step()
    {
        base.Step();
        if (!Object.IsActive) return;
        if (isSimple)
        {
            if (Vector3.Distance(Transform.Position, startPosition) >= SafeDistance) Arm(true);
            return;
        }
        if (homingToFirstPos)
        {
            FlyTo(currentTargetPos, currentTargetPos);
            if (Vector3.Distance(Transform.Position, currentTargetPos) > Near) return;
            (homingToFirstPos, startPosition, homingStep) = (false, Transform.Position, 0);
        }
        else if ((currentTarget != null || aimsAtThing) && Vector3.Distance(Transform.Position, endPosition) < Near)
        {
            onHit();            // whatever was there has gone, or gave way to it, and it would hang there and burn
            return;
        }
        if (IsPast) Arm(true);
        // Whoever has gone meanwhile leaves the place where he was.
        bool isThere = currentTarget is { IsAlive: true, Object.IsActive: true };
        if (isThere) endPosition = currentTarget!.Transform.Position + currentTarget.NPCShootVectorOffset;
        FlyTo(endPosition, isThere ? currentTarget!.Transform.Position : endPosition);
    }

    void FlyTo(Vector3 goal, Vector3 seen)
    {
        homingStep += Clock.StepLength * Speed;
        float share = Math.Min(1, Safe.Divide(homingStep, Vector3.Distance(startPosition, goal)));
        var place = Vector3.Lerp(startPosition, goal, share);
        Transform.Place(place, Rotations.Looking(seen - place) ?? Transform.Rotation);
    }

    void Arm(bool on) => sphereCollider?.IsOn = on;

    protected override void ContactBegan(Contact contact)
    {
        if (Vector3.Distance(Transform.Position, launchedFrom) < Clears && IsSlight(contact.Other)) return;
        contact.Other.Object.Find<HitEntity>()?.OnHit(DamageType.Explosion, currentOwner, ProjectileDamage, contact.Point, contact.Normal, 0);
        onHit();
    }

    /// <summary>A trunk, a lamp, whatever lies about; no container.</summary>
    static bool IsSlight(Collider hit) => PseudoDynamicObject.FallenAt(hit) != null || PseudoDynamicObject.StandingAt(hit) is { BodyMass: < Heavy };

    protected override void onHit()
    {
        var blast = PoolManager.Instance.GetFromPool<Explosion>(ExplosionPrefab, Transform.Position, Quaternion.Identity);
        blast.Init(currentOwner, ExplosionDamage, ExplosionRange, Spared);
        DeInit();
    }

    public override void DeInit()
    {
        Arm(false);
        (currentTarget, isSimple, homingToFirstPos, aimsAtThing) = (null, false, false, false);
        base.DeInit();
    }
}
