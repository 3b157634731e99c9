using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The ring from above, with everybody who drives on it.</summary>
sealed class RaceMap : Element
{
    const float Road = 7, Edge = 12, Bead = 5, Racing = 15, Mine = 20;          // units

    readonly UiManager race;
    readonly List<Vector2> beads = [];
    Vector2 drawnFor, middle;
    float scale;

    public RaceMap(UiManager race) : base("Map")
    {
        this.race = race;
        this.Sized(210);
    }

    protected override void Draw(Quads quads)
    {
        if (race.carControl[0] is not { _waypointManager: { } track }) return;
        if (drawnFor != Rect.Size) Lay(track);
        foreach (var bead in beads) quads.Box(Around(bead, Edge), Palette.Pure, Edge);
        foreach (var bead in beads) quads.Box(Around(bead, Road), Palette.AsphaltLight, Road);
        for (int i = race.car.Length - 1; i >= 0; i--)
        {
            var (at, size) = (OnPaper(race.car[i].Transform.Position), i == 0 ? Mine : Racing);
            quads.Box(Around(at, size + 5), Palette.Pure, size);
            quads.Box(Around(at, size), i == 0 ? Palette.Red : PaletteColours.Find(Racer.Rivals[i - 1].Paint)!.Value, size);
        }
    }

    static Rect Around(Vector2 middle, float size) => new(middle.X - size / 2, middle.Y - size / 2, size, size);

    Vector2 OnPaper(Vector3 place) => (new Vector2(place.X, place.Z) - middle) * scale + Rect.Size / 2;

    /// <summary>As large as fits, with north above.</summary>
    void Lay(WaypointManager track)
    {
        drawnFor = Rect.Size;
        beads.Clear();
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var marker in track.Waypoints)
        {
            var at = new Vector2(marker.Position.X, marker.Position.Z);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        middle = (low + high) / 2;
        var (size, room) = (high - low, Rect.Size - new Vector2(Mine * 1.5f));
        scale = MathF.Min(room.X / size.X, room.Y / size.Y);
        for (float way = 0; way < track.Length; way += Bead / scale) beads.Add(OnPaper(track.GetRoutePosition(way)));
    }
}
