using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>Explains the signs of the map, but only those that lie on it.</summary>
public sealed class MapLegendManager : Component
{
    public required (string Sign, Element Line)[] Lines;

    protected override void Enabled() => Refresh();
    protected override void Frame() => Refresh();

    void Refresh()
    {
        if (MiniMap.Instance is not { } map) return;
        foreach (var (sign, line) in Lines)
        {
            bool isThere = false;
            foreach (var sprite in map.Sprites) isThere |= sprite.IsOn && sprite.Sign == sign;
            line.IsShown = isThere;
        }
    }
}
