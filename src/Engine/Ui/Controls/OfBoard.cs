namespace RooftopRedline.Engine.Ui;

/// <summary>Parts of its element that say nothing to whoever holds a gamepad.</summary>
public sealed class OfBoard(params Element[] parts) : Component
{
    /// <summary>Parts that speak to nobody else.</summary>
    public Element[] OfPad = [];

    protected internal override void Enabled()
    {
        World.Screen.HandChanged += Show;
        Show();
    }

    protected internal override void Disabled() => World.Screen.HandChanged -= Show;

    void Show()
    {
        bool hasPad = World.Screen.Hand == Hand.Pad;
        foreach (var part in parts) part.IsShown = !hasPad;
        foreach (var part in OfPad) part.IsShown = hasPad;
    }
}
