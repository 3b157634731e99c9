using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A key and a few words at the lower middle, where one looks while one plays.</summary>
public class HintLine : Row
{
    public HintLine(string name, params ReadOnlySpan<Element> parts) : base(12)
    {
        Add(parts);
        this.On(Skin.Glass).Padded(20, 0).High(56).Bottom(0).Named(name);
    }
}
