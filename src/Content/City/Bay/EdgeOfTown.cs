namespace RooftopRedline.Content;

/// <summary>
/// Where the city ends lights hang in the air, and whoever comes near sees them: nobody shall run on the spot, or hang in the sky, without knowing why.
/// </summary>
public sealed class EdgeOfTown : Component
{
    const float Seen = 18, Reached = 8;                 // metres from which he sees them, and from which words tell it: red dots alone look like a mistake
    const float Apart = 0.9f, Size = 0.45f;             // metres from light to light, and across the largest
    const int Across = 16, Up = 10;                     // of them to each side of the one before him
    const float Brightest = 0.85f;                      // opacity
    const string Lamp = "lamp_red";
    const float Drives = 4, Against = 0.3f;             // metres per second; share of his way that leads outwards
    const float Touches = 1.5f;                         // metres
    const float Fades = 3;                              // share in a second

    MovingModel lights = null!;
    Vector3 before;
    float counts = 1;                                   // 0 for whoever only passes

    /// <summary>He stands before it and gets no farther.</summary>
    public bool IsReached { get; private set; }

    public static SceneObject Build() => new("Edge")
    {
        new EdgeOfTown(),
        new SceneObject("Lights", isOn: false) { new MovingModel(Lights()) { CastsShadow = false, KeepsDetail = true }.Shine(Lamp, 1) },
    };

    /// <summary>Smaller and smaller towards the rim, so that nobody sees where they end.</summary>
    static Mesh Lights()
    {
        var mesh = new MeshBuilder("Edge", World.Current.Graphics.Materials) { Colour = Engine.Ui.Palette.Red, Material = Lamp };
        for (int x = -Across; x <= Across; x++)
            for (int y = -Up; y <= Up; y++)
            {
                float half = Size / 2 * (1 - new Vector2(x / (Across + 1f), y / (Up + 1f)).Length());
                if (half <= 0 || (x + y) % 2 != 0) continue;
                var at = new Vector3(x, y, 0) * Apart;
                Vector3 aside = new(half, 0, 0), above = new(0, half, 0);
                mesh.Face(at - aside, at + above, at + aside, at - above).Face(at - above, at + aside, at + above, at - aside);
            }
        return mesh.Finish();
    }

    protected override void Created() => lights = Object.FindBelow<MovingModel>(alsoInactive: true)!;

    protected override void Late()
    {
        if (MiniMap.Instance?.Target is not { IsAlive: true } player) return;          // the hero, or what he drives
        var here = player.Transform.Position;
        bool isEastOrWest = CityObjects.RoomBeyond(here.X) < CityObjects.RoomBeyond(here.Z);
        float away = CityObjects.RoomBeyond(isEastOrWest ? here.X : here.Z);
        var outwards = isEastOrWest ? new Vector3(MathF.Sign(here.X), 0, 0) : new(0, 0, MathF.Sign(here.Z));
        counts = Blend.Linear(counts, PassesBy(here, outwards) && away > Touches ? 0 : 1, Clock.Share(Fades));
        IsReached = away < Reached && counts > 0.5f;
        lights.Opacity = Brightest * Math.Clamp(1 - away / Seen, 0, 1) * counts;
        if (!(lights.Object.IsOn = away < Seen && counts > 0.05f)) return;
        var middle = new Vector3(Fixed(here.X), Fixed(here.Y), Fixed(here.Z));
        lights.Transform.Place(middle + outwards * CityObjects.RoomBeyond(isEastOrWest ? middle.X : middle.Z), Rotations.Looking(outwards)!.Value);
    }

    /// <summary>The eastern road runs along it, and nobody there wants to leave.</summary>
    bool PassesBy(Vector3 here, Vector3 outwards)
    {
        var way = (here - before).Level;
        before = here;
        return way.Length() > Drives * Clock.FrameTime && Vector3.Dot(way.Normalized, outwards) < Against;
    }

    /// <summary>They stay where they are while he walks along.</summary>
    static float Fixed(float place) => MathF.Round(place / (2 * Apart)) * 2 * Apart;
}
