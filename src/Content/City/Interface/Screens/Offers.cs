using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Help for a film, a job that has come by itself, a neighbour's gift, or what he is known for now. One at a time, since one key takes it.</summary>
sealed class Offers : Element
{
    readonly QuestCalls calls;
    readonly DailyBonusesManager gifts;
    readonly OfferLine film = new("Film", "A film begins on the beach", static () => HelpfullAdsManager.Instance?.Ask()), job, gift;
    readonly OfferLine news = new("News", "The whole square is talking about it", static () => UIGame.Instance?.achievmentUI?.Ask());

    public Offers(QuestCalls calls, DailyBonusesManager gifts) : base("Offers")
    {
        (this.calls, this.gifts) = (calls, gifts);
        job = new("Job", "Somebody has a job for you", calls.Answer);
        gift = new("Gift", "has left something for you", gifts.Ask);
        Add(film, job, gift, news);
    }

    /// <summary>What may lie over the game.</summary>
    public Element[] Lines => [film.Line, job.Line, gift.Line, news.Line];

    /// <summary>Whoever fights looks at whom he fights, and reads about gifts later.</summary>
    protected override void Frame()
    {
        bool hasTime = GoodMoment.IsPeaceful;
        string? help = HelpfullAdsManager.Instance?.Offered?.Title, call = help == null && hasTime ? calls.Offered : null;
        string? left = help == null && call == null && hasTime ? gifts.Offered : null;
        film.Show(help);
        job.Show(call);
        gift.Show(left);
        news.Show(help == null && call == null && left == null && hasTime ? UIGame.Instance?.achievmentUI?.Tell() : null);
    }
}
