namespace Game.Items;

/// <summary>The kick that sends cars through the street. It shows its own button when somebody is in reach.</summary>
public sealed class GameItemSuperKick : GameItemAbility
{
    protected override void Switch(bool on) => Hero.Object.FindBelow<SuperKick>(alsoInactive: true)?.Object.IsOn = on;
}
