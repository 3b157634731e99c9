/*
 * Checks which panel is open, which button Escape or Enter reaches, and what a yes/no question
 * does to the clock. Most tests build a canvas from the small helpers here, drive it by manager
 * calls, key taps or clicks, and then read IsShown, a list of pressed names or Clock.Scale. Only
 * the test of the Enter key opens whole scenes.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class PanelTests
{
    /// <summary>
    /// Starts hidden, so whatever is seen later was opened by the MenuPanelManager.
    /// </summary>
    static Element Panel(string name) => new Element(name) { new PanelAnimator(Motion.Alpha, 0) }.Fill().Hidden();

    static PanelAnimator Way(Element panel) => panel.Object.Get<PanelAnimator>();

    [Fact]
    public void OnePanelAtATimeAndBackToTheFirst()
    {
        var (first, shop, map) = (Panel("First"), Panel("Shop"), Panel("Map"));
        var panels = new MenuPanelManager { FirstOpen = Way(first) };
        using var play = PlaySession.Open(new SceneObject("UI") { panels, new Canvas { first, shop, map } });
        // Joins the names of all visible panels, so a result of "Shop" also proves that the other
        // two are hidden.
        string Shown() => string.Join(" ", new[] { first, shop, map }.Where(static panel => panel.IsShown).Select(static panel => panel.Object.Name));

        // Nobody calls OpenPanel before this; the manager brings up FirstOpen by itself within the
        // first 0.02 s.
        play.Advance(0.02f);
        Assert.Equal("First", Shown());
        panels.OpenPanel(Way(shop));
        Assert.Equal("Shop", Shown());
        panels.SwitchPanel(Way(map));
        Assert.Equal("Map", Shown());
        // Switching to the panel that is already open closes it and goes back to FirstOpen.
        panels.SwitchPanel(Way(map));
        Assert.Equal(("First", Way(first)), (Shown(), panels.GetCurrentPanel()));
    }

    [Fact]
    public void TheBackKeyPressesTheLastButtonShownAndOnlyOne()
    {
        var pressed = new List<string>();
        Element Button(string name) => new Element(name) { new BackButton() }.Sized(10).Clickable(() => pressed.Add(name));
        var (below, above) = (Button("Below"), Button("Above").Hidden());
        // Above appears while the first Escape is still being handled. If that same tap reached it
        // too, the list would already hold both names.
        below.Clicked += _ => above.IsShown = true;
        using var play = PlaySession.Open(new SceneObject("UI") { new Canvas { below, above } });

        play.Tap(Key.Escape);
        Assert.Equal(["Below"], pressed);
        play.Tap(Key.Escape);
        Assert.Equal(["Below", "Above"], pressed);
        above.IsShown = false;
        play.Tap(Key.Escape);
        Assert.Equal("Below", pressed[^1]);
    }

    /// <summary>Some panels are shown first and decide later whether one can buy there.</summary>
    [Theory, InlineData("Game"), InlineData("HarbourNight")]
    public void EnterPressesWhatShowsIt(string scene)
    {
        using var play = PlaySession.Open(scene);
        play.Advance(0.5f);
        Assert.Empty(EnterKey.Deaf(play, except: ["Run won", "Run lost"]));
    }

    /// <summary>Something behind it was shown after the panel in front.</summary>
    [Fact]
    public void ThePanelInFrontGoesBackWhateverCameUpBehindIt()
    {
        var pressed = new List<string>();
        Element Button(string name) => new Element(name) { new BackButton() }.Sized(10).Clickable(() => pressed.Add(name));
        var behind = Button("Behind").Hidden();
        // Front is there from the start and Behind is shown later, so a rule of "last shown wins"
        // alone would pick the wrong button.
        using var play = PlaySession.Open(new SceneObject("UI") { new Canvas { behind, new RooftopRedline.Engine.Ui.Panel("Front") { Button("Front") } } });
        behind.IsShown = true;
        play.Tap(Key.Escape);
        Assert.Equal(["Front"], pressed);
    }

    [Fact]
    public void AQuestionLeavesAPausedGamePaused()
    {
        var question = new Question();
        using var play = PlaySession.Open(new SceneObject("UI") { question.Asks, new Canvas { question } });
        string answer = "";

        // The answer records the scale at the moment of the callback: "yes at 0" means that it
        // runs before the clock goes on, and the 1 below that the clock runs again afterwards.
        UniversalYesNoPanel.Instance.DisplayOffer("Leave", "Are you sure?", () => answer = $"yes at {play.Clock.Scale}", false, null, false);
        Assert.Equal(0, play.Clock.Scale);
        play.Advance(0.5f);
        play.Click("UI/Canvas/Question/Column/Row/Yes");
        Assert.Equal(("yes at 0", 1, false), (answer, play.Clock.Scale, question.IsShown));

        // The second question is asked from within the answer to the first. Closing the first must
        // neither hide the second nor start the clock, hence the 0 and true below.
        UniversalYesNoPanel.Instance.DisplayOffer("First?", () => UniversalYesNoPanel.Instance.DisplayOffer("Second?", () => answer = "second"));
        UniversalYesNoPanel.Instance.YesClick();
        Assert.Equal(("Second?", 0, true), (UniversalYesNoPanel.Instance.MessageText.Value, play.Clock.Scale, question.IsShown));
        UniversalYesNoPanel.Instance.YesClick();
        Assert.Equal(("second", 1, false), (answer, play.Clock.Scale, question.IsShown));

        // The pause was there before the question, so an answer must bring back scale 0 and not 1.
        GameplayUtils.PauseGame();
        UniversalYesNoPanel.Instance.DisplayOffer("Are you sure?", null);
        UniversalYesNoPanel.Instance.NoClick();
        Assert.Equal(0, play.Clock.Scale);
    }
}
