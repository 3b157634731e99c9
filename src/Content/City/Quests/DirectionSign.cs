using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The arrow that floats above the hero: two strips of red paper, folded like those on his back.</summary>
static class DirectionSign
{
    const float Length = 0.3f, Breadth = 0.25f, Thick = 0.045f;       // metres
    const float Strip = 0.125f, Apart = 0.18f;
    const string Lamp = "lamp_red";
    const float Glow = 0.6f;                        // so that it is red against the sky, too

    public static SceneObject Build()
    {
        var paper = new SceneObject("Paper")
        {
            new MovingModel(Arrow()) { CastsShadow = false }.Shine(Lamp, Glow), new LeansToEye(),
            new NearFade { HeadHeight = 0, Gone = 1.4f, Whole = 1.8f },         // or it would fill the picture where he lies
        };
        return new("Direction", isOn: false)
        {
            new DirectionArrow { Shift = new(0, 1.05f, 0), AnimSpeed = 0.09f, Paper = paper, StreetFrom = MapWay.StreetToQuest }, paper,
        };
    }

    static Mesh Arrow()
    {
        var mesh = new MeshBuilder("Direction", World.Current.Graphics.Materials) { Colour = Palette.Red, Material = Lamp };
        foreach (float at in (ReadOnlySpan<float>)[0, -Apart])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddWing(mesh, at, side);
        return mesh.Finish();
    }

    /// <summary>A slanted strip with its edges.</summary>
    static void AddWing(MeshBuilder mesh, float at, int side)
    {
        var up = new Vector3(0, Thick / 2, 0);
        Vector3 tip = new(0, 0, at + Length), heel = new(0, 0, at + Length - Strip);
        Vector3 end = new(side * Breadth, 0, at), inner = new(side * Breadth, 0, at - Strip);
        ReadOnlySpan<Vector3> round = side > 0 ? [tip, end, inner, heel] : [tip, heel, inner, end];
        mesh.Face(round[0] + up, round[1] + up, round[2] + up, round[3] + up);
        mesh.Face(round[3] - up, round[2] - up, round[1] - up, round[0] - up);
        for (int i = 0; i < round.Length; i++)
        {
            var (a, b) = (round[i], round[(i + 1) % round.Length]);
            mesh.Face(a - up, b - up, b + up, a + up);
        }
    }
}
