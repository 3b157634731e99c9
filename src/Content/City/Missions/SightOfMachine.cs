namespace RooftopRedline.Content;

/// <summary>
/// What stands between the eye and the machine is seen through, also while that falls. Painted boards fade as a whole: the hero's shots go through them.
/// </summary>
sealed class SightOfMachine : Component
{
    const float Height = 1;                 // metres; what stands before its feet hides its arms

    readonly Hit[] hits = new Hit[8];

    protected override void Disabled() => World.Graphics.MainCamera?.Opponent = null;

    protected override void Step()
    {
        if (MissionServices.Manager.m_Variables.m_CurrentBoss is not { IsActive: true } machine || World.Graphics.MainCamera is not { } eye) return;
        eye.Opponent = machine.Transform;
        var (from, to) = (eye.Transform.Position, machine.Transform.Position + Vector3.UnitY * Height);
        int count = World.Physics.Queries.RayAll(from, to - from, Vector3.Distance(from, to), hits, Layers.Mask(Layers.ComplexStaticObject));
        foreach (ref readonly var hit in hits.AsSpan(0, count))
            if (hit.Object.Find<TransparentCollision>()?.Opacity is { } least) TransparencyManager.Instance.UpdateObject(hit.Object, least);
    }
}
