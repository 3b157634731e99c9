using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The arrow that floats above the hero: two strips of red paper, folded like those on his back.</summary>
static class DirectionSign
{
    const float Length = 0.42f, Breadth = 0.34f, Thick = 0.05f;        // metres
    const string Lamp = "lamp_red";
    const float Glow = 0.75f;                       // so that it is red against the sky, too

    public static SceneObject Build() => new("Direction", isOn: false)
    {
        new DirectionArrow { Shift = new(0, 1.15f, 0), AnimSpeed = 0.09f },
        new MovingModel(Arrow()).Shine(Lamp, Glow),
    };

    static Mesh Arrow()
    {
        var mesh = new MeshBuilder("Direction", World.Current.Graphics.Materials) { Colour = Palette.Red, Material = Lamp };
        foreach (float at in (ReadOnlySpan<float>)[0, -0.26f])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foreach (int face in (ReadOnlySpan<int>)[-1, 1]) AddWing(mesh, at, side, face);
        return mesh.Finish();
    }

    /// <summary>A slanted strip, seen from above and from below.</summary>
    static void AddWing(MeshBuilder mesh, float at, int side, int face)
    {
        float y = face * Thick / 2;
        Vector3 tip = new(0, y, at + Length), heel = new(0, y, at + Length - 0.17f);
        Vector3 end = new(side * Breadth, y, at), inner = new(side * Breadth, y, at - 0.17f);
        if (side * face > 0) mesh.Face(tip, end, inner, heel);
        else mesh.Face(tip, heel, inner, end);
    }
}
