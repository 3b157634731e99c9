/*
 * Lays out a glass card with an icon, a space and then the name, with the price below the name if
 * one is given; a click runs the open action.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Something about a car that can be changed.</summary>
public sealed class AreaCard : Card
{
    public AreaCard(string name, string icon, Action open, Text? price = null) : base(name)
    {
        Clicked = _ => open();
        this.Growing().FullHeight().On(Skin.Glass).In(Palette.Pure);
        var words = new Column(2) { new Text(name, TextStyle.SmallHeading) }.Aligned(0, 0);
        if (price != null) words.Add(price);
        Add(new Column { new Icon(icon, 56), new Space(), words }.Aligned(0, 0).Fill(24, 24, 20, 20));
    }
}
