/*
 * Checks how speed cameras judge, announce and photograph the player's car, by stepping a running
 * game through `play` and reading its signs, saved values and clock. The first two tests work
 * through the world: they place the car near a camera and let the game react. The other three pick
 * a camera's `EventProperties`, store it in `Drive.eventProperties` and only then call
 * `SpeedCamera()`, which makes a photo without a drive past.
 */
namespace Game.Cars.Tests;

/// <summary>One judgement for each who drives past, and a photo of it.</summary>
public sealed class SpeedCameraTests : AtAnEvent
{
    /// <summary>
    /// With 60 required, 75 wins and 40 is told off, while 25 passes without a word. After
    /// `Sleep()` a 40 is no longer told off, yet a 75 still wins.
    /// </summary>
    [Theory]
    [InlineData(25, 0, false), InlineData(40, 0, true), InlineData(75, 1, false), InlineData(75, 1, false, true), InlineData(40, 0, false, true)]
    public void ASpeedCameraJudgesOnce(float speed, int wins, bool isTooSlow, bool hasJustSetOut = false)
    {
        var camera = play.FindAll<EventProperties>().First(static camera => camera.eventType == EventTypes.SpeedCamera);
        (camera.Object.Get<SpeedCameraKeeper>().requiredSpeed, camera.winCash) = (60, 150);
        var (car, body, at) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>(), camera.Transform);
        // Starting only 6 behind the camera leaves little room for the held W to change the speed
        // under test.
        car.Place(at.Position - at.Forward * 6 + Vector3.UnitY * 0.1f, at.Rotation);
        // Rows give km/h and the body wants metres per second: 75 / 3.6 is about 20.8.
        body.Velocity = at.Forward * (speed / 3.6f);
        if (hasJustSetOut) Drive.SpeedCameras.Sleep();
        play.Hold(Key.W);
        // Two of the outcomes are silent, so being 4 past the camera also ends the wait. Otherwise
        // those rows would just run out the time.
        play.AdvanceUntil(() => Drive.SpeedCameras.tooSlowParent.IsShown || Saved.Int(SavedKeys.TotalWin) > 0
            || Vector3.Dot(car.Position - at.Position, at.Forward) > 4, atMost: 4);
        // At the pole, where he sees it: he may be gaining speed until there.
        if (isTooSlow || wins > 0) Assert.InRange(Vector3.Dot(car.Position - camera.Object.Child("speed_camera")!.Transform.Position, at.Forward), -2.5f, 2.5f);
        Assert.Equal((wins * 150, wins, isTooSlow), (Cash, Saved.Int(SavedKeys.TotalWin), Drive.SpeedCameras.tooSlowParent.IsShown));
        play.Release(Key.W);
        play.Advance(0.5f);
        // Half a unit later the sign must have faded in fully, not merely be switched on.
        if (isTooSlow) Assert.Equal((1, 1), (Drive.SpeedCameras.tooSlowParent.Alpha, Drive.SpeedCameras.tooSlowRequiredPivot.Alpha));
        play.Advance(5);
        // Holds for every row: whatever the verdict, normal play is back by itself.
        Assert.Equal((1, true, false), (play.Clock.Scale, Drive.Hud.gamePlayParent.IsActive, Drive.SpeedCameras.tooSlowParent.IsShown));
    }

    /// <summary>Nobody can be quick for one behind his back, or behind a house.</summary>
    [Fact]
    public void ASpeedCameraIsToldOfWhenItLiesAhead()
    {
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(300, 2, 300) });
        var house = play.World.Add(new SceneObject("House", new(0, 205, 20), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 5) });
        play.FindAll<EventProperties>().First(static camera => camera.eventType == EventTypes.SpeedCamera).Transform.Position = new(0, 201, 40);
        // Turned away, then blocked by the house at 20, then with a free view of the camera at 40.
        // The told case comes last, so its sign cannot linger into the silent ones.
        foreach (var (yaw, stands, isTold) in ((float, bool, bool)[])[(180, false, false), (0, true, false), (0, false, true)])
        {
            house.IsOn = stands;
            TheManager.carObject.Transform.Place(new(0, 201.3f, 0), Rotations.About(Vector3.UnitY, yaw));
            play.Advance(0.5f);
            Assert.Equal(isTold, Drive.SpeedCameras.fastEventInfoParent.IsShown);
        }
    }

    /// <summary>A second card at full speed had him in a traffic light. Whoever left before he stood never heard of it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ALeagueReachedByASpeedCameraIsAnnouncedWhenHeStandsAndLasts(bool leavesFirst)
    {
        // From 49, this one win is enough to bring up the league card.
        Saved.Set(SavedKeys.Cup, 49);
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        Drive.SpeedCameras.SpeedCamera();
        Drive.SpeedCameras.DisableCapturedSpeed();
        play.Hold(Key.W);
        play.Advance(2);
        // While he drives, the card must wait and the clock must run on.
        Assert.Equal((false, 1), (Drive.Leagues.nextLevelParent.IsShown, play.Clock.Scale));
        play.Release(Key.W);
        // Restarts with the card still pending, which must survive until he brakes to a stand.
        if (leavesFirst) play.Restart();
        play.Hold(Key.Space);
        play.AdvanceUntil(() => Drive.Leagues.nextLevelParent.IsShown, atMost: 6);
        play.Release(Key.Space);
        Assert.Equal(0, play.Clock.Scale);
        Drive.Leagues.DisableNextLeagueParent();
        play.Restart();
        play.Advance(3);
        // The league is kept over the restart, and a running clock shows that no card has stopped
        // the game again.
        Assert.Equal((2, 1), (Drive.Leagues.eventLevelNoZero, play.Clock.Scale));
    }

    /// <summary>He looked at a photo, and somebody may come towards him.</summary>
    [Fact]
    public void AfterASpeedCamerasPhotoOneSeesTheRoadBeforeOneIsThere()
    {
        var car = TheManager.carObject.Transform;
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        var taxi = play.World.Add(new SceneObject("Taxi", car.Position + car.Forward * 28 + car.Right * 2 + Vector3.UnitY, layer: Layers.BigDynamic)
        {
            new Body { Mass = 1200 }, new BoxCollider(2, 1.4f, 4),
        });
        play.Advance(0.1f);
        Drive.SpeedCameras.speedCameraRot = car.Rotation;
        Drive.SpeedCameras.SpeedCamera();
        // Either removing the taxi or switching it off will do. At 28 a second he would reach its
        // place, 28 ahead, in about one.
        Assert.False(taxi.IsAlive && taxi.IsOn);
        TheManager.carObject.Get<Body>().Velocity = car.Forward * 28;
        play.Advance(0.5f);
        var from = car.Position;
        play.Tap(Key.Enter);
        // A dot product of 0.9 allows about 26 degrees off the car's heading.
        Assert.InRange(Vector3.Dot(TheManager.kerv_camera.Transform.Forward, car.Forward), 0.9f, 1);
        play.Advance(0.4f);
        // At full clock 0.4 at speed 28 would cover about 11. At most 5 means time is slowed, and
        // at least 0.3 means it isn't frozen.
        Assert.InRange(Vector3.Distance(from, car.Position), 0.3f, 5);
        play.Advance(1);
        Assert.Equal(1, play.Clock.Scale);
    }

    /// <summary>A wall, or somebody who drives ahead, would fill the picture or hide the car.</summary>
    [Theory]
    [InlineData(Layers.SimpleStaticObject), InlineData(Layers.BigDynamic)]
    public void ASpeedCamerasPhotoShowsTheWholeCar(int layer)
    {
        var car = TheManager.carObject.Transform;
        play.World.Add(new SceneObject("Wide place", new(0, 200, 0), layer: Layers.Terrain) { new BoxCollider(100, 2, 100) });
        car.Place(new(0, 201.3f, 0), Quaternion.Identity);
        play.Advance(1);
        // Stands 3.6 in front of the car, closer than the 4.5 the eye has to keep.
        play.World.Add(new SceneObject("In the way", new(0, 203, 3.6f), layer: layer) { new BoxCollider(4, 6, 0.5f) });
        play.Advance(0.1f);
        Drive.eventProperties = play.FindAll<EventProperties>().First(static it => it.eventType == EventTypes.SpeedCamera);
        Drive.SpeedCameras.speedCameraRot = car.Rotation;
        Drive.SpeedCameras.SpeedCamera();
        play.Advance(0.3f);
        var eye = TheManager.mainGamePlayCam.Transform.Position;
        Assert.True(Vector3.Distance(eye, car.Position) > 4.5f, $"The eye is at {eye}.");
        // Looks from the eye to a point 1 above the car's position, and fails only if the first
        // thing hit is the box.
        Assert.False(play.World.Physics.Queries.Ray(eye, car.Position + Vector3.UnitY - eye, 20, out var hit, Layers.Solids, TheManager.carObject.Get<Body>(), withTriggers: false)
            && hit.Collider.Object.Name == "In the way");
    }
}
