using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How much is missing, where money and gems lie, and the few gems that one can have at once.</summary>
sealed class GemsPopup : ShopPopup
{
    static readonly Template film = new("Film", static () => new GemsRow("advert", "A film from the town's cinema, to the very end.", "WATCH").Object);
    static readonly Template rate = new("Rate", static () =>
    {
        var row = new GemsRow("star", "Tell somebody about the roofs. You may leave out the falls.", "RATE", "Once you have known the roofs for a day");
        row.View.SetCount($"FREE-X{InappViewController.RateReward}!");
        return row.Object;
    });

    readonly Text heading = new("", TextStyle.Heading), advice = new("", ink: Palette.AsphaltLight) { IsParagraph = true };

    public GemsPopup() : base("Gems", static () => Shop.ActivateGemsPanel(false))
    {
        var (several, rows) = (new GemsRow("gift", "Three films in a row. The last one has the best ending.", "WATCH"), new Column(14).Named("Rows"));
        several.CountFilms("GemsForFilms", films: 3, reward: 20);
        Add(new Column(14)
        {
            new Row(20) { heading, new Space(), new Wallet() },
            advice,
            new Space(10),
            rows,
            several,
            new Space(10),
            new Row
            {
                new Button("CLOSE", static () => Shop.ActivateGemsPanel(false)) { Key = Key.Enter }.With(new KeyCap(Key.Enter)),
            }.Aligned(1, 0.5f),
            new InappViewController
            {
                m_RewardViewObject = film, RateusButton = rate, m_RecordsHolder = rows, CounterRows = [several.View], StorePage = Addresses.Store,
            },
        }.On(Skin.Floating).Padded(56, 48).Wide(920).Centre());
    }

    static ShopManager Shop => ShopManager.Instance!;

    protected override void Enabled()
    {
        base.Enabled();
        bool isMoney = Shop.TooDear?.ShopVariables.gemPrice == false;
        heading.Value = Shop.Missing <= 0 ? "Gems" : isMoney ? $"{Shop.Missing:N0} money short" : $"{Shop.Missing:N0} gems short";
        advice.Value = isMoney
            ? $"Look where nobody looks. Whatever glitters on a roof, by the water or behind a corner is worth {CollectionPickup.Worth:N0}."
            : "Achievements pay in gems, and so do some quests. There are always more behind you than you think.";
    }
}
