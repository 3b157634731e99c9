/*
 * Lets the hero climb walls, and resets his movement when that ends.
 */
namespace Game.Items;

/// <summary>He runs up walls.</summary>
public sealed class GameItemWallClimb : GameItemAbility
{
    protected override void Switch(bool on)
    {
        Moves.EnableClimbWalls = on;
        if (!on) Moves.Reset();
    }
}
