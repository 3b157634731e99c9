/*
 * Asks whether to take over from another running game, and waits for that one to let go. Ask sends
 * the request and notes the time; from then on Frame calls take until it succeeds or patience runs
 * out. Success and refusal both end in World.Quit, which closes this scene.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Another game has the player's progress in hand. It saves and closes if he would rather go on here.</summary>
public sealed class OtherGame : Poster
{
    const float Patience = 10;                      // seconds

    readonly Action askForIt;
    readonly Func<bool> take;
    readonly Text answer = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Button here;
    /// <summary>
    /// When the request went out, in real time; null while none is pending, which also keeps Frame
    /// from calling take.
    /// </summary>
    double? asked;

    OtherGame(Action askForIt, Func<bool> take) : base("Other game", Palette.Teal, Sign("save"))
    {
        (this.askForIt, this.take) = (askForIt, take);
        (Back, IsShown) = (Leave, true);
        Say("Already running", "This game is open in another window, and only one can save. Go on here? The other one saves and closes.");
        Body.Add(here = new Button("Go on here", Ask) { Look = Button.Act }, new Space(6));
        Body.Add(new Button("Stay with the other one", Leave), answer);
        StartsAt = here;
    }

    /// <summary>Ends when the question is answered.</summary>
    /// <param name="take">Tells whether the other one is gone.</param>
    public static Scene Scene(Action askForIt, Func<bool> take) => new("Other game", () =>
    [
        new("Eye") { new Camera { IsMain = true } },
        new Canvas { new Element().On(new Skin(0, Palette.Mint)).Fill(), new OtherGame(askForIt, take) },
    ]);

    void Leave() => World.Quit();

    void Ask()
    {
        askForIt();
        asked = Clock.RealTime;
        // One request at a time: a second press would start the waiting anew.
        here.IsUsable = false;
        answer.Value = "It is saving ...";
    }

    protected override void Frame()
    {
        if (asked == null) return;
        if (take()) World.Quit();
        // Asked at 100, it gives up at 110. Clearing the time and freeing the button lets the
        // player try again, as often as he likes.
        if (Clock.RealTime - asked < Patience) return;
        (asked, here.IsUsable) = (null, true);
        answer.Value = "It doesn't answer. Please close it, then try again.";
    }
}
