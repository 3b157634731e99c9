using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A few words in a groove; the white block lies on those that somebody has given its look.</summary>
public sealed class PickRow : Row
{
    public PickRow(params ReadOnlySpan<Pick> picks) : base(0)
    {
        this.On(Skin.Choice).Padded(6, 6).High(72).Growing();
        foreach (var pick in picks) Add(pick);
    }
}
