using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Makes the card in the middle the largest one, and the current one.</summary>
public sealed class MapParentSizeSetter : Component
{
    public MainGarageManager mgm = null!;

    /// <summary>Between cards, in the unit in which their size falls off with the distance from the middle.</summary>
    public const float Apart = 1.35f;

    public static float ScaleAt(float distance) => 1 / Math.Clamp((MathF.Abs(distance) + 1) / 1.25f, 1, 1.8f);

    protected override void Frame()
    {
        var scroll = Object.Get<MapScroll>();
        var (largest, current) = (0f, 0);
        for (int i = 0; i < mgm.maps.mapKeepers.Length; i++)
        {
            float away = i - scroll.Middle, scale = ScaleAt(away * Apart);
            var card = mgm.maps.mapParents[i];
            (card.Scale, card.Shift) = (scale, new(away * scroll.Apart, 0));
            if (scale > largest) (largest, current) = (scale, i);
        }
        mgm.maps.ShowCurrentMap(current);
    }
}
