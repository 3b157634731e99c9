using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The cape from above, the ring on it, and everybody who drives there. Slow computers see the ring alone, on dark paper.</summary>
sealed class RaceMap : Element
{
    const float Size = 280, Rim = 5, Round = 10;        // units, as the map of the drives
    const float Road = 7, Edge = 12, Bead = 5, Racing = 14, Mine = 18, Ring = 4;
    const float Margin = 45;                // metres of land around the ring
    const int Pixels = 540;
    const float PutTogether = 0.15f;        // seconds, after the first look has told what has to be

    readonly UiManager race;
    readonly Material paper = new("mini_map");
    readonly CameraTexture land = new("Cape", Pixels, Pixels);
    readonly List<Vector2> beads = [];
    readonly Colour[] paints = [Palette.Red, .. Racer.Rivals.Select(static rival => PaletteColours.Find(rival.Paint)!.Value)];
    Vector2 middle;
    float scale;                            // units of a metre

    public RaceMap(UiManager race) : base("Map")
    {
        this.race = race;
        this.On(new Skin(Round, Palette.White) { Shadow = new(8, 12, 0.4f) }).Sized(Size);
    }

    protected override void Started()
    {
        var track = race.carControl[0]._waypointManager;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var marker in track.Waypoints)
        {
            var at = new Vector2(marker.Position.X, marker.Position.Z);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        middle = (low + high) / 2;
        float half = MathF.Max(high.X - low.X, high.Y - low.Y) / 2 + Margin;
        scale = (Size / 2 - Rim) / half;
        track.GetRoutePosition(0);          // now it knows its length
        for (float way = 0; way < track.Length; way += Bead / scale) beads.Add(OnPaper(track.GetRoutePosition(way)));
        LookDown(half);
    }

    /// <summary>Once: the land stays as it is.</summary>
    void LookDown(float half)
    {
        var above = World.Add(new SceneObject("Above the cape", new(middle.X, MapEye.High, middle.Y), new(90, 0, 0)));
        var (eye, guide) = (MapEye.Build(land, half), new GpsCam
        {
            MiniMapMaterial = paper, MiniMapOnColor = Palette.Pure, MiniMapOffColor = Palette.Navy, mapTarget = above.Transform,
        });
        var carrier = new SceneObject("Map's eye") { eye, guide };
        guide.transform = carrier.Transform;
        World.Add(carrier);
        if (World.Graphics.Quality.SmoothEdges) After(PutTogether, eye.DrawOnce);
        else carrier.IsOn = false;
    }

    /// <summary>Down where the car's own road lies, so that it hides nobody in a left bend; unless one steers there with a finger.</summary>
    protected override void Frame()
    {
        if (Screen.Hand == Hand.Fingers) this.TopLeft(0, 126);
        else this.BottomLeft(0, 0);
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        if (beads.Count == 0) return;
        var paperRect = Whole.Grown(-Rim);
        var region = paper.Colour == Palette.Pure ? quads.Sheet.Picture(land, Pixels, Pixels, Fit.Stretch) : Region.White;
        quads.Box(paperRect, region, paper.Colour, paper.Colour, Round - Rim);
        foreach (var bead in beads) quads.Box(Around(bead, Edge), Palette.Pure, Edge);
        foreach (var bead in beads) quads.Box(Around(bead, Road), Palette.AsphaltLight, Road);
        for (int i = race.car.Length - 1; i >= 0; i--)
        {
            var (at, size) = (OnPaper(race.car[i].Transform.Position), i == 0 ? Mine : Racing);
            quads.Box(Around(at, size + Ring), Palette.Pure, size);
            quads.Box(Around(at, size), paints[i], size);
        }
    }

    static Rect Around(Vector2 middle, float size) => new(middle.X - size / 2, middle.Y - size / 2, size, size);

    Vector2 OnPaper(Vector3 place) => (new Vector2(place.X, place.Z) - middle) * scale + new Vector2(Size / 2);
}
