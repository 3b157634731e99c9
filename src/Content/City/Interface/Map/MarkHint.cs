using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a tap on the map would do to the player's mark: near it, it takes the mark away.</summary>
sealed class MarkHint(TouchPadForUserMark pad, MapKeys keys) : Component
{
    public readonly Text Words = new("Set your mark", TextStyle.Hint);

    protected override void Frame()
    {
        if (MiniMap.Instance is { } map)
            Words.Value = map.TakesMarkAway(keys.IsInUse ? Vector3.Zero : pad.PositionAddiction(World.Screen.Pointer(Pointer.Mouse))) ? "Take your mark away" : "Set your mark";
    }
}
