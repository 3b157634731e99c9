namespace RooftopRedline.Engine.Ui;

/// <summary>Parts of its element that say nothing to whoever holds a gamepad.</summary>
public sealed class OfBoard(params Element[] parts) : Component
{
    protected internal override void Enabled()
    {
        World.Screen.HandChanged += Show;
        Show();
    }

    protected internal override void Disabled() => World.Screen.HandChanged -= Show;

    void Show()
    {
        foreach (var part in parts) part.IsShown = World.Screen.Hand != Hand.Pad;
    }
}
