using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// The hero's face for talks, taken anew when he has changed his clothes or is somebody else. In those of his first day the drawn one will do.
/// </summary>
sealed class HeroPortrait : Component
{
    const int Side = 384;                                   // pixels
    const float Wide = 12.3f;                               // degrees that the camera sees

    static readonly Vector3 booth = new(0, -300, 0);        // where nobody comes by
    const float Tall = 1.66f;                               // metres: who is taller or smaller has his face elsewhere

    static readonly Vector3 face = new(-0.045f, 1.56f, 0), eye = new(0.7f, 1.62f, 2.9f);
    static readonly Colour ground = Colour.FromHex(0x6CA5A1);
    static readonly PerWorld<HeroPortrait?> instance = new();

    readonly CameraTexture picture = new("Teo", Side, Side);
    SceneObject? sitter;
    Camera camera = null!;
    string worn = "";

    protected override void Created() => instance.Value = this;

    /// <summary>None while he looks as he is drawn.</summary>
    public static Texture? Take()
    {
        var clothes = PlayerStoreProfile.CurrentLoadout.GetEquipedSkinIDs();
        var other = StuffManager.ActivePowerUps.OfType<GameItemPlayerChanger>().FirstOrDefault()?.PreviewVariables.PreviewModel;
        if (instance.Living is not { } studio || other == null && clothes.TrueForAll(Clothes.First.Contains)) return null;
        string all = other?.Name ?? string.Join(' ', clothes);
        if (all != studio.worn) studio.Seat(other);
        studio.worn = all;
        return studio.picture;
    }

    void Seat(Template? other)
    {
        sitter?.Destroy();
        // As in everybody else's portrait, at any hour.
        var light = new OwnLight(World.Graphics, new() { ToSun = new Vector3(0.75f, 0.55f, 1).Normalized });
        camera = new()
        {
            FieldOfView = Wide, Background = CameraBackground.Colour, Colour = ground, Far = 20, Target = picture, IsOn = false, Begins = light.Begin, Ends = light.End,
        };
        var dummy = other?.Build() ?? ShopDummy.Build();
        sitter = new("Booth", booth) { dummy, new SceneObject("Eye") { camera } };
        Object.Add(sitter);
        dummy.Find<Animator>()?.Play(nameof(PreviewAnimType.Idle));
        if (other == null) PreviewManager.Dress(dummy.Get<StuffHelper>(), null);
        float size = other == null ? 1 : dummy.Get<MovingModel>().Mesh.Bounds.High.Y / Tall;
        camera.Transform.LocalPosition = eye * size;
        camera.Transform.LookAt(booth + face * size);
    }

    /// <summary>Also while the game stands still, since people talk then.</summary>
    protected override void Frame()
    {
        if (sitter == null) return;
        if (!sitter.FindBelow<MovingModel>()!.IsVisible)
        {
            camera.DrawOnce();
            return;
        }
        sitter.Destroy();
        sitter = null;
    }
}
