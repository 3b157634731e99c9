using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Help for a film, or a job that has come by itself. One at a time, since one key takes it.</summary>
sealed class Offers : Element
{
    readonly QuestCalls calls;
    readonly OfferLine film = new("Film", "A film begins on the beach", static () => HelpfullAdsManager.Instance?.Ask()), job;

    public Offers(QuestCalls calls) : base("Offers")
    {
        this.calls = calls;
        job = new("Job", "Somebody has a job for you", calls.Answer);
        Add(film, job);
    }

    protected override void Frame()
    {
        string? help = HelpfullAdsManager.Instance?.Offered?.Title;
        film.Show(help);
        job.Show(help == null ? calls.Offered : null);
    }
}
