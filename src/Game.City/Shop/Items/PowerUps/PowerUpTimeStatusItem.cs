/*
 * Keeps its own countdown for one power-up and draws it as text and as a growing cover over the
 * icon. Init has to come first, since Frame and ShowDescription do nothing without a current
 * power-up. Frame then lowers the count, and takes the power-up's own figure again when the two
 * drift too far apart.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Items;

/// <summary>How long one power-up still works. It counts every second, while the power-up itself takes three at once.</summary>
public sealed class PowerUpTimeStatusItem : Component
{
    public Icon? ShowedImage;
    public Picture? Filler;                             // covers the icon more and more
    public Text? TimerText;
    public bool ShowDescriptionOnClick;

    const float MaxTimeDiff = 4, DescriptionShowedTime = 3;         // seconds

    float remainingTime;

    public GameItemPowerUp? CurrentPowerUp { get; private set; }

    public void Init(GameItemPowerUp displayedPowerUp)
    {
        CurrentPowerUp = displayedPowerUp;
        ShowedImage?.Sign = displayedPowerUp.ShopVariables.ItemIcon;
        remainingTime = displayedPowerUp.RemainingDuration;
    }

    protected override void Frame()
    {
        if (CurrentPowerUp is not { } powerUp) return;
        remainingTime -= Clock.FrameTime;
        // Steps of three seconds stay within the limit of 4, so they don't make the count jump; a
        // wider gap does.
        if (MathF.Abs(remainingTime - powerUp.RemainingDuration) > MaxTimeDiff) remainingTime = powerUp.RemainingDuration;
        var (minutes, seconds) = Left;
        if (minutes > 0) TimerText?.Write($"{minutes}m");
        else TimerText?.Write($"{seconds:00}");
        Filler?.Filled = 1 - remainingTime / powerUp.Duration;
    }

    (int Minutes, int Seconds) Left
    {
        get
        {
            // Below zero counts as zero, and fractions are dropped: 125.7 gives 2 minutes and 5
            // seconds.
            int left = (int)MathF.Max(0, remainingTime);
            return (left / 60, left % 60);
        }
    }

    public void ShowDescription()
    {
        if (!ShowDescriptionOnClick || CurrentPowerUp is not { } powerUp) return;
        var (minutes, seconds) = Left;
        UIDescriptor.Instance?.ShowInfo(Object.Get<Element>(), $"{powerUp.ShopVariables.Description} ({minutes:00}:{seconds:00})",
            DescriptionShowedTime);
    }
}
