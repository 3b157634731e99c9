/*
 * Gives the scene's one blood effect to callers, who use the inherited Emit.
 */
namespace Game.Character.Extras;

public class BloodHitEffect : BaseHitEffect
{
    static readonly PerWorld<BloodHitEffect?> instance = new();

    public static BloodHitEffect? Instance => instance.Living;

    protected override void Created() => instance.Value = this;
}
