namespace RooftopRedline.Content;

/// <summary>Lays out what the hero owns when a new game begins, before the shop looks.</summary>
[Order(-10)]
sealed class FirstStart : Component
{
    static readonly Template[] carried = [Blades.Bat, Guns.Gull9, Guns.Ferryman, HeavyGuns.CorkGun];
    static readonly int[] active = [Abilities.Rope, Abilities.Kick, 0], passive = [Abilities.Climbing, Abilities.SoftLanding, 0, 0, 0];

    protected override void Created()
    {
        if (BaseProfile.HasKey("Loadout")) return;
        int[] weapons = [.. carried.Select(Arms.NumberOf)];
        ShopManager.BoughtItemsCoins = weapons.Concat(active).Concat(passive).Where(static id => id != 0).ToDictionary(static id => id, static _ => 1);
        ShopManager.BoughtItemsGems = [];
        ShopManager.Instance!.SaveBI();
        PlayerStoreProfile.CurrentLoadout = new()
        {
            Weapons = weapons.Index().ToDictionary(static at => Loadout.KeyFromWeaponSlot(at.Index + 1), static at => at.Item),
            ActiveSuperpowers = active, PasiveSuperpowers = passive,
        };
        PlayerStoreProfile.SaveLoadout();
    }
}
