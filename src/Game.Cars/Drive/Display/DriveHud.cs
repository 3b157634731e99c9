using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What one reads while driving.</summary>
public sealed class DriveHud : DrivePart
{
    /// <summary>Everything that one sees and presses while driving.</summary>
    public Element gamePlayParent = null!;

    /// <summary>What only belongs to driving about, not to a run.</summary>
    public Element freeroamParent = null!;

    public Text speedLabel = null!, gearLabel = null!;
    public Dial rpmArrowGui = null!;
    public Element messageParent = null!, messagePivot = null!;
    public Text messageLabel = null!;
    public Element messageKey = null!;      // of the way back, after words that need it

    const float FastestTurns = 8000;        // a minute, at the end of the dial
    const int LettersPerSecond = 5, LettersPerSecondForBeginners = 2;

    protected override void Frame()
    {
        speedLabel.Write($"{kervController.speed * Drive.Options.mileMultiplier:0}");
        if (kervController.direction == 1) gearLabel.Write($"{kervController.currentGear + 1}");
        else gearLabel.Value = "R";
        rpmArrowGui.Revs = kervController.engineRPM / FastestTurns;
    }

    // ---- messages ------------------------------------------------------------------------------------------------------

    /// <summary>One sign at a time speaks of it.</summary>
    public bool NamesWayBack => messageParent.IsShown && messageKey.IsShown;

    public void OpenMessage(string messageText) => OpenMessage(messageText, namesWayBack: false);

    public void OpenMessage(string messageText, bool namesWayBack)
    {
        messageKey.IsShown = namesWayBack;
        messageLabel.Value = messageText;
        messageParent.IsShown = true;
        int seconds = messageText.Length / (Drive.Leagues.eventLevel == 0 ? LettersPerSecondForBeginners : LettersPerSecond);
        messageParent.Play(Motion.Alpha, 1, 0, seconds, Ease.InCubic, then: DisableMessage);
        Tweeners.PositionTweener(messagePivot);
    }

    /// <summary>After some real seconds.</summary>
    public IEnumerator<Wait> OpenMessageYield(float waitTime, string messageTextYield)
    {
        yield return Wait.ForRealSeconds(waitTime);
        OpenMessage(messageTextYield);
    }

    public void DisableMessage() => messageParent.IsShown = false;
}
