namespace Game.Enemy;

/// <summary>
/// Where nobody looks he has no need of legs, nor of ground that carries him: he drifts along his pavement, a step at a time. Three of four
/// strollers do, so there can be four times as many.
/// </summary>
public sealed partial class PedestrianHumanoidController
{
    const float LookEvery = 0.1f;           // seconds
    const float Close = 12, FarOff = 150;   // metres within which he always walks, and beyond which nobody makes him out
    const float Pace = 1.3f;                // metres per second
    const float Breadth = 0.3f;             // metres from his middle
    const float HeadHeight = 1.8f, Depth = 4;           // metres above and below him where the ground is looked for
    const float Stair = 0.5f;                           // metres; whatever is higher stands on the ground

    static readonly Vector3 around = new(3);            // metres; who is about to come into the picture walks already

    readonly Collider[] inside = new Collider[1];
    float sinceLook;
    bool drifts;

    protected override void Frame()
    {
        if (IsInited && (sinceLook += Clock.FrameTime) >= LookEvery)
        {
            bool isNoticed = IsNoticed(CurrentControlledNpc!.Transform.Position);
            if (drifts && isNoticed && IsInside())
            {
                PoolManager.Instance.ReturnToPool(CurrentControlledNpc);        // or he would be seen to step out through its side
                return;
            }
            Drift(!isNoticed);
            if (drifts) DriftOn(sinceLook);
            sinceLook = 0;
        }
        if (!drifts) base.Frame();
    }

    bool IsNoticed(Vector3 place)
    {
        if (World.Graphics.MainCamera is not { } eye) return true;
        float distance = Vector3.Distance(place, eye.Transform.Position);
        return distance < Close || distance < FarOff && eye.Sees(new(place - around, place + around));
    }

    /// <summary>Drifting on he minds nothing that was parked or built on his way.</summary>
    bool IsInside() => World.Physics.Queries.Overlap(
        CurrentControlledNpc!.Transform.Position + Vector3.UnitY, Breadth, inside, Layers.Ground | Layers.Mask(Layers.BigDynamic)) > 0;

    void Drift(bool value)
    {
        if (drifts == value) return;
        drifts = value;
        var npc = CurrentControlledNpc!;
        (npc.NPCRigidbody.IsKinematic, npc.NPCAnimator.IsOn, npc.Object.Get<Walker>().IsOn) = (value, !value, !value);
    }

    void DriftOn(float time)
    {
        var npc = CurrentControlledNpc!.Transform;
        if (!ChooseWhetherToMove(npc)) return;
        var way = (movePoint - npc.Position).Level.Normalized;
        var place = npc.Position + way * (Pace * time);
        if (World.Physics.Queries.Ray(place + Vector3.UnitY * HeadHeight, -Vector3.UnitY, HeadHeight + Depth, out var ground, Layers.Ground,
            withTriggers: false) && ground.Point.Y < place.Y + Stair) place = ground.Point;
        npc.Place(place, Rotations.Looking(way) ?? npc.Rotation);
    }
}
