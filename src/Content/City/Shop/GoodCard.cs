/*
 * Shows one ShopItem as a card and turns clicks, Enter and key focus into a choice in the shop.
 * The Shelf template makes the scrolling grid that such cards fill, with one red frame between
 * them. Enabled writes what stays the same while the card is on, and Frame asks the shop anew for
 * ownership, sale and locks. The GameItem of the inner ShopItem must be set before the card is
 * enabled, since both methods read it.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A thing on its shelf: its portrait, its name, and what stands between the player and it.</summary>
sealed class GoodCard : Card
{
    public static readonly Template Template = new("Good", static () => new GoodCard().Object);

    public static readonly Template Shelf = new("Shelf", static () =>
    {
        var frame = new RedLine(RedLine.Form.Around, 10) { Gap = Palette.White };
        var cards = new Grid(Columns, 20) { frame };
        var shelf = new ScrollView(cards) { Bleed = 16 }.Fill();
        shelf.Add(new ShopCategory { Container = shelf, Content = cards, Choice = frame });
        return shelf.Object;
    });

    const int Columns = 4;
    /// <summary>
    /// Together they make the card's height, 200 + 84 = 284. The lock tag sits 84 + 12 = 96 from
    /// the bottom, so it lies on the portrait and not on the words.
    /// </summary>
    const float Face = 200, Words = 84;

    static readonly TextStyle nameStyle = new(19, Weight.Bold, 1.3f);

    readonly Text name = new("", nameStyle), price = new("", nameStyle), state = new("", TextStyle.Small, Palette.AsphaltLight),
        needs = new("", TextStyle.SmallStrong), off = new("", TextStyle.Small, Palette.Teal);
    readonly Portrait face = new();
    readonly Icon currency = new("money", 23);
    readonly Element cost, tag;
    readonly ShopItem thing;
    /// <summary>
    /// Asked in Enabled and kept, so Frame doesn't ask the shop for it again.
    /// </summary>
    bool lacksGun;

    GoodCard() : base("Good")
    {
        (MarksFocus, Clicked) = (true, Choose);
        this.High(Face + Words);
        Add(face.High(Face).Top(0).FullWidth());
        cost = new Row(8) { currency, price, off };
        Add(new Column { name, cost, state }.Padded(20, 14).High(Words).Bottom(0).FullWidth());
        tag = new Row(6) { new Icon("lock", 18), needs }.On(Skin.Tag).In(Palette.Pure).Padded(11, 3).BottomRight(12, Words + 12);
        Add(tag);
        Add(thing = new ShopItem { Back = this });
    }

    protected override void Enabled()
    {
        var terms = thing.GameItem.ShopVariables;
        name.Value = terms.Name;
        price.Value = StringsUtility.FormatNumber(ShopManager.PriceOf(thing.GameItem));
        off.Write($"{SalesManager.GetSale(thing.GameItem.ID)}% less today");
        lacksGun = ShopManager.Instance!.LacksGun(thing.GameItem);
        (currency.Sign, currency.Ink) = terms.gemPrice ? ("gem", Palette.Rose) : ("money", Palette.Ochre);
    }

    protected override void Frame()
    {
        var (shop, item) = (ShopManager.Instance!, thing.GameItem);
        face.Show(item);
        var terms = item.ShopVariables;
        // A thing can still be sold while it is owned, unless its MaxAmount is 1. An owned thing
        // with MaxAmount 1 shows its state in place of the price; with MaxAmount 5 it keeps the
        // price.
        bool isOwned = shop.BoughtAlredy(item), isSold = !isOwned || terms.MaxAmount != 1;
        (cost.IsShown, state.IsShown) = (isSold && terms.price > 0, !isSold || terms.price == 0);
        // "Take one" is seen only on things with a price of 0, because the state line is hidden
        // while a price is shown.
        state.Value = !isOwned ? "Take one" : StuffManager.AlredyEquiped(item) ? "Equipped" : "Yours";
        off.IsShown = SalesManager.GetSale(item.ID) > 0;
        // Both limits fall away once the thing is owned, while a missing gun still puts the tag
        // on.
        bool vipLow = !isOwned && PlayerInfoManager.VipLevel < terms.VipLvl, levelLow = !isOwned && PlayerInfoManager.Level < terms.playerLvl;
        tag.IsShown = vipLow || levelLow || lacksGun;
        // The tag has room for one reason: level goes before VIP, and VIP before the gun.
        if (levelLow) needs.Write($"Level {terms.playerLvl}");
        else if (vipLow) needs.Value = "For regulars";
        else if (lacksGun) needs.Value = "No gun for it";
    }

    /// <summary>Enter on a chosen card goes on to what can be done with it.</summary>
    void Choose(Pointer pointer)
    {
        if (!pointer.IsKey || ShopManager.Instance!.CurrentSelectedItem != thing) thing.OnClick();      // a second time would take it off him
        if (!pointer.IsKey || ShopManager.Instance!.Links is not { } links) return;
        Element buy = links.BuySelectedItemButton.m_Button, use = links.EquipButton;
        // Equipping goes first when it can be done. It also stands in when there is no buy button,
        // and then the next check stops the focus from going to a button that can't be used.
        if (use is { IsActive: true, CanBeUsed: true } || !buy.IsActive) buy = use;
        if (buy is { IsActive: true, CanBeUsed: true }) Screen.Lead(buy);
    }

    /// <summary>With keys, to stand on a card is to choose it: there is never more than one red frame.</summary>
    protected override void FocusGained(bool byKeys)
    {
        if (byKeys) thing.OnClick();
    }
}
