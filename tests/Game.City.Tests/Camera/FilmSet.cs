/*
 * Opens a play session with a weightless hero, the game camera and touch controls, so camera tests
 * can set a speed and read the view without a driving model. Drive gives the hero a velocity and
 * the vehicle view, Run steps the world frame by frame, and Eye, Mode and Numbers read the result
 * through the CameraManager singleton. Dispose closes the session.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>Somebody without weight on an empty plain, under the game's own camera and touch controls.</summary>
sealed class FilmSet : IDisposable
{
    public readonly PlaySession Play;
    public readonly Body Hero = new() { FeelsGravity = false };

    public FilmSet(params SceneObject[] things) : this(() => things) { }

    public FilmSet(Func<IEnumerable<SceneObject>> buildThings) => Play = PlaySession.Open(() =>
    {
        var hero = new SceneObject("Hero", tag: "Player") { Hero };
        return [hero, GameCamera.Build(hero.Transform, new(0, 2, -4)), BuildScreen(), .. buildThings()];
    });

    public static SceneObject BuildScreen() => new("UI") { new Canvas { new Element("Game") { new TouchControls() }.Fill() } };

    public World World => Play.World;
    public Camera Eye => CameraManager.Instance.CorvaneCamera!;
    public CameraMode Mode => CameraManager.Instance.GetCurrentCameraMode()!;
    public Config Numbers => Mode.Configuration!;

    /// <summary>Where the hero is in the picture.</summary>
    public Vector3 HeroInPicture => Vector3.Transform(Hero.Transform.Position, Hero.DrawnShift);

    public float Heading => Angles.Heading(Eye.Transform.Forward);

    public void Drive(float metresPerSecond)
    {
        // The hero himself stands in for the car: the camera target is left alone and only speed
        // and mode change.
        Hero.Velocity = new(0, 0, metresPerSecond);
        CameraManager.Instance.SetMode(Modes2.Type.ThirdPersonVehicle, fastTranslation: true);
    }

    public void Run(float seconds, int framesPerSecond = 60, Action? each = null)
    {
        // A fraction of a frame still runs a whole one: 0.33 s at 10 frames a second gives 4
        // frames.
        for (int frame = 0; frame < seconds * framesPerSecond; frame++)
        {
            World.RunFrame(1f / framesPerSecond);
            each?.Invoke();
        }
    }

    public void Dispose() => Play.Dispose();
}
