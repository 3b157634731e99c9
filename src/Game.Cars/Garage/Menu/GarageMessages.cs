/*
 * Shows and hides the garage's pop-ups: a message, a warning, the window for a new career and the
 * question before leaving. The methods work on elements that must have been assigned from outside
 * before the first call. Message and warning get their text first or along with being shown, and
 * are then handed to a scale tween. Closing the career window leads on to the message window with
 * the welcome text.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What pops up in the garage to say something, and the question at the door.</summary>
public sealed class GarageMessages(MainGarageManager garage) : GarageSection(garage)
{
    public Element messageParent = null!, messagePivot = null!, mainWarningParent = null!, newCareerCreatedParent = null!;
    public Text messageLabel = null!, mainWarningLabel = null!;
    public Element exitGameConfirmation = null!;

    const string Welcome = "  This is your test car to help you start driving. Complete the available challenges and drive to the Car Shop to buy "
        + "your first car. Good luck!";

    public void OpenMessage(string message)
    {
        messageLabel.Value = message;
        // Set before the tween starts, which so takes over a pivot at a hundredth of its size.
        messagePivot.Scale = 0.01f;
        messageParent.Alpha = 1;
        messageParent.IsShown = true;
        Tweeners.ScaleTweener(messagePivot);
    }

    public void CloseMessage() => DisableMessage();
    public void DisableMessage() => messageParent.IsShown = false;

    public void MainWarning(string warningMessage)
    {
        mainWarningParent.IsShown = true;
        mainWarningLabel.Value = warningMessage;
        Tweeners.ScaleTweener(mainWarningParent);
    }

    public void CloseCareerCreatedParent()
    {
        OpenMessage(Welcome);
        DisableCareerCreatedParent();
    }

    public void DisableCareerCreatedParent() => newCareerCreatedParent.IsShown = false;

    public void ExitGameButton()
    {
        // Shows the parent, so whatever else lies under it appears too; an element without a
        // parent would throw here.
        exitGameConfirmation.Parent!.IsShown = true;
        Adverts.ShowInterstitialIfReady();
    }

    public void ExitGame() => World.Quit();
}
