using RooftopRedline.Content;

namespace Game.Tests;

/// <summary>What most heroes have bought after some hours: a weapon for each slot, the rope, the kick, and knees that forgive.</summary>
static class BeginnerKit
{
    static readonly Template[] weapons = [Blades.Bat, Guns.Gull9, Guns.Ferryman, HeavyGuns.CorkGun];

    public static void Give()
    {
        foreach (var weapon in weapons) Give(Arms.NumberOf(weapon));
        Teach(Abilities.Rope, 0);
        Teach(Abilities.Kick, 1);
        Teach(Abilities.SoftLanding, 1);
    }

    static void Teach(int ability, int slot) => PlayerAbilityManager.AddAbility((GameItemAbility)Give(ability), slot);

    static GameItem Give(int number)
    {
        var item = ItemsManager.Instance.GetItem(number)!;
        ShopManager.Instance!.Give(item, onBuy: false);
        return item;
    }
}
