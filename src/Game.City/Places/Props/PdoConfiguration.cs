namespace Game.GlobalComponent;

/// <summary>What props of one family weigh and bear.</summary>
public sealed class PdoConfiguration
{
    public int BodyMass = 190;              // kilograms
    public float StayImpulse = 9000;        // newton seconds: a car of a tonne at 32 kilometres per hour
    public float MaxVelocity = 75;          // metres per second
    public bool FliesOff;                   // once it is loose, no vehicle feels it any more: between a car and a wall it would be one
    public bool IsRooted;                   // a rope holds on it and doesn't tear it out

    readonly List<PseudoDynamicObject> loose = [];

    public IReadOnlyList<PseudoDynamicObject> Loose => loose;

    public void Add(PseudoDynamicObject prop)
    {
        if (!loose.Contains(prop)) loose.Add(prop);
    }

    public void Remove(PseudoDynamicObject prop) => loose.Remove(prop);

    /// <summary>Nothing that was knocked over flies out of the city.</summary>
    public void CallOnFixedUpdate()
    {
        foreach (var prop in loose)
            if (prop.OwnBody is { } body && body.Velocity.LengthSquared() > MaxVelocity * MaxVelocity)
                body.Velocity = body.Velocity.Normalized * MaxVelocity;
    }
}
