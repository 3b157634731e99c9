namespace RooftopRedline.Engine.Ui;

/// <summary>How the buttons of a gamepad are drawn: by where they lie, since their letters differ from maker to maker.</summary>
public static class PadSign
{
    public static readonly Skin Block = new(99, Palette.Charcoal);

    const float Away = 0.25f, Dot = 0.16f, Meant = 0.36f, Arm = 0.26f, MeantArm = 0.34f, StickSize = 0.7f;       // shares of the sign's height

    static readonly Colour faint = Palette.Pure.Fade(0.35f), fainter = Palette.Pure.Fade(0.22f);
    static readonly (PadButtons Thumb, PadButtons Cross, Vector2 Way)[] places =
    [
        (PadButtons.South, PadButtons.Down, -Vector2.UnitY), (PadButtons.East, PadButtons.Right, Vector2.UnitX),
        (PadButtons.West, PadButtons.Left, -Vector2.UnitX), (PadButtons.North, PadButtons.Up, Vector2.UnitY),
    ];

    /// <summary>Empty for those that are drawn.</summary>
    public static string Words(PadButtons button) => button switch
    {
        PadButtons.LeftShoulder => "L1",
        PadButtons.RightShoulder => "R1",
        PadButtons.LeftTrigger => "L2",
        PadButtons.RightTrigger => "R2",
        PadButtons.LeftStick => "L3",
        PadButtons.RightStick => "R3",
        PadButtons.Start => "Start",
        PadButtons.Back => "Select",
        _ => "",
    };

    /// <summary>Four dots for the right thumb, a cross for the left one; the one that is meant is large and bright.</summary>
    public static void Draw(Quads quads, Rect whole, PadButtons button)
    {
        if (Words(button) != "") return;
        bool isCross = button >= PadButtons.Up;
        foreach (var (thumb, cross, way) in places)
        {
            bool isMeant = button == thumb || button == cross;
            float size = whole.Height * (isCross ? isMeant ? MeantArm : Arm : isMeant ? Meant : Dot);
            var middle = whole.Centre + way * whole.Height * (isCross ? Arm * 1.1f : Away);
            var reach = isCross ? Vector2.Abs(way) * size * 0.35f : Vector2.Zero;           // an arm is longer than wide
            quads.Box(new(middle.X - size / 2 - reach.X / 2, middle.Y - size / 2 - reach.Y / 2, size + reach.X, size + reach.Y),
                isMeant ? Palette.Pure : isCross ? fainter : faint, isCross ? 2 : 99);
        }
    }

    /// <summary>The left stick, leaning; y down.</summary>
    public static void DrawStick(Quads quads, Rect whole, Vector2 way)
    {
        float size = whole.Height * StickSize, knob = size / 2;
        var middle = whole.Centre + way * (size - knob) / 2;
        quads.Box(new(whole.Centre.X - size / 2, whole.Centre.Y - size / 2, size, size), faint, size / 2);
        quads.Box(new(middle.X - knob / 2, middle.Y - knob / 2, knob, knob), Palette.Pure, knob / 2);
    }
}
