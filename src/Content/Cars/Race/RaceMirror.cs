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

    const float Down = 1.5f;                // degrees
    const float Above = 0.6f, Feeler = 2;   // metres over the ground at least, and from where one feels for it

    readonly UiManager race;
    readonly PlainDrawing plain = new(Sight);
    readonly Material glass = new("rear_view");
    readonly CameraTexture texture = new("Rear view", Wide, High);
    readonly Picture picture;
    SceneObject? eye;
    SceneObject place = null!;
    float height, behind;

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
        (height, behind) = (size.High.Y * Height, Behind - size.Low.Z);
        place = World.Add(new SceneObject("Mirror"));
        eye = new SceneObject("Mirror's eye")
        {
            new Camera
            {
                Target = texture, FieldOfView = Lens, Far = Sight, Order = -5, Begins = DrawPlainly, Ends = DrawAsBefore,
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
        if (isRacing && eye != null) HangLevel(race.car[0].Transform);
    }

    /// <summary>However the car leans: from a slope or against a rail one would see the road from below.</summary>
    void HangLevel(Transform car)
    {
        var level = Rotations.About(Vector3.UnitY, car.Angles.Y);
        var at = car.Position + Vector3.Transform(new Vector3(0, height, -behind), level);
        if (World.Physics.Queries.Ray(at + Vector3.UnitY * Feeler, -Vector3.UnitY, Feeler + Above, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false))
            at.Y = MathF.Max(at.Y, ground.Point.Y + Above);
        place.Transform.Place(at, level * Rotations.FromAngles(new(Down, 180, 0)));
    }

    void DrawAsBefore()
    {
        plain.End(World.Graphics);
        foreach (var other in race.car) other.Object.Find<SeenThrough>()?.Show(solid: false);
    }

    void DrawPlainly()
    {
        plain.Begin(World.Graphics);
        foreach (var other in race.car) other.Object.Find<SeenThrough>()?.Show(solid: true);
    }
}
