using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The whole display or a window. Alt and Enter change it anywhere, so the switch follows.</summary>
public sealed class FullScreenLine : Row
{
    readonly Toggle whole = new();

    public FullScreenLine() : base(0)
    {
        this.High(92);
        var chord = new Row(8) { new KeyCap(Key.LeftAlt) { IsOfBoard = true }, new KeyCap(Key.Enter) { IsOfBoard = true } };
        Add(new SettingLine("Full screen", whole), new Space(24), chord);
        Add(new OfBoard(chord));
        whole.Changed += value => World.Graphics.IsFullScreen = value;
    }

    protected override void Frame()
    {
        if (whole.Value != World.Graphics.IsFullScreen) whole.Show(World.Graphics.IsFullScreen);
    }
}
