namespace RooftopRedline.Content;

/// <summary>
/// The ferry that one saves with a bicycle lamp. She comes towards the rocks for as long as that quest runs, and turns while Bruno says so, although
/// time stands still then.
/// </summary>
sealed class NightFerry : Component
{
    const string Quest = "SaltInTheAir", Saved = "salt_end";
    const float Approach = 130, Speed = 4;              // seconds, and metres a second
    const float Turn = 75, Turning = 7;                 // degrees, and seconds
    const float Draught = 0.4f;                         // metres that she lies deeper than at the quay
    const float Calls = 17, Heard = 1200, Deep = 0.45f; // seconds between two blasts of her horn; metres; times that of a lorry

    static readonly Vector3 far = new(-60, 0, -740), near = new(14, 0, -584);
    static readonly Colour warm = Colour.FromHex(0xFFE2A8);

    readonly SceneObject ship = new("Night ferry", isOn: false);
    double begun;
    float turned;

    protected override void Started() => GameEventManager.Instance.Began += Begin;

    void Begin(Qwest quest)
    {
        if (quest.Name != Quest) return;
        if (ship.Children.Count == 0) Build();
        (begun, turned, ship.IsOn) = (Clock.GameTime, 0, true);
        Call();
    }

    void Call()
    {
        if (!ship.IsOn) return;
        World.Audio.Play(SoundKit.Any("horn_truck"), ship.Transform.Position, pitch: Deep, range: Heard);
        After(Calls, Call);
    }

    void Build()
    {
        ship.Add(new SceneObject("Stern") { new MovingModel("Courses/Port/ship_aft") });
        ship.Add(new SceneObject("Bow") { new MovingModel("Courses/Port/ship_fore") });
        AddLamp(new(0, 21, -8), warm, 5);
        // A row on each side of the deck: from the shore one sees by them which way she lies.
        for (int i = 0; i < 9; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddLamp(new(side * MathF.Min(8.9f, 14 - i * 1.5f), 7.2f, -38 + i * 9), warm, 2.2f);
        AddLamp(new(-9, 13, -6), Colour.FromHex(0xFF4A3C), 4);
        AddLamp(new(9, 13, -6), Colour.FromHex(0x3CFF8C), 4);
        World.Add(ship);
    }

    void AddLamp(Vector3 place, Colour colour, float halo)
        => ship.Add(new SceneObject("Lamp", place) { new Glow { Colour = colour, Strength = 1.5f, Reach = 20, Halo = halo } });

    protected override void Frame()
    {
        if (!ship.IsOn) return;
        bool isSaved = DialogManager.Instance is { indexLeprica: > 0, currentDialog.DialogName: Saved };
        if (!isSaved && turned == 0 && !GameEventManager.Instance.Runs(Quest)) ship.IsOn = false;
        var course = near - far;
        if (isSaved || turned > 0) turned += Clock.RealFrameTime;
        float share = turned > 0 ? 1 : Math.Clamp((float)(Clock.GameTime - begun) / Approach, 0, 1);
        float angle = Angles.Heading(course) - Turn * Ease.InOutQuadratic.At(Math.Clamp(turned / Turning, 0, 1));
        var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, angle));
        ship.Transform.Position = Vector3.Lerp(far, near, share) + way * turned * Speed - Vector3.UnitY * Draught;
        ship.Transform.Angles = new(0, angle, 0);
        if (turned > 60) ship.IsOn = false;
    }
}
