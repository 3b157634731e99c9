/*
 * Gives the scene's one spark effect to callers, who use the inherited Emit.
 */
namespace Game.Character.Extras;

public class SparksHitEffect : BaseHitEffect
{
    static readonly PerWorld<SparksHitEffect?> instance = new();

    public static SparksHitEffect? Instance => instance.Living;

    protected override void Created() => instance.Value = this;
}
