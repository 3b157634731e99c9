/*
 * Each frame the sheet is filled with the words for one sign and laid below it, or stays hidden.
 * While the keys are in use it is the sign that MapKeys means, or else one that the map finds at
 * the cross; otherwise it is one under the mouse, while that is over the pad. WordsFor decides
 * which signs count: those without an entry in CityMarks.Legend get no note.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says what lies under the mouse, or under the cross of the keys.</summary>
sealed class MapNote : Element
{
    const float Below = 46;             // units from the sign's middle
    const float Hovers = 4, Storey = 3; // metres that a sign may stand above its place, and that a roof is above the street

    readonly Text name = new("", TextStyle.Strong), kind = new("", TextStyle.Small, Palette.AsphaltLight),
        roof = new("On a roof", TextStyle.Small, Palette.AsphaltLight), marked = new("Your mark", TextStyle.SmallStrong, CityMarks.Own);
    readonly Column sheet;
    readonly TouchPadForUserMark pad;
    readonly MapKeys keys;

    public MapNote(TouchPadForUserMark pad, MapKeys keys) : base("Note")
    {
        (this.pad, this.keys) = (pad, keys);
        this.Fill();
        IsTouchable = false;
        Add(sheet = new Column(2) { name, kind, roof, marked }.On(Skin.Floating).Padded(24, 16).Centre());
    }

    protected override void Late()
    {
        sheet.Alpha = 0;
        if (MiniMap.Instance is not { } map) return;
        var mouse = Screen.Pointer(Pointer.Mouse);
        if (!keys.IsInUse && mouse.Over != pad.Object.Get<Element>()) return;
        var sign = keys.Meant is { } meant && WordsFor(meant) != null ? meant : map.SignAt(keys.IsInUse ? Vector3.Zero : pad.PositionAddiction(mouse), static sign => WordsFor(sign) != null);
        if (sign == null) return;
        string words = WordsFor(sign)!;
        (name.Value, kind.Value, kind.IsShown) = sign.Title == "" ? (words, "", false) : (sign.Title, words, true);
        roof.IsShown = IsOnRoof(sign.Position);
        marked.IsShown = !sign.IsPin && map.UserMark.IsOn && map.UserMark.Transform.Position == sign.Position;       // its pin stands above the sign
        var way = sign.Position - map.Transform.Position;
        // The sheet hangs by its middle, so half its height goes on top: its upper edge stays 46
        // units below the sign, however many lines are shown.
        sheet.Shift = new Vector2(way.X, way.Z) * (Rect.Height / 2 / map.OrthographicSize) - Vector2.UnitY * (Below + sheet.Rect.Height / 2);
        sheet.Alpha = 1;
    }

    /// <summary>
    /// The first ray has to meet a static object within 4 metres, the second no terrain within 3
    /// metres below that. A slab 1 metre above the ground is no roof, one at 5 metres is.
    /// </summary>
    bool IsOnRoof(Vector3 place)
        => World.Physics.Queries.Ray(place, -Vector3.UnitY, Hovers, out var below, Layers.Ground, withTriggers: false)
            && below.Collider.Layer == Layers.SimpleStaticObject
            && !World.Physics.Queries.Ray(below.Point, -Vector3.UnitY, Storey, out _, Layers.Mask(Layers.Terrain), withTriggers: false);

    static string? WordsFor(MapSprite sign)
    {
        foreach (var (known, words, _) in CityMarks.Legend)
            if (known == sign.Sign) return words;
        return null;
    }
}
