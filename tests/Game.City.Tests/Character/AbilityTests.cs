/*
 * Checks that abilities placed in slots are switched on, come back after a restart and are gone
 * once the profile is cleared. The first test uses bare tricks in a scene that Begin builds anew
 * for each stage; the second buys an ability from the shop on a full hero stage and flies with it.
 * Objects fetched before a restart belong to the old scene, so both tests fetch theirs again
 * before they check what was kept.
 */
namespace Game.Tests;

public sealed class AbilityTests
{
    sealed class Trick : GameItemAbility
    {
        /// <summary>
        /// Holds what the last Switch call passed, so a test can read whether the manager has this
        /// trick on.
        /// </summary>
        public bool IsEnabled;

        protected override void Switch(bool on) => IsEnabled = on;
    }

    /// <summary>
    /// Begin makes new objects each time, and these IDs are what a trick shares with its
    /// forerunner.
    /// </summary>
    static readonly int[] numbers = [1, 2, 3];

    /// <summary>Three tricks for the first row, and a shop that puts to use what was saved.</summary>
    static List<Trick> Begin(PlaySession play)
    {
        var items = new SceneObject("Items") { new ItemsManager() };
        foreach (int number in numbers) items.Add(new SceneObject($"Trick {number}") { new Trick { ID = number, IsActive = true } });
        play.World.Add(items);
        play.World.Add(new SceneObject("Shop") { new PlayerStoreProfile(), new StuffManager(), new ShopManager() });
        List<Trick> tricks = [];
        items.FindAllBelow(tricks);
        return tricks;
    }

    [Fact]
    public void TricksStayInTheirSlotsUntilANewGame()
    {
        using var play = PlaySession.Open();
        play.World.Add(new SceneObject("Wallet") { new PlayerInfoManager() });
        var tricks = Begin(play);
        PlayerAbilityManager.AddAbility(tricks[0], 0);
        PlayerAbilityManager.AddAbility(tricks[1], 2);
        PlayerAbilityManager.AddAbility(tricks[2], 0);          // takes the place of the first one
        // The third trick took slot 0, which switched the first one off: hence false, true, true.
        Assert.Equal([false, true, true], tricks.Select(static trick => trick.IsEnabled));

        play.Restart();
        tricks = Begin(play);
        Assert.Equal([false, true, true], tricks.Select(static trick => trick.IsEnabled));
        // -1 stands for a trick that is in no slot, here the one displaced before the restart.
        Assert.Equal((2, 0, -1), (PlayerAbilityManager.GetSlotIndex(tricks[1]), PlayerAbilityManager.GetSlotIndex(tricks[2]),
            PlayerAbilityManager.GetSlotIndex(tricks[0])));
        PlayerAbilityManager.RemoveAbility(tricks[1]);
        Assert.False(tricks[1].IsEnabled);

        // Has to come before Begin, which would otherwise bring the saved slots back.
        BaseProfile.ClearBaseProfileWithoutSystemSettings();
        play.World.Find("Items")!.DestroyNow();                 // the next scene of the same run
        Assert.All(Begin(play), static trick => Assert.False(trick.IsEnabled));
    }

    /// <summary>It takes the slot that is free, stays there over night, and whoever loses it in the air comes down.</summary>
    [Fact]
    public void WhatHeHasLearntWorksAtOnceAndTomorrow()
    {
        const int Flight = 505;
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        var item = (GameItemAbility)ItemsManager.Instance.GetItem(Flight)!;
        ShopManager.Instance!.Give(item, onBuy: true);
        Assert.Equal((true, 2), (item.Button!.IsOn, PlayerAbilityManager.GetSlotIndex(item)));

        play.Restart();
        play.Advance(0.5f);
        item = (GameItemAbility)ItemsManager.Instance.GetItem(Flight)!;
        Assert.True(item.Button!.IsOn);
        var hero = PlayerManager.Instance.Player;
        play.Hold(Key.V);
        play.Advance(0.1f);
        play.Release(Key.V);
        play.AdvanceUntil(() => hero.IsFlying, atMost: 3);
        // He is wearing it already, so with equipOnly false this call takes it off, in mid-flight.
        ShopManager.Instance!.Equip(item, equipOnly: false);
        Assert.False(item.Button.IsOn);
        play.AdvanceUntil(() => !hero.IsFlying && PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 10);
    }
}
