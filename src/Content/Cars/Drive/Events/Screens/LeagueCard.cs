/*
 * Shows the name of the league reached, a line about the driver's fame and what a diamond now
 * buys. The constructor registers the card with menu.Leagues and builds the body; the words are
 * set each time the card is enabled, because league and seconds can change between two showings.
 * The button and Back both call DisableNextLeagueParent, so either way out ends the same.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The next league is reached.</summary>
sealed class LeagueCard : Poster
{
    /// <summary>From the first league on.</summary>
    static readonly string[] fame =
    [
        "People know your car by its sound now.", "The baker has asked for your autograph. On a baguette.", "Children point at your car. So do policemen.",
        "Sol no longer lends you her lucky spanner.", "A fishing boat bears your name. A small one.", "Two cafés claim that you have breakfast there.",
        "Your aunt tells everybody who taught you to drive.", "There is a sandwich named after you. It is quickly gone.",
        "People make room before they see you.", "Nobody is left to overtake. Somebody will come.",
    ];

    readonly Text league = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };

    readonly Text news = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly MenuController menu;

    public LeagueCard(MenuController menu) : base("League", Palette.Teal, Sign("trophy"))
    {
        this.menu = menu;
        var leagues = menu.Leagues;
        leagues.nextLevelParent = this;
        Body.Add(league, news, new Space(20));
        var goOn = new Button("Go on", leagues.DisableNextLeagueParent) { Look = Button.Act }.With(new KeyCap(Key.Enter));
        (StartsAt, Back) = (goOn, leagues.DisableNextLeagueParent);
        Body.Add(goOn);
    }

    protected override void Enabled()
    {
        base.Enabled();
        league.Value = Career.currentLeague(Career.currentCup);
        // eventLevelNoZero counts from 1 and there are ten lines, so it must lie between 1 and 10:
        // 1 gives the line about the sound, and 0 or 11 would throw. A league more needs a line
        // more.
        news.Value = $"{fame[menu.Leagues.eventLevelNoZero - 1]} Against the clock a diamond now buys {menu.Boosts.ExtraSeconds} seconds.";
    }
}
