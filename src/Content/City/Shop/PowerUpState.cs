/*
 * Picks one sentence in each frame, and the first case that fits wins: not owned, at work,
 * resting, no room, ready.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Why the chosen power-up can't be switched on now, or how long it still works.</summary>
sealed class PowerUpState() : Text("", TextStyle.SmallStrong)
{
    protected override void Frame()
    {
        // With anything but a power-up chosen it leaves early, and the last words stay in place.
        if (ShopManager.Instance is not { CurrentSelectedItem.GameItem: GameItemPowerUp item } shop) return;
        if (!shop.BoughtAlredy(item)) Write($"{item.Duration / 60} minutes at a time.");
        else if (item.isActive) Write($"At work. It goes on when you leave.");
        else if (item is { RemainingDuration: <= 0, RemainingCooldawn: > 0 }) Write($"Not again so soon. Try it in {item.RemainingCooldawn / 60 + 1} minutes.");
        else if (!item.HasRoom) Write($"There is no room for that where you stand.");
        else Write($"Ready.");
    }
}
