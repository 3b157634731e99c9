namespace Game.Mission.Boss;

/// <summary>Flies to where the hero stood when it left, or to where he was running, on a way that may be bent. It doesn't follow him.</summary>
public sealed class RocketShot : ShotWeapon
{
    const float Near = 0.5f;                    // metres from its goal at which it is there

    public float m_Damage = 300;
    public float m_FlySpeed = 15;               // metres per second
    public float LeastTime;                     // seconds that it takes even from very near, so that one can get away
    public float Leads;                         // share of the way that he will have run meanwhile: whoever only goes on runs into it
    public float m_ExplosionRadius = 5, m_DetectionRadius = 1;          // metres
    public DamageType dmgType;
    public required SceneObject m_Explotion, m_Model;                   // shown and hidden when it bursts
    public Curve m_Xoffset = new((0, 0)), m_Yoffset = new((0, 0)), m_Zoffset = new((0, 0));       // metres beside its way, from 0 to 1

    public bool active;
    public Vector3 startPosition, endPosition, currentPosition;
    public float distance;

    const int Pieces = 8;                       // of a bent way that is looked along

    BossManager? manager;
    bool fliesStraight;                         // under a roof, for somebody who hides there

    float Speed => LeastTime > 0 && distance > 0 ? MathF.Min(m_FlySpeed, distance / LeastTime) : m_FlySpeed;

    public override void Init(float damageMul, BossManager manager)
    {
        this.manager = manager;
        m_Damage *= damageMul;
        startPosition = currentPosition = Transform.Position;
        endPosition = HeroPosition;
        distance = Vector3.Distance(startPosition, endPosition);
        endPosition += PlayerManager.Instance.Player.MainRigidbody.Velocity.Level * (Leads * distance / Speed);
        Transform.LookAt(endPosition);
        distance = Vector3.Distance(startPosition, endPosition);
        fliesStraight = StoppedBy != 0 && !IsFree(bent: true) && IsFree(bent: false);
        active = true;
    }

    bool IsFree(bool bent)
    {
        var last = startPosition;
        for (int i = 1; i <= Pieces; i++)
        {
            float way = (float)i / Pieces;
            var next = Vector3.Lerp(startPosition, endPosition + Vector3.UnitY * Near, way) + (bent ? Bend(way) : Vector3.Zero);
            if (World.Physics.Queries.Line(last, next, out _, StoppedBy, withTriggers: false)) return false;
            last = next;
        }
        return true;
    }

    Vector3 Bend(float way) => new(m_Xoffset[way], m_Yoffset[way], m_Zoffset[way]);

    protected override void Step()
    {
        if (!active) return;
        currentPosition = Blend.Towards(currentPosition, endPosition, Speed * Clock.StepLength);
        float left = Vector3.Distance(endPosition, currentPosition), way = 1 - Safe.Divide(left, distance);
        var (before, next) = (Transform.Position, fliesStraight ? currentPosition : currentPosition + Bend(way));
        bool meetsWall = StoppedBy != 0 && World.Physics.Queries.Line(before, next, out _, StoppedBy, withTriggers: false);
        if (!meetsWall) Transform.Place(next, Rotations.Looking(next - before) ?? Transform.Rotation);
        if (meetsWall || left < Near || Vector3.Distance(HeroPosition, Transform.Position) < m_DetectionRadius) Burst();
    }

    void Burst()
    {
        active = m_Model.IsOn = false;
        m_Explotion.IsOn = true;
        Hurt(manager, m_Damage, dmgType, m_ExplosionRadius);
    }
}
