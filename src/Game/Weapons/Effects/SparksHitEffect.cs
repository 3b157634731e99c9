/*
 * Registers itself for its world when created, so callers find it through Instance and use the
 * inherited Emit.
 */
namespace Game.Character.Extras;

public sealed class SparksHitEffect : BaseHitEffect
{
    static readonly PerWorld<SparksHitEffect?> instance = new();

    public static SparksHitEffect? Instance => instance.Living;

    protected override void Created() => instance.Value = this;
}
