namespace Game.Cars;

// What makes it a rival: it measures itself against one other driver, as people do.
public sealed partial class AiControl
{
    /// <summary>Whom it races. Without one it just drives.</summary>
    public CarEngine? Opponent;
    public float Reserve;                   // share of its speed that it keeps for when it is behind
    public float Patience = 0.13f;          // share that it gives away, at most, once it is far ahead
    public float Guards;                    // share of his way aside by which it covers whoever wants to pass

    const float ChasesMost = 50, WaitsFrom = 10, WaitsMost = 200;         // metres behind and ahead
    const float OutOfSight = 330;           // metres ahead, where it gives away as much again: nobody shall race alone
    const float Resents = 0.3f, Forgives = 7;           // seconds beside the track after which it doesn't wait at all, and back on it until it does
    const float Attacks = 45, Defends = 25;             // metres ahead and behind at which nitro is worth it
    const float Boost = 1.5f, LeastTank = 25, Straight = 0.15f;          // of the tank before it begins again; of the wheel
    const float GuardsFrom = 5, GuardsUpTo = 22, GuardsAside = 3.5f;      // metres
    const float GuardPace = 2.5f;           // metres aside per second: one sees it coming

    const float Careful = 0.85f;            // share of the way to the edge that it dares

    TrackManager? opponent;
    RoadCar? opponentsCar;
    float guard, waits = 1;                 // metres; share of its patience that is left

    /// <summary>Metres by which it is ahead.</summary>
    float Lead => track._progressDistance - opponent!._progressDistance;

    /// <summary>Share of what it could do.</summary>
    float Effort()
    {
        if (Opponent == null) return 1;
        opponent ??= Opponent.Object.Get<TrackManager>();
        opponentsCar ??= Opponent.Object.Get<RoadCar>();
        Judge(opponentsCar);
        float lead = Lead, patience = Patience * waits;
        return 1 - Reserve * (1 - Blend.ShareOf(-lead, 0, ChasesMost)) - patience * (Blend.ShareOf(lead, WaitsFrom, WaitsMost) + Blend.ShareOf(lead, WaitsMost, OutOfSight));
    }

    /// <summary>Nobody waits for somebody who cuts bends, or what he loses beside the track he would be given back.</summary>
    void Judge(RoadCar his)
    {
        bool isBeside = his.OnGround && his.Softness > 0;
        waits = Blend.Towards(waits, isBeside ? 0 : 1, Clock.StepLength / (isBeside ? Resents : Forgives));
    }

    /// <summary>To catch him, or to answer his.</summary>
    void BurnNitro(float pedal, float steer)
    {
        if (opponent == null) return;
        float lead = Lead;
        bool burns = pedals.BurnsNitro, isWorth = lead < 0 ? -lead < Attacks : lead < Defends && Opponent!.BurnsNitro;
        bool can = pedal > 0.6f && MathF.Abs(steer) < Straight && _carEngine._start;
        pedals.gasInput = MathF.Max(0, pedal);
        pedals.boostInput = can && isWorth && (burns || pedals.NoS > LeastTank) ? Boost : 1;
    }

    /// <summary>Metres aside from the middle: where it is fastest, or before whoever comes from behind.</summary>
    float Line()
    {
        float line = track._waypointManager.LineAt(track.TargetDistance) * Careful;
        if (opponent == null) return line;
        var seen = Transform.ToLocal(Opponent!.Transform.Position);
        bool guards = -seen.Z is > GuardsFrom and < GuardsUpTo && MathF.Abs(seen.X) < RoadSide;
        guard = Blend.Towards(guard, guards ? Math.Clamp(seen.X, -GuardsAside, GuardsAside) * Guards : 0, GuardPace * Clock.StepLength);
        return Math.Clamp(line + guard, -RoadSide, RoadSide);
    }
}
