using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A sheet that floats beside the car, with what one can do to it and what one owns.</summary>
public class SidePanel : Column
{
    public const float Width = 540, Margin = 40;

    protected readonly Text Heading = new("", TextStyle.SmallHeading);

    public SidePanel(string name) : base(20)
    {
        this.Named(name).On(Skin.Floating).In(Palette.Black).Padded(40, 36).Right(Margin).Wide(Width).FullHeight(Margin, Margin);
        Catches = true;
        Add(new Row(10)
        {
            Heading, new Space(), new Icon("money", 28, Palette.Ochre), new SavedAmount(SavedKeys.Cash), new Space(12),
            new Icon("diamond", 28, Palette.Sea), new SavedAmount(SavedKeys.Diamond),
        }.High(48));
    }
}
