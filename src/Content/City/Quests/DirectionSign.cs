using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The arrow that floats above what the hero drives, bent like those on road signs: a stem towards him, and from its end the way on. On a white rim, since
/// half the town is red.
/// </summary>
static class DirectionSign
{
    const float Strip = 0.17f, Stem = 0.36f, Arm = 0.26f;      // metres: how broad it is, and its two halves without the head
    const float Head = 0.3f, Broad = 0.27f;
    const float Bend = 0.2f;                        // of the way back, to the middle of its strip
    const float Rim = 0.04f, Thick = 0.04f;
    const string Lamp = "lamp_red";
    const float Glow = 0.6f;                        // so that it is red against the sky, too

    public static SceneObject Build()
    {
        SceneObject arm = Sheet("Arm", "Way on", AddArm), back = Sheet("Back", "Way back", AddWayBack), ahead = Sheet("Ahead", "Way here", AddStem);
        ahead.Add(arm);
        var paper = new SceneObject("Paper") { new LeansToEye { Lean = 70, TurnsWithIt = false }, ahead, back };
        return new("Direction", isOn: false)
        {
            new DirectionArrow { Shift = new(0, 1.05f, 0), AnimSpeed = 0.09f, Paper = paper, Ahead = ahead, Arm = arm, Back = back, StreetFrom = MapWay.SignToQuest },
            paper,
        };
    }

    /// <summary>Red upon white.</summary>
    static SceneObject Sheet(string name, string shape, Action<MeshBuilder, float, float> add)
    {
        var mesh = new MeshBuilder(shape, World.Current.Graphics.Materials) { Colour = Palette.White };
        add(mesh, Rim, -Thick);
        (mesh.Colour, mesh.Material) = (Palette.Red, Lamp);
        add(mesh, 0, 0);
        return new(name)
        {
            new MovingModel(mesh.Finish()) { CastsShadow = false }.Shine(Lamp, Glow),
            new NearFade { HeadHeight = 0, Gone = 1.4f, Whole = 1.8f },         // or it would fill the picture where he lies
        };
    }

    static void AddStem(MeshBuilder mesh, float rim, float height)
    {
        float half = Strip / 2 + rim;
        AddSheet(mesh, height, [new(-half, 0, 0), new(half, 0, 0), new(half, 0, -Stem - rim), new(-half, 0, -Stem - rim)]);
    }

    /// <summary>It turns about its joint, which is round.</summary>
    static void AddArm(MeshBuilder mesh, float rim, float height)
    {
        const int corners = 12;
        float half = Strip / 2 + rim;
        Span<Vector3> joint = stackalloc Vector3[corners];
        for (int i = 0; i < corners; i++) joint[i] = Round(i * MathF.Tau / corners) * half;
        AddSheet(mesh, height, joint);
        AddSheet(mesh, height, [new(-half, 0, Arm), new(half, 0, Arm), new(half, 0, 0), new(-half, 0, 0)]);
        AddHead(mesh, rim, height, new(0, 0, Arm), 1);
    }

    /// <summary>Up, round to the left, and back down.</summary>
    static void AddWayBack(MeshBuilder mesh, float rim, float height)
    {
        const int steps = 8;
        float half = Strip / 2 + rim;
        for (int step = 0; step < steps; step++)
        {
            var (from, to) = (Round(MathF.PI / 2 - step * MathF.PI / steps), Round(MathF.PI / 2 - (step + 1) * MathF.PI / steps));
            AddSheet(mesh, height, [to * (Bend - half), to * (Bend + half), from * (Bend + half), from * (Bend - half)]);
        }
        AddSheet(mesh, height, [new(Bend - half, 0, 0), new(Bend + half, 0, 0), new(Bend + half, 0, -Stem - rim), new(Bend - half, 0, -Stem - rim)]);
        AddHead(mesh, rim, height, new(-Bend, 0, 0), -1);
    }

    /// <param name="way">Up the sheet above 0, or down.</param>
    static void AddHead(MeshBuilder mesh, float rim, float height, Vector3 foot, int way)
    {
        float beside = Broad + rim * 2, tip = Head + rim * 1.5f;
        AddSheet(mesh, height, [foot + new Vector3(0, 0, tip * way), foot + new Vector3(beside * way, 0, -rim * way), foot + new Vector3(-beside * way, 0, -rim * way)]);
    }

    static Vector3 Round(float turn) => new(MathF.Sin(turn), 0, MathF.Cos(turn));

    /// <param name="round">Its corners, clockwise from above.</param>
    static void AddSheet(MeshBuilder mesh, float height, ReadOnlySpan<Vector3> round)
    {
        Span<Vector3> top = stackalloc Vector3[round.Length], bottom = stackalloc Vector3[round.Length];
        for (int i = 0; i < round.Length; i++) (top[i], bottom[^(i + 1)]) = (round[i] + Vector3.UnitY * height, round[i] + Vector3.UnitY * (height - Thick));
        mesh.Face(top);
        mesh.Face(bottom);
        for (int i = 0; i < round.Length; i++)
        {
            int next = (i + 1) % round.Length;
            mesh.Face(bottom[^(i + 1)], bottom[^(next + 1)], top[next], top[i]);
        }
    }
}
