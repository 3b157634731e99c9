using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Looks like a key, or a gamepad's button, and names what is neither: the mouse itself, a whole stick.</summary>
sealed class NamedCap : Element
{
    public NamedCap(string words, bool isOfPad = false, float height = 32) : base(words)
    {
        this.On(isOfPad ? PadSign.Block : Skin.Key).Padded(new(12, 0, 12, 2)).High(height);
        Add(new Text(words, TextStyle.SmallStrong, isOfPad ? Palette.Pure : Palette.Black).Centre());
    }
}
