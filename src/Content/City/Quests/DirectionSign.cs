using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The arrow that floats above the hero: two strips of red paper, folded like those on his back. Where he has to turn round it is bent like on a road sign.
/// </summary>
static class DirectionSign
{
    const float Length = 0.3f, Breadth = 0.25f, Thick = 0.045f;       // metres
    const float Strip = 0.125f, Apart = 0.18f;
    const float Bend = 0.24f, Stem = 0.3f;          // metres, from the middle of its strip
    const string Lamp = "lamp_red";
    const float Glow = 0.6f;                        // so that it is red against the sky, too

    public static SceneObject Build()
    {
        SceneObject ahead = Sheet("Ahead", Arrow()), back = Sheet("Back", BentArrow());
        var paper = new SceneObject("Paper") { new LeansToEye(), ahead, back };
        return new("Direction", isOn: false)
        {
            new DirectionArrow { Shift = new(0, 1.05f, 0), AnimSpeed = 0.09f, Paper = paper, Ahead = ahead, Back = back, StreetFrom = MapWay.SignToQuest },
            paper,
        };
    }

    static SceneObject Sheet(string name, Mesh shape) => new(name)
    {
        new MovingModel(shape) { CastsShadow = false }.Shine(Lamp, Glow),
        new NearFade { HeadHeight = 0, Gone = 1.4f, Whole = 1.8f },         // or it would fill the picture where he lies
    };

    static MeshBuilder Begin(string name) => new(name, World.Current.Graphics.Materials) { Colour = Palette.Red, Material = Lamp };

    static Mesh Arrow()
    {
        var mesh = Begin("Direction");
        foreach (float at in (ReadOnlySpan<float>)[0, -Apart])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddWing(mesh, at, side);
        return mesh.Finish();
    }

    /// <summary>It leads up, round to the left, and back: for whoever looks at it, the way that it points is down.</summary>
    static Mesh BentArrow()
    {
        const int steps = 8;
        var mesh = Begin("Way back");
        var (inner, outer) = (At(0, -Strip / 2) + Vector3.UnitZ * Stem, At(0, Strip / 2) + Vector3.UnitZ * Stem);
        for (int step = 0; step <= steps; step++)
        {
            var (nextInner, nextOuter) = (At(step * MathF.PI / steps, -Strip / 2), At(step * MathF.PI / steps, Strip / 2));
            AddSheet(mesh, [inner, nextInner, nextOuter, outer]);
            (inner, outer) = (nextInner, nextOuter);
        }
        var middle = new Vector3(Bend, 0, 0);
        AddSheet(mesh, [middle + new Vector3(Strip * 1.5f, 0, 0), middle + new Vector3(-Strip * 1.5f, 0, 0), middle + new Vector3(0, 0, Length)]);
        return mesh.Finish();

        static Vector3 At(float turn, float aside) => new Vector3(-MathF.Cos(turn), 0, -MathF.Sin(turn)) * (Bend + aside);
    }

    /// <summary>A slanted strip with its edges.</summary>
    static void AddWing(MeshBuilder mesh, float at, int side)
    {
        Vector3 tip = new(0, 0, at + Length), heel = new(0, 0, at + Length - Strip);
        Vector3 end = new(side * Breadth, 0, at), inner = new(side * Breadth, 0, at - Strip);
        AddSheet(mesh, side > 0 ? [tip, end, inner, heel] : [tip, heel, inner, end]);
    }

    /// <param name="round">Its corners, clockwise from above.</param>
    static void AddSheet(MeshBuilder mesh, ReadOnlySpan<Vector3> round)
    {
        var up = new Vector3(0, Thick / 2, 0);
        Span<Vector3> top = stackalloc Vector3[round.Length], bottom = stackalloc Vector3[round.Length];
        for (int i = 0; i < round.Length; i++) (top[i], bottom[^(i + 1)]) = (round[i] + up, round[i] - up);
        mesh.Face(top);
        mesh.Face(bottom);
        for (int i = 0; i < round.Length; i++)
        {
            var (a, b) = (round[i], round[(i + 1) % round.Length]);
            mesh.Face(a - up, b - up, b + up, a + up);
        }
    }
}
