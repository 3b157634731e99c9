namespace Game.Items;

/// <summary>The kick that sends cars through the street. It shows its own button when somebody is in reach.</summary>
public sealed class GameItemSuperKick : GameItemAbility
{
    static SuperKick? Kick => Hero.Object.FindBelow<SuperKick>(alsoInactive: true);

    public override SceneObject? Button => Kick?.SuperKickButton;

    protected override void Switch(bool on) => Kick?.Object.IsOn = on;
}
