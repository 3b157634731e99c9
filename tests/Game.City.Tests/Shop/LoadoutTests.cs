/*
 * Checks what a player keeps when his saved game is damaged. Each test plays a first stage on a
 * MemoryFile, spoils the stored data, disposes that stage and opens a second one on the same file,
 * whose shop and loadout are then read.
 */
namespace Game.Tests;

public sealed class LoadoutTests
{
    const int Harbour = 303, Gull9 = 111, Rope = 501;

    /// <summary>He stands there as on his first day, and owns what he has bought.</summary>
    [Fact]
    public void ALostLoadoutCostsNoPurchase()
    {
        var file = new MemoryFile();
        using (var stage = new HeroStage(store: file))
        {
            ShopManager.Instance!.SetBIValue(Gull9, 1);
            // A lone brace can't be parsed, so the whole loadout is lost, while the purchase set
            // above is stored apart from it.
            stage.Play.Store.Set("v1_3_Loadout", "{");
        }
        using var tomorrow = new HeroStage(store: file);
        tomorrow.Play.Advance(0.1f);
        Assert.True(ShopManager.Instance!.BoughtAlredy(Gull9));
        Assert.NotEqual(0, PlayerStoreProfile.CurrentLoadout.WornOn(SkinSlot.Body));
        Assert.NotEqual(0, PlayerStoreProfile.CurrentLoadout.PasiveSuperpowers[0]);
    }

    [Fact]
    public void WhatCanBeReadOfADamagedGameIsKept()
    {
        var file = new MemoryFile();
        using (var stage = new HeroStage(store: file))
        {
            stage.Play.Advance(0.1f);
            // Good and bad entries are mixed: a missing array, an unknown slot, two numbers that
            // belong to no item and, below, a negative count.
            var loadout = new Loadout { ActiveSuperpowers = [Rope], PasiveSuperpowers = null! };
            (loadout.Weapons["WeaponSlot2"], loadout.Weapons["WeaponSlot3"], loadout.Weapons["Pocket"]) = (Gull9, 77777, 1);
            loadout.Skin = new() { ["BodyID"] = Harbour, ["HatID"] = 88888 };
            BaseProfile.StoreValue(loadout, "Loadout");
            ShopManager.Instance!.SetBIValue(201, -40);
        }

        using var tomorrow = new HeroStage(store: file);
        tomorrow.Play.Advance(0.1f);
        var kept = PlayerStoreProfile.CurrentLoadout;
        // Bad entries are judged one by one: they read as 0, and their valid neighbours stay.
        Assert.Equal((Gull9, 0, Harbour, 0, Rope), (kept.Weapons["WeaponSlot2"], kept.Weapons["WeaponSlot3"], kept.WornOn(SkinSlot.Body),
            kept.WornOn(SkinSlot.Hat), kept.ActiveSuperpowers[0]));
        Assert.True(PlayerManager.Instance.DefaulAnimationController.useRope);
        Assert.Equal(0, ShopManager.Instance!.GetBIValue(201, inGems: false));
        // Each dropped value must be named in a warning.
        foreach (string gone in (string[])["Pocket", "77777", "88888", "-40"])
            Assert.Contains(tomorrow.Play.Log, line => line.Level == LogLevel.Warning && line.Text.Contains(gone));
    }
}
