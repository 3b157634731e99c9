namespace Game.GlobalComponent;

/// <summary>
/// A lamp, a bench, a hydrant: stands fast and costs nothing until it is hit hard enough, then it is loose. It stands again when its
/// cell comes back.
/// </summary>
public sealed class PseudoDynamicObject : Component
{
    const float Near = 60;                  // metres
    const float Rolls = 1;                  // share of its turning that it loses in a second: nothing rolls down the whole street

    public PdoConfiguration m_Config = new();
    public bool HasRoof;                    // an awning, a parasol, leaves: whoever got on top would stand in them

    public bool IsFrame;                    // of a bicycle: he would stand in the air above it

    /// <summary>It has come loose, or stands again.</summary>
    public Action<bool>? Changed;

    public Vector3 InitialPosition { get; private set; }
    Quaternion initialRotation;
    int initialLayer;

    /// <summary>Only while it is loose.</summary>
    public Body? OwnBody { get; private set; }

    protected override void Created() => (InitialPosition, initialRotation, initialLayer) = (Transform.Position, Transform.Rotation, Object.Layer);

    protected override void Enabled()
    {
        if (OwnBody != null) m_Config.Add(this);
    }

    /// <summary>His cell may go off and on again, but nobody shall see a felled palm stand up.</summary>
    bool IsNearHero => PlayerInteractionsManager.Instance is { } riding && Vector3.Distance(riding.GetPlayerPosition(), Transform.Position) < Near;

    protected override void Disabled()
    {
        m_Config.Remove(this);
        if (Object.IsActive || OwnBody == null || IsNearHero) return;
        Object.Find<Ram>()?.Remove();
        OwnBody.Remove();
        OwnBody = null;
        Object.Layer = initialLayer;
        Transform.Place(InitialPosition, initialRotation);
        Changed?.Invoke(false);
    }

    /// <summary>The family of what still stands there: a prop of its own, or one of many that share an object.</summary>
    public static PdoConfiguration? StandingAt(Collider hit)
        => hit.Object.Find<PseudoDynamicObject>() is { } prop ? prop.OwnBody == null ? prop.m_Config : null : hit.Object.Find<Cargo>()?.FamilyOf(hit);

    /// <summary>A felled tree has a trunk and, below that, a crown.</summary>
    public static PseudoDynamicObject? FallenAt(Collider hit) => hit.Body?.Object.Find<PseudoDynamicObject>();

    public static PseudoDynamicObject? Loosen(Collider hit)
    {
        if (hit.Object.Find<PseudoDynamicObject>() is not { } prop) return hit.Object.Find<Cargo>()?.Loosen(hit);
        prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        return prop;
    }

    /// <summary>
    /// Its object stands on the ground. With its weight down there a lamp would never fall over, but its foot is heavier than its arm: across the edge of
    /// a bank it would lie with its foot in the air.
    /// </summary>
    Vector3 Middle
    {
        get
        {
            const float slim = 0.2f, low = 0.6f;            // of its height; of the way to its middle
            if (Object.Find<BoxCollider>() is not { } box) return Vector3.Zero;
            bool isPost = !m_Config.IsRooted && MathF.Max(box.Size.X, box.Size.Z) < box.Size.Y * slim;
            return isPost ? box.Centre with { Y = box.Centre.Y * low } : box.Centre;
        }
    }

    /// <summary>No vehicle feels it any more, until it stands again.</summary>
    public void GiveWay()
    {
        Object.Layer = Layers.SmallDynamic;
        foreach (var part in Object.Children) part.Layer = Layers.SmallDynamic;
    }

    /// <param name="force">An impulse.</param>
    /// <param name="direction">A turning impulse.</param>
    public void ReplaceOnDynamic(Vector3 force, Vector3 direction)
    {
        if (OwnBody == null)
        {
            if (m_Config.FliesOff) GiveWay();
            OwnBody = Object.Add(new Body { Mass = m_Config.BodyMass, CentreOfMass = Middle, SpinDrag = Rolls });
            Object.Add(new Ram());          // it may take the next one along
            if (IsActive) m_Config.Add(this);
            Changed?.Invoke(true);
        }
        OwnBody.Add(Push.Impulse, force);
        OwnBody.AddTurn(Push.Impulse, direction);
    }
}
