using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Who comes from behind. It costs a second picture, if a plain one, so slow computers go without.</summary>
sealed class RaceMirror : Element
{
    const int Wide = 540, High = 138;       // units
    const float Rim = 8, Round = 16;
    const float Lens = 18;                  // degrees
    const float Height = 0.85f;             // of the car's
    const float Behind = 0.1f;              // metres from its end, or one would see only that
    const float Sight = 260;                // metres

    static readonly Vector3 back = new(1.5f, 180, 0);

    readonly UiManager race;
    readonly Material glass = new("rear_view");
    readonly CameraTexture texture = new("Rear view", Wide, High);
    readonly Picture picture;
    SceneObject? eye;
    Quality? usual, plain;

    public RaceMirror(UiManager race) : base("Mirror")
    {
        this.race = race;
        this.On(new Skin(Round, Palette.Black) { Shadow = new(6, 10, 0.35f) }).Sized(Wide, High);
        picture = new Picture { Texture = texture, Radius = Round - Rim, IsMirrored = true }.Fill(Rim, Rim, Rim, Rim);
        Add(picture);
    }

    protected override void Enabled() => eye?.IsOn = true;
    protected override void Disabled() => eye?.IsOn = false;

    protected override void Started()
    {
        if (!World.Graphics.Quality.SmoothEdges)
        {
            IsShown = false;
            return;
        }
        var car = race.car[0].Object;
        var size = car.Get<PartKeeperSimple>().partsParentPosition.FindBelow<MovingModel>()!.Mesh.Bounds;
        var place = new SceneObject("Mirror", new(0, size.High.Y * Height, size.Low.Z - Behind), back);
        car.Add(place);
        eye = new SceneObject("Mirror's eye")
        {
            new Camera
            {
                Target = texture, FieldOfView = Lens, Far = Sight, Order = -5, Begins = DrawPlainly, Ends = () => World.Graphics.Quality = usual!,
            },
            new MirrorCam { RearViewMaterial = glass, RearViewOnColor = Palette.Pure, mirrorTarget = place.Transform },
        };
        car.Add(eye);                       // so that it is drawn between two steps, as the car is
    }

    /// <summary>Before the line nobody comes, and the lamps and the gantry are more to look at.</summary>
    protected override void Frame()
    {
        bool isRacing = race.carControl[0]._progressDistance > 0;
        Alpha = isRacing ? 1 : 0;
        eye?.IsOn = isRacing;
        picture.Tint = glass.Colour;
    }

    /// <summary>Without shadows and what else nobody sees in a hand's breadth.</summary>
    void DrawPlainly()
    {
        var graphics = World.Graphics;
        if (usual != graphics.Quality) plain = null;
        usual = graphics.Quality;
        graphics.Quality = plain ??= usual with
        {
            ShadowSamples = 0, Gloss = false, Lavish = false, SmoothEdges = false, Sharpness = 1, SmallReach = 60, FullReach = 20, FineReach = 5,
            MovingReach = 10, Reach = Sight,
        };
    }
}
