using RooftopRedline.Engine.Ui;

/// <summary>A row with an icon and some words.</summary>
public sealed class BonusInfoPrimitive : Component
{
    public Icon? m_Icon;
    public Text? m_Label;

    public void SetIcon(string image) => m_Icon?.Sign = image;

    public void SetLabel(string text) => m_Label?.Value = text;
}
