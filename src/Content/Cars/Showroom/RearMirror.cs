namespace RooftopRedline.Content;

/// <summary>
/// What lies behind the car, on the glass of a mirror inside. It costs another picture, if a plain and small one that isn't drawn each time: slow
/// computers go without, and see the sky that is painted there.
/// </summary>
sealed class RearMirror : Component
{
    const float Pause = 1 / 30f;            // seconds between two pictures
    const float PixelsPerMetre = 1500, Lens = 20;           // degrees
    const float High = 1.1f, Behind = 0.1f, Down = 2;       // metres over the road and behind the car's end, or one would see only that; degrees
    const float Sight = 200, Before = 0.004f;               // metres

    readonly PlainDrawing plain = new(Sight);
    readonly Camera eye;

    RearMirror(Camera eye) => (this.eye, eye.Begins, eye.Ends) = (eye, () => plain.Begin(World.Graphics), () => plain.End(World.Graphics));

    /// <param name="room">Of the car's body.</param>
    public static SceneObject Build(MirrorGlass glass, Box room)
    {
        var picture = new CameraTexture("Rear view", (int)(glass.Wide * PixelsPerMetre), (int)(glass.High * PixelsPerMetre));
        var eye = new Camera { Target = picture, FieldOfView = Lens, Far = Sight, Order = -5, IsOn = false };
        var shown = new SceneObject("Glass", glass.Middle) { new WorldSprite { Texture = picture, Size = new(-glass.Wide, glass.High) } };
        shown.Transform.LocalRotation = glass.Facing;
        shown.Transform.LocalPosition -= shown.Transform.Forward * Before;
        return new("Mirror")
        {
            new RearMirror(eye), shown,
            new SceneObject("Behind", new(Math.Clamp(glass.Middle.X, room.Low.X, room.High.X), High, room.Low.Z - Behind), new(Down, 180, 0)) { eye },
        };
    }

    protected override void Enabled()
    {
        foreach (var part in Object.Children) part.IsOn = World.Graphics.Quality.SmoothEdges;
    }

    protected override void Started() => Every(Pause, Draw);

    void Draw()
    {
        if (eye.Object.IsActive) eye.DrawOnce();
    }
}
