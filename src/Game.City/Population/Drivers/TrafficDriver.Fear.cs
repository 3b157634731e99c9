namespace Game.Traffic;

/// <summary>
/// Shots, or a machine that treads through his street: he drives off like somebody whom the hero presses. From what stands in his way he backs off, and
/// whoever can't do either gets out and runs.
/// </summary>
public sealed partial class TrafficDriver
{
    const float Shock = 6;                  // seconds that he feels it
    const float KeepsOff = 25, Narrow = 3.5f;               // metres before him, and beside his way
    const float RunsFrom = 3;               // seconds after which he leaves his car
    const float Reverse = 3.5f;             // metres per second

    HitEntity? danger;
    double frightenedAt, frightenedUntil;

    bool IsFrightened => Clock.SceneTime < frightenedUntil && danger.IsAlive;
    bool IsCutOff => IsFrightened && DangerAhead < KeepsOff;

    /// <summary>Metres to it on his way.</summary>
    float DangerAhead => body.Transform.ToLocal(danger!.Transform.Position) is { Z: > 0 } place && MathF.Abs(place.X) < Narrow ? place.Z : float.PositiveInfinity;

    public void Frighten(HitEntity danger)
    {
        if (!IsFrightened) frightenedAt = Clock.SceneTime;
        (this.danger, frightenedUntil) = (danger, Clock.SceneTime + Shock);
        if (float.IsInfinity(DangerAhead)) pressedUntil = frightenedUntil;
    }

    void GetAway()
    {
        if (!IsFrightened || IsHailed) return;
        const float untilNextLook = 0.6f;   // seconds
        if (IsCutOff && !HasSomebodyBehind()) backing = untilNextLook;
        else if (standing > RunsFrom && Clock.SceneTime > frightenedAt + RunsFrom) car!.GetVehicleStatus().CallDriverOut(danger!, isAfraid: true);
    }
}
