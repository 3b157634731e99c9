namespace Game.Items;

/// <summary>The rope, or the permission to use it in flight.</summary>
public sealed class GameItemRope : GameItemAbility
{
    public bool UseInFly;

    public override SceneObject? Button => Moves.ShootRopeButtons.FirstOrDefault();

    protected override void Switch(bool on)
    {
        if (UseInFly)
        {
            Moves.UseRopeWhileFlying = on;
            return;
        }
        Moves.useRope = on;
        Show(Moves.ShootRopeButtons, on);
    }
}
