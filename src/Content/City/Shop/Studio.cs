using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Takes portraits of all that lies on the shelves, each in a booth of its own, which goes as soon as its picture is drawn.</summary>
sealed class Studio : Component
{
    const int AtOnce = 2;                                   // new ones in a frame, so that nothing stutters
    const int Width = 320, Height = 256;                    // pixels
    const float Apart = 60;                                 // metres between booths
    const float Wide = 18;                                  // degrees that a camera sees
    const float Above = 0.22f;                              // what stands is seen from a little above
    const string Model = "Model";

    static readonly Box person = new(new(-0.65f, 0, -0.6f), new(0.65f, 1.9f, 0.6f));
    static readonly PerWorld<Studio?> instance = new();
    static readonly PerWorld<Dictionary<int, CameraTexture>> taken = new(static () => []);

    readonly Queue<(GameItem Item, CameraTexture Picture, Colour Ground)> waiting = [];
    readonly List<(SceneObject Booth, Camera Eye, MovingModel Sitter)> booths = [];
    int opened;

    public static Studio? Instance => instance.Living;

    protected override void Created() => instance.Value = this;

    /// <summary>Pictures outlive the shop, so each is taken once.</summary>
    public CameraTexture PictureOf(GameItem item, Colour ground)
    {
        if (taken.Value.TryGetValue(item.ID, out var known)) return known;
        var picture = new CameraTexture(item.ShopVariables.Name, Width, Height);
        waiting.Enqueue((item, picture, ground));
        return taken.Value[item.ID] = picture;
    }

    protected override void Destroyed()
    {
        foreach (var (item, _, _) in waiting) taken.Value.Remove(item.ID);          // there was no time for these
    }

    protected override void Frame()
    {
        for (int i = booths.Count - 1; i >= 0; i--)
        {
            if (!booths[i].Sitter.IsVisible) continue;
            booths[i].Booth.Destroy();
            booths.RemoveAt(i);
        }
        for (int i = 0; i < AtOnce && waiting.Count > 0; i++) Open(waiting.Dequeue());
        foreach (var (_, eye, _) in booths) eye.DrawOnce();
    }

    void Open((GameItem Item, CameraTexture Picture, Colour Ground) order)
    {
        var eye = new Camera
        {
            FieldOfView = Wide, Background = CameraBackground.Colour, Colour = order.Ground, Far = Apart, Target = order.Picture, IsOn = false,
        };
        var booth = new SceneObject("Booth", position: new(Apart * (1 + opened++ % 50), 0, 0)) { new SceneObject("Eye") { eye } };
        Object.Add(booth);
        if (ModelOf(order.Item) is { } model) Seat(booth, eye, model.Build(Model), isCarried: order.Item.Type == ItemsTypes.Weapon);
        else Pose(booth, eye, order.Item);
    }

    /// <summary>Small things for wrists and ankles would get lost on him.</summary>
    static Template? ModelOf(GameItem item)
        => item is GameItemAccessory { PreviewVariables.CameraPosition: not PreviewCameraPositions.WardrobeHead } small ? small.ModelPrefab
        : item.PreviewVariables.PreviewModel;

    /// <summary>What is carried lies across the picture, its end up; everything else shows its front corner.</summary>
    void Seat(SceneObject booth, Camera eye, SceneObject thing, bool isCarried)
    {
        booth.Add(thing);
        var sitter = thing.Get<MovingModel>();
        bool isPerson = thing.Find<Animator>() != null;             // who doesn't stand as he was made
        var box = isPerson ? person : sitter.Mesh.Bounds;
        thing.Transform.LocalRotation = !isCarried ? Rotations.About(Vector3.UnitY, 145)
            : Rotations.About(Vector3.UnitZ, 24) * Rotations.About(Vector3.UnitY, 78)
                * Rotations.About(Vector3.UnitX, box.Size.Y > box.Size.Z ? 90 : 0);
        thing.Transform.LocalPosition = -Vector3.Transform(box.Centre, thing.Transform.LocalRotation);
        Aim(eye, booth.Transform.Position, (isPerson ? box : sitter.Bounds).Size / 2, isCarried ? 0 : Above);
        booths.Add((booth, eye, sitter));
    }

    void Pose(SceneObject booth, Camera eye, GameItem item)
    {
        var dummy = ShopDummy.Build();
        dummy.Transform.LocalRotation = Rotations.About(Vector3.UnitY, 155);
        booth.Add(dummy);
        dummy.Get<Animator>().Play(item.PreviewVariables.PreviewAnimation.ToString());
        PreviewManager.Dress(dummy.Get<StuffHelper>(), item);
        var seen = PartOf(item);
        Aim(eye, booth.Transform.Position + seen.Centre, seen.Size / 2, above: 0);
        booths.Add((booth, eye, dummy.Get<MovingModel>()));
    }

    /// <summary>Clothes are looked at where they are worn.</summary>
    static Box PartOf(GameItem item) => item is not GameItemSkin ? person : item.PreviewVariables.CameraPosition switch
    {
        PreviewCameraPositions.WardrobeHead => new(new(-0.2f, 1.42f, -0.2f), new(0.2f, 1.95f, 0.2f)),
        PreviewCameraPositions.WardrobeLegs => new(new(-0.3f, 0, -0.3f), new(0.3f, 0.95f, 0.3f)),
        _ => new(new(-0.4f, 0.98f, -0.3f), new(0.4f, 1.9f, 0.3f)),
    };

    /// <summary>As near as the whole fits in.</summary>
    static void Aim(Camera eye, Vector3 centre, Vector3 half, float above)
    {
        float tall = MathF.Tan(Wide / 2 * Angles.ToRadians), wide = tall * eye.Target!.Width / eye.Target.Height;
        var from = new Vector3(0, above, -1).Normalized * (MathF.Max(half.Y / tall, half.X / wide) + half.Z) * 1.05f;
        eye.Transform.Place(centre + from, Rotations.Looking(-from)!.Value);
    }
}
