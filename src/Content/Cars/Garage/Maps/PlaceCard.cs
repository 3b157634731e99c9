/*
 * Builds the card of one place: the picture above, the words below it, and a tag with the price in
 * the corner. Build makes a MapKeeper whose fields are the card's own labels and groups, then puts
 * the keeper and those labels into one element, so that a text written through the keeper appears
 * on the card. Until then the labels are empty or at zero.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A place to drive in: its picture, and either what one has done there or what it costs.</summary>
static class PlaceCard
{
    /// <summary>
    /// Template gets Build as a delegate. A direct call here would run before figures, which is
    /// initialised after this field and which Build needs.
    /// </summary>
    public static readonly Template Template = new("Map", Build);

    static readonly TextStyle figures = new(34, Weight.Bold, 1.2f, -0.02f);

    static SceneObject Build()
    {
        var keeper = new MapKeeper
        {
            mapTexture = new Picture("", Fit.Cover).Fill(bottom: 270), titleLabel = new("", TextStyle.Heading),
            textLabel = new("", TextStyle.Body, Palette.AsphaltLight) { IsParagraph = true }, costLabel = new("", TextStyle.Strong), bestScoreLabel = new("0", figures),
            bestScoreWords = new("", TextStyle.Small, Palette.AsphaltLight), bestPlaceLabel = new("", TextStyle.Small, Palette.AsphaltLight),
            totalDriftLabel = new("0", TextStyle.Small, Palette.AsphaltLight), totalDriftKMLabel = new("KM", TextStyle.Small, Palette.AsphaltLight),
        };
        keeper.lockedParent = new Row(10) { new Icon("lock", 24), new Icon("money", 24, Palette.Amber), keeper.costLabel }
            .On(Skin.Tag).In(Palette.Pure).Padded(20, 0).High(48).TopRight(24, 24);
        keeper.driftParent = new Row(6) { new Text("Drifted", TextStyle.Small, Palette.AsphaltLight), keeper.totalDriftLabel, keeper.totalDriftKMLabel };
        keeper.foundLabel = new("", TextStyle.Small, Palette.AsphaltLight);
        keeper.unlockedParent = new Column
        {
            keeper.bestScoreWords, keeper.bestScoreLabel, keeper.bestPlaceLabel, keeper.foundLabel,
            keeper.driftParent,
        }.Aligned(0, 0);
        (keeper.eventsLabel, keeper.diamondsLabel) = (new("", figures), new("", TextStyle.Small, Palette.AsphaltLight));
        keeper.offerParent = new Column
        {
            new Text("Waiting there", TextStyle.Small, Palette.AsphaltLight), keeper.eventsLabel, keeper.diamondsLabel,
        }.Aligned(0, 0);
        // The sizes hang together: in a card 640 high the picture ends 270 above the lower edge,
        // at 370, and the words begin at 396, which leaves a gap of 26. Whoever changes one of the
        // three has to change the others.
        return new Element("Map")
        {
            keeper, new MapButton(), keeper.mapTexture,
            new Column(16) { new Column(4) { keeper.titleLabel, keeper.textLabel }, keeper.unlockedParent, keeper.offerParent }.Fill(32, 396, 32),
            keeper.lockedParent,
        }.On(Skin.Floating with { Face = Palette.Pure }).Clipped().Clickable(static () => { }).Sized(620, 640).Centre();
    }
}
