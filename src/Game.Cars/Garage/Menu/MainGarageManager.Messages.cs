using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What pops up in the garage, and the way to the market.</summary>
public sealed partial class MainGarageManager
{
    public Element messageParent = null!, messagePivot = null!, mainWarningParent = null!, newCareerCreatedParent = null!;
    public Text messageLabel = null!, mainWarningLabel = null!;
    public Element exitGameConfirmation = null!, StorePanel = null!;

    const float BehindMarket = 0.004f;                  // shares of the picture's height by which the hall is out of focus

    const string Welcome = "  This is your test car to help you start driving. Complete the available challenges and drive to the Car Shop to buy "
        + "your first car. Good luck!";

    public void OpenMessage(string message)
    {
        messageLabel.Value = message;
        messagePivot.Scale = 0.01f;
        messageParent.Alpha = 1;
        messageParent.IsShown = true;
        TheManager.ScaleTweener(messagePivot);
    }

    public void CloseMessage() => DisableMessage();
    public void DisableMessage() => messageParent.IsShown = false;

    public void MainWarning(string warningMessage)
    {
        mainWarningParent.IsShown = true;
        mainWarningLabel.Value = warningMessage;
        TheManager.ScaleTweener(mainWarningParent);
    }

    public void CloseCareerCreatedParent()
    {
        OpenMessage(Welcome);
        DisableCareerCreatedParent();
    }

    public void DisableCareerCreatedParent() => newCareerCreatedParent.IsShown = false;

    public void ExitGameButton()
    {
        exitGameConfirmation.Parent!.IsShown = true;
        Adverts.ShowInterstitialIfReady();
    }

    public void ExitGame() => World.Quit();

    /// <summary>What the player couldn't pay. Nothing if he came by himself.</summary>
    public (int Price, bool InDiamonds) wanted { get; private set; }

    public void OpenMarket() => StorePanel.IsShown = true;

    /// <summary>From there to the market itself, which changes diamonds.</summary>
    public void ChangeDiamonds()
    {
        StorePanel.IsShown = mainMenuParent.IsShown = false;
        mainCamera.Blur = BehindMarket;
        freezeCo = StartRoutine(FreezeFrame());
        TheManager.ShowMarket(Transform.Position);
    }

    /// <summary>The market itself comes along from the road, if there has been one.</summary>
    public void CloseMarket()
    {
        if (TheManager.marketParent.IsAlive) TheManager.marketParent.IsOn = false;
        StorePanel.IsShown = false;
        wanted = default;
        DisableBlur();
        mainMenuParent.IsShown = true;
    }
}
