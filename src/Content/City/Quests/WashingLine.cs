using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The Line: a red washing line in Saffron Square. A letter hangs on it for each job that waits, and a sign over it leads there.</summary>
sealed class WashingLine : Component
{
    const int Pieces = 14;
    const float Sag = 0.85f, Thick = 0.05f;         // metres
    const float Post = 0.12f, PostHeight = 2.6f;
    const float Hearing = 9;                        // metres from which one notices a new letter
    const float Seeing = 30;                        // metres from which the ring shows while another job runs

    static readonly Vector3 west = new(-152.5f, 4.9f, -78.1f), east = new(-143.5f, 4.8f, -78.1f);
    static readonly Colour[] cloths = [Colour.FromHex(0xF4F1EA), Colour.FromHex(0x9CCFB2), Colour.FromHex(0xF0B08D), Colour.FromHex(0x9FD0E6)];

    readonly SceneObject letters = new("Letters");
    readonly QuestLight ring = new();
    readonly SceneObject light = new("Light", isOn: false);
    MarkContainer? sign;
    int hung = -1;
    bool isNear;

    public static SceneObject Build() => new("The Line") { new WashingLine() };

    /// <summary>A share of the way from post to post.</summary>
    static Vector3 At(float share) => Vector3.Lerp(west, east, share) - Vector3.UnitY * (Sag * 4 * share * (1 - share));

    /// <summary>While any of it hangs before him, or right before the eye, the whole line isn't in the picture: he may be in a fight, or speak.</summary>
    static StillBlock Block(IEnumerable<StillPiece> pieces)
        => new(new Box(west with { Y = 0 }, east).Widened(1), [.. pieces.Select(static piece => piece with { GivesWay = true, IsStrung = true, Line = west })]);

    static StillPiece Piece(MeshBuilder mesh, Vector3 place) => new(mesh.Finish(), Detail.Small, Matrix4x4.CreateTranslation(place));

    /// <summary>In pieces: in a box around all of it there is room for whoever stands below.</summary>
    IEnumerable<StillPiece> StretchRope()
    {
        var half = new Vector3(0, Thick / 2, 0);
        var aside = new Vector3(0, 0, Thick / 2);
        for (int i = 0; i < Pieces; i += 2)
        {
            var mesh = new MeshBuilder("Rope", World.Graphics.Materials) { Colour = Palette.Red };
            var middle = At((i + 1f) / Pieces);
            for (int end = i; end < i + 2; end++)
            {
                Vector3 a = At((float)end / Pieces) - middle, b = At((end + 1f) / Pieces) - middle;
                mesh.Face(a - half, a + aside, b + aside, b - half).Face(a + aside, a + half, b + half, b + aside);
                mesh.Face(a + half, a - aside, b - aside, b + half).Face(a - aside, a - half, b - half, b - aside);
            }
            yield return Piece(mesh, middle);
        }
    }

    StillPiece Pole(Vector3 end)
    {
        var mesh = new MeshBuilder("Post", World.Graphics.Materials) { Colour = Colour.FromHex(0xC49A6C) };
        return Piece(mesh.Box(new(Post, PostHeight, Post), -Vector3.UnitY * (PostHeight / 2 - Post), edge: 0.02f), end);
    }

    /// <summary>Some always hangs there.</summary>
    IEnumerable<StillPiece> Washing()
    {
        for (int i = 0; i < cloths.Length; i++) yield return Cloth(0.1f + i * 0.07f, cloths[i], new(0.5f, 0.62f));
        for (int i = 0; i < cloths.Length - 1; i++) yield return Cloth(0.74f + i * 0.07f, cloths[^(i + 1)], new(0.46f, 0.5f));
    }

    StillPiece Cloth(float share, Colour colour, Vector2 size)
    {
        var mesh = new MeshBuilder("Cloth", World.Graphics.Materials) { Colour = colour };
        mesh.Box(new(size.X, size.Y, 0.03f), -Vector3.UnitY * (size.Y / 2), edge: 0.01f);
        mesh.Colour = Colour.FromHex(0xC49A6C);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(0.05f, 0.14f, 0.06f), new(side * size.X * 0.4f, 0.02f, 0), edge: 0.01f);
        return Piece(mesh, At(share));
    }

    protected override void Started()
    {
        Object.Add(new SceneObject("Washing") { Block([.. StretchRope(), .. Washing(), Pole(west), Pole(east)]) });
        Object.Add(letters);
        light.Add(ring);
        Object.Add(light);
        light.Transform.Position = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        sign = UIMarkManager.Instance.AddDinamicMark(null, "Letter");
    }

    protected override void Frame()
    {
        var runner = GameEventManager.Instance;
        int offered = runner.availableQwests.Count;
        bool waits = runner.availableQwests.Exists(static quest => quest is { CanBegin: true, Start: { Waits: true } or { Asks: true } });
        float distance = Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), runner.questnewStartpoint!.Transform.Position);
        bool isBusy = runner.MarkedQwest != null && (distance > Seeing || runner.CurrentTimeQwest != null);
        light.IsOn = waits && !isBusy && RoofRun.Goal == null;
        sign!.Target = light.IsOn ? light.Transform : null;
        if (offered != hung) Hang(offered);
        bool wasNear = isNear;
        isNear = distance < Hearing;
        if (isNear && !wasNear && offered > 0 && runner.CurrentTimeQwest == null)
            World.Audio.Play(SoundKit.Any("quest_offered"));
    }

    /// <summary>The light shows from where the next job begins.</summary>
    void Hang(int count)
    {
        hung = count;
        ring.Radius = GameEventManager.Instance.availableQwests.Max(static quest => quest.Start?.Reach) ?? QuestPoints.Radius;
        letters.Empty();
        letters.Add(new SceneObject("Hung") { Block(Enumerable.Range(0, count).Select(i => Letter(At(0.5f + (i - (count - 1) / 2f) * 0.07f)))) });
    }

    StillPiece Letter(Vector3 place)
    {
        var mesh = new MeshBuilder("Letter", World.Graphics.Materials);
        mesh.Colour = Palette.Pure;
        mesh.Box(new(0.52f, 0.36f, 0.03f), new(0, -0.2f, 0), edge: 0.01f);
        mesh.Colour = Palette.Red;
        mesh.Box(new(0.1f, 0.1f, 0.05f), new(0, -0.2f, 0), edge: 0.01f);
        return Piece(mesh.Box(new(0.05f, 0.14f, 0.07f), default, edge: 0.01f), place);
    }
}
