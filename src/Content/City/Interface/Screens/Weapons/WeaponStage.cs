/*
 * Shows the card it is given in large: Show copies tint, portrait, sign and texts, and slides them
 * in if the card is another one.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Shows one weapon as large as it deserves.</summary>
sealed class WeaponStage : Element
{
    readonly Picture picture = new("", Fit.Contain);
    readonly Icon sign = new("lock", 150, Palette.Pure);
    readonly Text title = new("", TextStyle.Title), words = new("", ink: Palette.Charcoal) { IsParagraph = true };
    readonly Column says;
    WeaponCard? shown;

    public WeaponStage() : base("Stage")
    {
        says = new Column(14) { title, words };
        Add(new Picture("arrows") { Ratio = 100f / 110, Tint = Palette.Pure.Fade(0.34f) }.Wide(620).Right(60));
        Add(sign.Right(280), picture.Sized(600, 400).Right(70), says.Wide(620).Left(56));
        // The picture is 400 high and the weapon panel gives the stage 372, so the rest is cut
        // off.
        this.Clipped();
    }

    public void Show(WeaponCard card)
    {
        Skin = Skin.Card with { Face = card.Tint };
        (picture.Texture, picture.IsShown, sign.IsShown, sign.Sign) = (card.Portrait, card.Portrait != null, card.Portrait == null, card.Sign);
        title.Write($"{card.Title}");
        words.Write($"{card.Words}");
        // The contents are already written by now, so a slot just bought is updated in place,
        // without sliding in again.
        if (shown == card) return;
        shown = card;
        picture.Play(Motion.Across, 60, 0, 0.32f, Ease.OutQuint).Play(Motion.Alpha, 0, 1, 0.18f);
        says.Play(Motion.Across, -24, 0, 0.32f, Ease.OutQuint).Play(Motion.Alpha, 0, 1, 0.18f);
    }
}
