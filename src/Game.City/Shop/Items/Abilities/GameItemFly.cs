/*
 * Switches flight with its buttons, or in its place one protection, as the two flags choose.
 */
namespace Game.Items;

/// <summary>Flight itself, or a protection in flight.</summary>
public sealed class GameItemFly : GameItemAbility
{
    public bool ExplosionInvulnerInFly, CollisionInvulnerInFly;

    public override SceneObject? Button => ExplosionInvulnerInFly || CollisionInvulnerInFly ? null : Moves.FlyInputs.FirstOrDefault();

    protected override void Switch(bool on)
    {
        if (!on)                // he stands before he loses it
        {
            Hero.ResetMoveState();
            Moves.Reset();
        }
        // The explosion flag is asked first: with both set, the collision status is left alone.
        if (ExplosionInvulnerInFly) Moves.SetExplosionInvulStatus(on);
        else if (CollisionInvulnerInFly) Moves.SetCollisionInvulStatus(on);
        else
        {
            Moves.UseSuperFly = on;
            // The flag above is set in any case, the buttons come on only while the hero is
            // himself.
            Show(Moves.FlyInputs, on);
        }
    }
}
