/*
 * Counts down the seconds of one quest and fails it when they have run out. StartCountdown sets
 * the time and the quest, Step takes off the length of each step, and EndCountdown clears both and
 * hides the text. Added time goes into the same value that Step lowers.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Qwest;

/// <summary>The clock of the one quest that runs against it. It stands still with the game, and while he is carried off behind a black picture.</summary>
public sealed class QwestTimerManager : Component
{
    const float HelpFrom = 5;                       // seconds that are left

    public Text? TimerText;                         // shown while it counts
    public float currentTimerValue, maxTimerValue;  // seconds

    static readonly PerWorld<QwestTimerManager?> instance = new();

    int displayedMin, displayedSec;

    public static QwestTimerManager Instance => instance.Living ?? throw new InvalidOperationException("Qwest Timer Manager not found!");

    public bool countdown { get; private set; }
    public Qwest? currentQwest { get; private set; }

    protected override void Created() => instance.Value = this;

    public void StartCountdown(float timerValue, Qwest qwest)
    {
        currentTimerValue = maxTimerValue = timerValue;
        (countdown, currentQwest) = (true, qwest);
        PlayerManager.Instance.Player.CatchBreath();
        UpdateDisplayedTime();
        TimerText?.IsShown = true;
    }

    public void EndCountdown()
    {
        (countdown, currentQwest, currentTimerValue) = (false, null, 0);
        (displayedMin, displayedSec) = (0, 0);
        TimerText?.Value = "";
        TimerText?.IsShown = false;
    }

    public void QwestCanceled(Qwest qwest)
    {
        // Giving up some other quest leaves the clock running.
        if (qwest == currentQwest) EndCountdown();
    }

    public void AddAdditionalTime(float value) => currentTimerValue += value;

    public void AddAdditionalTimeOfProcentMaxTime(float procent)
    {
        // The share is of the time set at the start, which added seconds don't raise: 0.25 of 120
        // gives 30, however much is left.
        currentTimerValue += maxTimerValue * procent;
        InGameLogManager.Instance.RegisterNewMessage(MessageType.AddQuestTime, $"{(int)(maxTimerValue * procent)}");
    }

    protected override void Step()
    {
        if (!countdown || BlackScreenShow.IsDark) return;
        if (currentTimerValue > 0)
        {
            currentTimerValue -= Clock.StepLength;
            // This holds again at each step below the limit, not just once.
            if (currentTimerValue < HelpFrom) HelpfullAdsManager.Instance?.OfferAssistance(HelpfullAdsType.Time, null);
            UpdateDisplayedTime();
            // The step that reaches zero still shows 00:00 and returns; failure comes with the
            // next one, so time added in between saves the quest.
            return;
        }
        // Must come before EndCountdown, which forgets the quest.
        GameEventManager.Instance.QwestFailed(currentQwest!);
        EndCountdown();
    }

    /// <summary>At most once a second.</summary>
    public void UpdateDisplayedTime()
    {
        // Fractions are dropped, so 65.9 shows as 01:05; the last step may end below zero, which
        // counts as 0.
        int whole = Math.Max(0, (int)currentTimerValue), minutes = whole / 60, seconds = whole % 60;
        if (minutes == displayedMin && seconds == displayedSec) return;
        (displayedMin, displayedSec) = (minutes, seconds);
        TimerText?.Write($"{minutes:00}:{seconds:00}");
    }
}
