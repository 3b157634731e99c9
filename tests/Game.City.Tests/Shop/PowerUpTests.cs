/*
 * Follows timed items through use, rest and refill. Game time is moved by Advance and the wall
 * clock by the Calendar, and the cooldown is tested with the second: after the calendar has moved,
 * UpdateItem is called before the item is read.
 */
namespace Game.Tests;

public sealed class PowerUpTests
{
    const int Number = 9001;

    static HeroStage Open(Calendar calendar) => new(calendar: calendar, things: static () =>
    [
        new("Items") { new GameItemPowerUp { ID = Number, Type = ItemsTypes.PowerUp, Duration = 6, Cooldawn = 600,
            ShopVariables = new() { MaxAmount = 0 } } },
    ]);

    [Fact]
    public void ItWorksRestsAndIsNotRefilledByLeaving()
    {
        var calendar = new Calendar();
        using var stage = Open(calendar);
        var play = stage.Play;
        var shop = ShopManager.Instance!;
        var powerUp = play.FindAll<GameItemPowerUp>().Single(item => item.ID == Number);
        shop.Give(powerUp, onBuy: true);
        shop.Give(powerUp, onBuy: true);
        // Two packs of 6 seconds add up, as MaxAmount 0 sets no limit.
        Assert.Equal(12, powerUp.RemainingDuration);

        shop.Equip(powerUp, equipOnly: false);
        play.Advance(3.5f);
        // After 3.5 seconds three whole ones are gone: 12 - 3 = 9.
        Assert.Equal(9, powerUp.RemainingDuration);
        play.Restart();
        play.Advance(3.2f);
        play.Tap(Key.Escape);                           // the gift of the day
        // The restart builds the scene anew, so the item must be looked up again.
        powerUp = play.FindAll<GameItemPowerUp>().Single(item => item.ID == Number);
        powerUp.UpdateItem();
        Assert.Equal(9, powerUp.RemainingDuration);
        Assert.True(powerUp is { isActive: false, CanBeEquiped: true });
        ShopManager.Instance!.Equip(powerUp, equipOnly: false);
        // Longer than the 9 seconds left, so it runs out and the rest begins.
        play.Advance(10);
        Assert.True(powerUp is { isActive: false, CanBeEquiped: false, RemainingDuration: <= 0 });
        powerUp.UpdateItem();
        Assert.InRange(powerUp.RemainingCooldawn, 500, 600);
        calendar.Now = calendar.Now.AddSeconds(601);
        powerUp.UpdateItem();
        // 601 seconds outlast the rest of 600, and both packs are full again.
        Assert.True(powerUp is { CanBeEquiped: true, RemainingDuration: 12 });
    }

    /// <summary>She was put out of the van in the middle of the street. Above the roofs it would have been a helicopter.</summary>
    [Fact]
    public void WhoeverIsSomebodyElseAtTheWheelStaysSoUntilHeGetsOut()
    {
        using var stage = new HeroStage();
        var (play, riding) = (stage.Play, PlayerInteractionsManager.Instance);
        var grandmother = (GameItemPlayerChanger)ItemsManager.Instance.GetItem(601)!;
        play.Advance(0.5f);
        grandmother.Duration = 3;
        grandmother.Lend();
        play.Advance(0.5f);
        riding.InstantEnterVehicle(HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3), false);
        // The loan of 3 seconds is long over, but it may not end before he gets out.
        play.Advance(8);
        Assert.True(grandmother.isActive && riding.inVehicle);
        riding.InstantExitVehicle(false);
        play.Advance(4);
        Assert.False(grandmother.isActive);
    }
}
