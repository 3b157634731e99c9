using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The whole screen behind the other controls.</summary>
public sealed class LookPad : Element
{
    const float Beyond = -4000;         // its panel keeps a margin, and is narrower than the widest windows

    public readonly TouchPad Pad = new() { HorizontalAxisName = "Horizontal_R", VerticalAxisName = "Vertical_R" };

    public LookPad() : base("Look")
    {
        this.Fill(Beyond, Beyond, Beyond, Beyond);
        Add(Pad);
    }
}
