using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The Line: a red washing line in Saffron Square. A letter hangs on it for each job that waits, and a sign over it leads there.</summary>
[Order(CameraManager.Last + 2)]
sealed class WashingLine : Component
{
    const int Pieces = 14;
    const float Sag = 0.85f, Thick = 0.05f;         // metres
    const float Post = 0.12f, PostHeight = 2.6f;
    const float Hearing = 9;                        // metres from which one notices a new letter
    const float SeenThrough = 0.15f, Fades = 0.12f; // share that one still sees; seconds
    const float Seeing = 30;                        // metres from which the ring shows while another job runs

    static readonly Vector3 west = new(-152.5f, 4.9f, -78.1f), east = new(-143.5f, 4.8f, -78.1f);
    static readonly Colour[] cloths = [Colour.FromHex(0xF4F1EA), Colour.FromHex(0x9CCFB2), Colour.FromHex(0xF0B08D), Colour.FromHex(0x9FD0E6)];

    readonly SceneObject letters = new("Letters"), washing = new("Washing"), rope = new("Rope"), posts = new("Posts");
    readonly QuestLight ring = new();
    readonly SceneObject light = new("Light", isOn: false);
    MarkContainer? sign;
    int hung = -1;
    bool isNear;
    bool isVeiled;                                  // something of it still has to come back
    Vector3 eye;                                    // in the last picture

    public static SceneObject Build() => new("The Line") { new WashingLine() };

    /// <summary>A share of the way from post to post.</summary>
    static Vector3 At(float share) => Vector3.Lerp(west, east, share) - Vector3.UnitY * (Sag * 4 * share * (1 - share));

    /// <summary>In pieces, so that not all of it fades where one hangs before the eye.</summary>
    void StretchRope()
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
            rope.Add(new SceneObject("Rope", position: middle) { new MovingModel(mesh.Finish()) });
        }
    }

    static Mesh Pole()
    {
        var mesh = new MeshBuilder("Post", World.Current.Graphics.Materials) { Colour = Colour.FromHex(0xC49A6C) };
        mesh.Box(new(Post, PostHeight, Post), -Vector3.UnitY * (PostHeight / 2 - Post), edge: 0.02f);
        return mesh.Finish();
    }

    /// <summary>Some always hangs there.</summary>
    void HangWashing()
    {
        for (int i = 0; i < cloths.Length; i++) AddCloth(0.1f + i * 0.07f, cloths[i], new(0.5f, 0.62f));
        for (int i = 0; i < cloths.Length - 1; i++) AddCloth(0.74f + i * 0.07f, cloths[^(i + 1)], new(0.46f, 0.5f));
    }

    void AddCloth(float share, Colour colour, Vector2 size)
    {
        var mesh = new MeshBuilder("Cloth", World.Graphics.Materials) { Colour = colour };
        mesh.Box(new(size.X, size.Y, 0.03f), -Vector3.UnitY * (size.Y / 2), edge: 0.01f);
        mesh.Colour = Colour.FromHex(0xC49A6C);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(0.05f, 0.14f, 0.06f), new(side * size.X * 0.4f, 0.02f, 0), edge: 0.01f);
        washing.Add(new SceneObject("Cloth", position: At(share)) { new MovingModel(mesh.Finish()) });
    }

    protected override void Started()
    {
        HangWashing();
        StretchRope();
        Object.Add(rope);
        var pole = Pole();
        foreach (var end in (ReadOnlySpan<Vector3>)[west, east]) posts.Add(new SceneObject("Post", position: end) { new MovingModel(pole) });
        Object.Add(posts);
        Object.Add(washing);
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
        bool waits = runner.availableQwests.Exists(static quest => quest is { Start.Waits: true, CanBegin: true });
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

    /// <summary>Whoever stands behind it may be in a fight, or speak.</summary>
    protected override void Late()
    {
        if (!isNear && !isVeiled || World.Graphics.MainCamera is not { } camera) return;
        const float jump = 2;                           // metres: the picture shows something else
        bool isCut = Vector3.Distance(eye, camera.Transform.Position) > jump;
        (isVeiled, eye) = (false, camera.Transform.Position);
        var sight = new Leg(eye.Level, (camera.Subject?.Position ?? eye).Level);
        foreach (var things in (ReadOnlySpan<SceneObject>)[rope, posts, washing, letters])
            foreach (var thing in things.Children) Fade(thing, isNear && Hides(thing.Transform.Position.Level, sight), isCut);
    }

    /// <summary>It hangs before him, or right before the eye.</summary>
    static bool Hides(Vector3 thing, Leg sight)
    {
        const float broad = 0.7f, close = 2.2f;         // metres
        return Vector3.Dot(thing - sight.To, sight.Way) < 0
            && (Vector3.Distance(sight.Nearest(thing), thing) < broad || Vector3.Distance(sight.From, thing) < close);
    }

    void Fade(SceneObject thing, bool hides, bool atOnce)
    {
        var look = thing.Get<MovingModel>();
        look.Opacity = Blend.Towards(look.Opacity, hides ? SeenThrough : 1, atOnce ? 1 : Clock.RealFrameTime / Fades);
        isVeiled |= look.Opacity < 1;
    }

    /// <summary>The light shows from where the next job begins.</summary>
    void Hang(int count)
    {
        hung = count;
        ring.Radius = GameEventManager.Instance.availableQwests.Max(static quest => quest.Start?.Reach) ?? QuestPoints.Radius;
        letters.Empty();
        for (int i = 0; i < count; i++)
        {
            var mesh = new MeshBuilder("Letter", World.Graphics.Materials);
            AddLetter(mesh);
            letters.Add(new SceneObject("Letter", position: At(0.5f + (i - (count - 1) / 2f) * 0.07f)) { new MovingModel(mesh.Finish()) });
        }
    }

    static void AddLetter(MeshBuilder mesh)
    {
        mesh.Colour = Palette.Pure;
        mesh.Box(new(0.52f, 0.36f, 0.03f), new(0, -0.2f, 0), edge: 0.01f);
        mesh.Colour = Palette.Red;
        mesh.Box(new(0.1f, 0.1f, 0.05f), new(0, -0.2f, 0), edge: 0.01f);
        mesh.Box(new(0.05f, 0.14f, 0.07f), default, edge: 0.01f);
    }
}
