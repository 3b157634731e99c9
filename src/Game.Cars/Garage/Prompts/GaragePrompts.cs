/*
 * Walks the player through two chains of windows, one asking whether he likes the game, the other
 * whether he wants to follow it. Each answer goes through GoOn, which swaps one window for the
 * next. In the first chain a yes leads to the question of a review, then to following and to
 * thanks, while a no has a page of its own. The Disable methods end a whole chain and take the
 * blur off the camera.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What the game asks its players: whether they like it, and whether they want to hear from it.</summary>
public sealed class GaragePrompts(MainGarageManager garage) : GarageSection(garage)
{
    public Element askForEnyingParent = null!, askForEnyingPivot = null!, enyingPivot = null!, notEnyingPivot = null!,
        enyingFollowPivot = null!, thanksForEnyingPivot = null!;
    public Element askForFollowingParent = null!, askForFollowingPivot = null!, thanksForFollowingPivot = null!;

    public void EnyingButton() => GoOn(askForEnyingPivot, enyingPivot);
    public void NotEnyingButton() => GoOn(askForEnyingPivot, notEnyingPivot);

    public void ReviewButton()
    {
        GoOn(enyingPivot, enyingFollowPivot);
        Garage.links.OpenStore();
    }

    /// <summary>
    /// Lands on the same page as ReviewButton, only without opening the store.
    /// </summary>
    public void NoReviewButton() => GoOn(enyingPivot, enyingFollowPivot);

    public void OpenSocialPageFromWindow() => Follow(Garage.links.OpenSocialPage, enyingFollowPivot, thanksForEnyingPivot);
    public void OpenMicroblogPageFromWindow() => Follow(Garage.links.OpenMicroblogPage, enyingFollowPivot, thanksForEnyingPivot);
    public void OpenSocialPageFromWindowAsk() => Follow(Garage.links.OpenSocialPage, askForFollowingPivot, thanksForFollowingPivot);
    public void OpenMicroblogPageFromWindowAsk() => Follow(Garage.links.OpenMicroblogPage, askForFollowingPivot, thanksForFollowingPivot);

    /// <summary>
    /// The thanks come as soon as the page has been asked for; nothing is heard back from it.
    /// </summary>
    static void Follow(Action open, Element from, Element thanks)
    {
        open();
        GoOn(from, thanks);
    }

    /// <summary>
    /// `to` fades in while `from` vanishes at once. They must be two different elements, since one
    /// passed as both would end up hidden.
    /// </summary>
    static void GoOn(Element from, Element to)
    {
        to.FadeIn();
        Tweeners.PositionTweener(to);
        from.IsShown = false;
    }

    public void DisableEnyingAsk() => EndPrompt(askForEnyingParent);
    public void DisableFollowAsk() => EndPrompt(askForFollowingParent);

    /// <summary>
    /// Hides only the parent: which of the windows was reached last isn't reset here.
    /// </summary>
    void EndPrompt(Element prompt)
    {
        Rig.mainCamera.Blur = 0;
        prompt.IsShown = false;
    }
}
