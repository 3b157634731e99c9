/*
 * A clickable word for a row of choices. It holds no flag of its own: whoever gives it a skin
 * makes it look chosen, and Draw picks the ink by that.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class Pick : Element
{
    /// <summary>
    /// Others is three nulls, which means no skin.
    /// </summary>
    public static readonly Skin?[] Chosen = [Skin.Chosen, Skin.Chosen, Skin.Chosen], Others = new Skin?[3];

    readonly Text words;

    public Pick(string words, Action clicked) : base(words)
    {
        this.words = new Text(words, new TextStyle(23, Weight.Bold)) { Side = 0.5f }.Fill();
        this.High(60).Growing().Clickable(clicked);
        IsFocusable = true;
        Add(this.words);
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        words.Ink = Skin == null ? Palette.AsphaltLight : Palette.Black;
    }
}
