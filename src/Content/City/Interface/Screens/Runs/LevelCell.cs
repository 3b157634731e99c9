using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One run in the list: its number, its name and its stars. A locked one says only where it stands.</summary>
sealed class LevelCell : Card
{
    public static readonly Template Template = new("Level", static () => new LevelCell().Object);

    static readonly TextStyle figure = new(72, Weight.Bold, 1, -0.04f);

    readonly Text number = new("", figure), name = new("", TextStyle.SmallStrong);
    readonly StarRow stars = new(34, 4);
    readonly Icon shut = new Icon("lock", 36).Hidden();
    readonly LevelButtonController level;

    LevelCell() : base("Level")
    {
        Add(new Column(10) { number, stars, shut, name }.Aligned(0.5f, 0.5f).Centre());
        this.High(218);
        level = new LevelButtonController { Stars = stars.Won, LevelText = number, Button = this };
        Clicked = _ => level.SelectLevel();
        Add(level);
    }

    public int Level => level.Level;

    protected override void Started()
    {
        name.Value = RoofRuns.All[Level - 1].Name;
        (stars.IsShown, shut.IsShown) = (IsUsable, !IsUsable);
        if (IsUsable) return;
        (Skin, Ink) = (Skin! with { Face = Palette.Cream }, Palette.Steel);
    }
}
