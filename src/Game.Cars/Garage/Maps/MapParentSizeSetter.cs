using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>All cards stand side by side; the one that is meant is the largest, and the current one.</summary>
public sealed class MapParentSizeSetter : Component
{
    public MainGarageManager mgm = null!;

    const float Wide = 620, Gap = 24;       // units of the largest card, and between two

    /// <summary>Between cards, in the unit in which their size falls off with the distance from the middle.</summary>
    public const float Apart = 1.35f;

    public static float ScaleAt(float distance) => 1 / Math.Clamp((MathF.Abs(distance) + 1) / 1.25f, 1, 1.8f);

    protected override void Frame()
    {
        var scroll = Object.Get<MapScroll>();
        var (largest, current, width) = (0f, 0, -Gap);
        for (int i = 0; i < mgm.maps.mapKeepers.Length; i++)
        {
            float scale = mgm.maps.mapParents[i].Scale = ScaleAt((i - scroll.Middle) * Apart);
            width += scale * Wide + Gap;
            if (scale > largest) (largest, current) = (scale, i);
        }
        float left = -width / 2;
        foreach (var card in mgm.maps.mapParents)
        {
            card.Shift = new(left + card.Scale * Wide / 2, 0);
            left += card.Scale * Wide + Gap;
        }
        mgm.maps.ShowCurrentMap(current);
    }
}
