/*
 * Lays a strip with icon, words and a close button along the top edge. CrossPromotionPanel gets
 * the same icon and text that stand in the row, and answers both clicks: the strip opens its link,
 * the round button hides it.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A word about another game, along the top edge.</summary>
public sealed class PromoStrip : Element
{
    public PromoStrip(CrossPromoConfig config) : base("Promo")
    {
        var (icon, words) = (new Icon("gift", 40), new Text("", TextStyle.SmallHeading));
        var promo = new CrossPromotionPanel { config = config, imageComponent = icon, textComponent = words };
        this.On(Skin.Sheet).High(96).Top(0).FullWidth().Clickable(promo.GoToLink);
        Add(new Row(20) { icon, words }.Centre());
        Add(Button.Round("close", promo.HidePromo).Right(56));
        Add(promo);
    }
}
