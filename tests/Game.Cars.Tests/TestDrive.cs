/*
 * Puts a chosen car on a huge flat or tilted box and lets a test drive, place and time it through
 * a play session. The constructor opens the session, saves the car's number, runs the caller's
 * preparation, and only then builds the car and reads its controller and body from TheManager.
 * Dispose ends the session.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>A car on an endless plain, with the controls of the drive on the screen.</summary>
sealed class TestDrive : IDisposable
{
    public readonly PlaySession Play;
    public readonly RoadCar Car;
    public readonly Body Body;

    public TestDrive(string carID = "010", float slope = 0, Action? prepare = null, int rate = 60, params SceneObject[] things)
    {
        Play = PlaySession.Open(() =>
        [
            new("Ground", angles: new(slope, 0, 0), layer: Layers.Terrain) { new BoxCollider(20_000, 2, 20_000) { Centre = new(0, -1, 0) } },
            .. things,
        ], rate: rate);
        Saved.Set(SavedKeys.CurrentCarID, carID);
        // Runs after the session is open and before the car is built, so upgrade levels saved here
        // are there when the car is assembled.
        prepare?.Invoke();
        var start = Play.World.Add(new SceneObject("Start", position: new(0, 0.1f, 0), angles: new(slope, 0, 0)));
        CarAssembly.CreateCarForGamePlay(start.Transform);
        Play.World.Add(new Canvas { new DrivingControls() });
        (Car, Body) = (TheManager.kerv_controller, TheManager.carObject.Get<Body>());
        Play.Advance(0.5f);
    }

    /// <summary>Degrees per second, to the right.</summary>
    public float Turn => Vector3.Dot(Body.Spin, Body.Transform.Up) * Angles.ToDegrees;

    /// <summary>
    /// Game time, not real time; speed is in kilometres per hour.
    /// </summary>
    public float SecondsTo(float speed)
    {
        double start = Play.Clock.GameTime;
        Play.AdvanceUntil(() => Car.speed >= speed, atMost: 60);
        return (float)(Play.Clock.GameTime - start);
    }

    /// <summary>At once, wheels and all.</summary>
    public void Go(Vector3 from, float yaw, float speed)
    {
        var rotation = Rotations.About(Vector3.UnitY, yaw);
        Body.Transform.Place(from, rotation);
        (Body.Spin, Body.Velocity) = (Vector3.Zero, Vector3.Transform(Vector3.UnitZ, rotation) * (speed / 3.6f));
    }

    public void Dispose() => Play.Dispose();
}
