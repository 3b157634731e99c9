/*
 * Leads the player through two garage prompts, one asking whether he likes the game and one asking
 * him to follow it, and opens the web pages behind their buttons. GoOn swaps the step on show for
 * the next one. In the first prompt a "yes" leads past the review to the follow step and then to
 * the thanks; the second goes straight from its question to the thanks. EndPrompt closes either.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the game asks its players, and pages of the web.</summary>
public sealed partial class MainGarageManager
{
    public Element askForEnyingParent = null!, askForEnyingPivot = null!, enyingPivot = null!, notEnyingPivot = null!,
        enyingFollowPivot = null!, thanksForEnyingPivot = null!;
    public Element askForFollowingParent = null!, askForFollowingPivot = null!, thanksForFollowingPivot = null!;
    public string SocialPage = "", MicroblogPage = "", RelatedGamePage = "", RatingPage = "", PrivacyPage = "";

    public void OpenSocialPage() => OpenPage(SocialPage);
    public void OpenMicroblogPage() => OpenPage(MicroblogPage);
    public void OpenStore() => OpenPage(RelatedGamePage);
    public void OpenPrivacyPolicy() => OpenPage(PrivacyPage);

    /// <summary>
    /// Where no handler for pages is set, nothing opens, and the prompt still moves on.
    /// </summary>
    void OpenPage(string address) => World.Outside.OpenPage?.Invoke(address);

    // ---- do you like it? -----------------------------------------------------------------------------------------------

    public void EnyingButton() => GoOn(askForEnyingPivot, enyingPivot);
    public void NotEnyingButton() => GoOn(askForEnyingPivot, notEnyingPivot);

    public void ReviewButton()
    {
        GoOn(enyingPivot, enyingFollowPivot);
        OpenStore();
    }

    public void NoReviewButton() => GoOn(enyingPivot, enyingFollowPivot);

    public void OpenSocialPageFromWindow() => Follow(OpenSocialPage, enyingFollowPivot, thanksForEnyingPivot);
    public void OpenMicroblogPageFromWindow() => Follow(OpenMicroblogPage, enyingFollowPivot, thanksForEnyingPivot);
    public void OpenSocialPageFromWindowAsk() => Follow(OpenSocialPage, askForFollowingPivot, thanksForFollowingPivot);
    public void OpenMicroblogPageFromWindowAsk() => Follow(OpenMicroblogPage, askForFollowingPivot, thanksForFollowingPivot);

    /// <summary>
    /// The thanks come whatever the player does on the page, since opening it reports nothing back.
    /// </summary>
    static void Follow(Action open, Element from, Element thanks)
    {
        open();
        GoOn(from, thanks);
    }

    static void GoOn(Element from, Element to)
    {
        FadeIn(to);
        TheManager.PositionTweener(to);
        from.IsShown = false;
    }

    public void DisableEnyingAsk() => EndPrompt(askForEnyingParent);
    public void DisableFollowAsk() => EndPrompt(askForFollowingParent);

    void EndPrompt(Element prompt)
    {
        // The blur sits on the camera, so hiding the prompt alone would leave the garage blurred.
        mainCamera.Blur = 0;
        prompt.IsShown = false;
    }
}
