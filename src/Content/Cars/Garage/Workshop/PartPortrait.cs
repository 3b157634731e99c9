using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A part as the garage's light shows it, photographed far below the hall whenever its card comes into view. There is one photographer: a long list
/// fills up picture by picture, and the game doesn't halt.
/// </summary>
public abstract class PartPortrait : Picture
{
    const int PixelsPerUnit = 2;
    const float Apart = 12, Below = 300;    // metres from studio to studio, and from there to the hall and its view
    const int InRow = 20;

    static readonly PerWorld<int> studios = new();
    static readonly PerWorld<long> busyUntil = new();       // frame

    readonly int width, height;
    Camera? camera;
    SceneObject? studio;
    long due = long.MaxValue;

    protected PartPortrait(int width, int height) : base("", Fit.Contain)
    {
        (this.width, this.height) = (width, height);
        this.Sized(width, height);
    }

    /// <summary>What stands in the studio before which colour, and from where to where one looks at it.</summary>
    protected abstract (SceneObject Part, Colour Wall, Vector3 Eye, Vector3 Aim) Build();

    protected override void Enabled()
    {
        base.Enabled();
        due = busyUntil.Value = Math.Max(busyUntil.Value, Clock.Frame) + 1;
    }

    protected override void Frame()
    {
        if (Clock.Frame < due) return;
        due = long.MaxValue;
        if (!studio.IsAlive) OpenStudio();
        camera!.DrawOnce();
    }

    void OpenStudio()
    {
        int number = studios.Value++;
        var (part, wall, eye, aim) = Build();
        var texture = new CameraTexture("Portrait " + number, width * PixelsPerUnit, height * PixelsPerUnit);
        camera = new Camera
        {
            Target = texture, FieldOfView = 20, Near = 0.5f, Far = 12, Background = CameraBackground.Colour, Colour = wall, IsOn = false,
        };
        var place = new SceneObject("Eye") { camera };
        place.Transform.PlaceLocally(eye, Rotations.Looking(aim - eye)!.Value);
        studio = World.Add(new SceneObject("Studio", position: new(number % InRow * Apart, -Below, number / InRow * Apart)) { part, place });
        Texture = texture;
    }

    protected override void Destroyed() => studio?.Destroy();
}
