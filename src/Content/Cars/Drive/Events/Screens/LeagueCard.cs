using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The next league is reached.</summary>
sealed class LeagueCard : Poster
{
    readonly Text league = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };

    public LeagueCard(Leagues leagues) : base("League", Palette.Teal, Sign("trophy"))
    {
        leagues.nextLevelParent = this;
        var news = new Text("People know your car by its sound now. And in an event a diamond buys more time.", ink: Palette.AsphaltLight)
        {
            Side = 0.5f, IsParagraph = true,
        };
        Body.Add(league, news, new Space(20));
        var goOn = new Button("Go on", leagues.DisableNextLeagueParent) { Look = Button.Act }.With(new KeyCap(Key.Enter));
        (StartsAt, Back) = (goOn, leagues.DisableNextLeagueParent);
        Body.Add(goOn);
    }

    protected override void Enabled()
    {
        base.Enabled();
        league.Value = Career.currentLeague(Career.currentCup);
    }
}
