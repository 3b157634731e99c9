using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Help for a film, a job that has come by itself, or what he is known for now. One at a time, since one key takes it.</summary>
sealed class Offers : Element
{
    readonly QuestCalls calls;
    readonly OfferLine film = new("Film", "A film begins on the beach", static () => HelpfullAdsManager.Instance?.Ask()), job;
    readonly OfferLine news = new("News", "The whole square is talking about it", static () => UIGame.Instance?.achievmentUI?.Ask());

    public Offers(QuestCalls calls) : base("Offers")
    {
        this.calls = calls;
        job = new("Job", "Somebody has a job for you", calls.Answer);
        Add(film, job, news);
    }

    protected override void Frame()
    {
        string? help = HelpfullAdsManager.Instance?.Offered?.Title, call = help == null ? calls.Offered : null;
        film.Show(help);
        job.Show(call);
        news.Show(help == null && call == null ? UIGame.Instance?.achievmentUI?.Tell() : null);
    }
}
