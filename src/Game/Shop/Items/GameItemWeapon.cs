namespace Game.Items;

/// <summary>A weapon that the hero can own.</summary>
public sealed class GameItemWeapon : GameItem
{
    public required Template Weapon;
}
