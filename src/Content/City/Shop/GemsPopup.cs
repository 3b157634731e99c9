/*
 * Shows how much is missing and the ways to get gems: a row for a film, one for a rating and one
 * that counts several films. The constructor hands the first two to InappViewController as
 * templates, with the column to hold them, while the third is built at once and passed by its
 * view. The neighbour's words are chosen anew whenever the popup is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How much is missing, where money and gems lie, and the few gems that one can have at once.</summary>
sealed class GemsPopup : ShopPopup
{
    static readonly Template film = new("Film", static () => new GemsRow("advert", "People lose things in the sand during the film", "See it").Object);
    /// <summary>
    /// The reward is read when the template is built, not when this field is set.
    /// </summary>
    static readonly Template rate = new("Rate", static () =>
    {
        var row = new GemsRow("star", "Tell the guest book about the roofs, not the falls", "Write");
        row.View.SetCount($"FREE-X{InappViewController.RateReward}!");
        return row.Object;
    });

    readonly Neighbour sugars = new("two_sugars");

    public GemsPopup() : base("Gems", static () => Shop.ActivateGemsPanel(false))
    {
        var (several, rows) = (new GemsRow("gift", "The third evening has the best ending", "See it"), new Column(14).Named("Rows"));
        several.CountFilms("GemsForFilms", films: 3, reward: 20);
        Add(new Column(14)
        {
            sugars,
            new Space(10),
            rows,
            several,
            new Space(10),
            new Row
            {
                new Button("Thank you", static () => Shop.ActivateGemsPanel(false)) { Key = Key.Enter }.With(new KeyCap(Key.Enter)),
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
        // With no TooDear item the comparison is null == false, which is false, so the gem texts
        // are used.
        bool isMoney = Shop.TooDear?.ShopVariables.gemPrice == false;
        // Checked in this order: nothing missing wins over the currency, and the singular is for
        // gems alone. Missing 1 gives "One gem short", but "1 money short" for a money price.
        sugars.Heading.Value = Shop.Missing <= 0 ? "I only change them" : isMoney ? $"{Shop.Missing:N0} money short" : Shop.Missing == 1 ? "One gem short" : $"{Shop.Missing:N0} gems short";
        sugars.Words.Value = isMoney
            ? $"Look where nobody looks. Whatever glitters on a roof, by the water or behind a corner is worth {CollectionPickup.Worth:N0}."
            : "Some letters are paid in gems, the old machines sit on a heap of them, and people pay them for a good story about you.";
    }
}
