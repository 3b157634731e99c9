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
        if (!on && Moves.IsRopeFlying) Moves.RopeFlyCancel();           // nobody would bring him down
        Show(Moves.ShootRopeButtons, on);
    }
}
