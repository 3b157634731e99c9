/*
 * Runs each scene of play at several picture rates and compares what came out. A scene is a method
 * that takes the rate, opens its own stage, presses keys at set seconds and returns named numbers
 * as Measured. AnyRate.Differences calls the scenes and gives its findings as text, which the
 * failing assertion then shows. A scene must therefore depend on nothing but its rate, and must
 * dispose of its stage, since the managers it reads are reached through static properties.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>The same keys at the same seconds, on slow computers and fast displays.</summary>
public class AnyDisplayTests
{
    [Fact]
    public void EachThingTakesItsTimeHoweverManyPicturesThatAre()
        => Assert.Equal("", AnyRate.Differences(Talks, Dies, Leaps, Runs, LooksAbout, GetsIn, Drives, Commutes, Boards, Shoots, Zooms, Pauses));

    static Measured[] Talks(int rate)
    {
        // Long enough to take a while to appear. The time runs from the moment somebody speaks
        // until all 90 letters are there.
        string words = new('a', 90);
        using var stage = new QuestStage("", rate: rate);
        DialogManager.Instance.StartDialog(new Dialog { DialogName = "Long", Replics = [new() { Actor = "Amparo", Replica = words }] });
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 5);
        return [new("a line", stage.Play.TimeUntil(() => DialogManager.Instance.DialogText.Value == words))];
    }

    static Measured[] Dies(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        stage.Play.Advance(0.5f);
        stage.Player.OnHit(DamageType.Bullet, null, 10_000, Vector3.Zero, Vector3.Zero, 0);
        var screen = PlayerDieManager.Instance!.Links!.BlackScreen;
        // The order matters: elements are evaluated from first to last, and each wait starts where
        // the one before ended. So the three times are successive parts of one death.
        return
        [
            new("going dark", stage.Play.TimeUntil(() => screen.Tint.A >= 1)),
            new("being away", stage.Play.TimeUntil(() => screen.Tint.A < 1)),
            new("coming back", stage.Play.TimeUntil(() => screen.Tint.A <= 0)),
        ];
    }

    static Measured[] Leaps(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var (play, highest) = (stage.Play, 0f);
        play.Advance(1);
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(0.8f);
        play.Release(Key.Space);
        var moves = PlayerManager.Instance.AnimationController;
        // The condition also records the highest point, as it is evaluated while time goes on. He
        // stands on the ground at first as well, so landing counts only once he has been above 1.
        // The time starts when Space is let go, not at the leap.
        float lasts = play.TimeUntil(() => (highest = MathF.Max(highest, stage.Hero.Transform.Position.Y)) > 1 && moves.AnimOnGround);
        return [new("height", highest), new("way", stage.Hero.Transform.Position.Z), new("time", lasts)];
    }

    static Measured[] Runs(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var play = stage.Play;
        play.Advance(1);
        play.Hold(Key.W);
        play.Advance(2);
        // Read before he turns aside, so that this is the run straight ahead alone. X and the
        // camera's heading then belong to the second run.
        float way = stage.Hero.Transform.Position.Z;
        play.Release(Key.W);
        play.Advance(1);
        play.Hold(Key.D);
        play.Advance(2);
        return [new("way", way), new("way aside", stage.Hero.Transform.Position.X), new("the camera's heading", CameraManager.Instance.CorvaneCamera!.Transform.Angles.Y)];
    }

    static Measured[] LooksAbout(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var (play, eye) = (stage.Play, CameraManager.Instance.CorvaneCamera!.Transform);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(1);
        play.Hold(Key.W);
        play.Advance(2);
        // The movement is reported once as a whole, so it is equally large at every rate. What may
        // differ is only how the camera takes it up and swings back.
        play.World.Input.ReportMouse(default, new(600, 0));
        play.Advance(0.2f);
        float turned = eye.Angles.Y;
        // The way back counts as done at a fifth of the turn: after 50 degrees, once less than 10
        // are left.
        return [new("turn", turned), new("swinging back", play.TimeUntil(() => Angles.Between(0, eye.Angles.Y) < turned / 5))];
    }

    static Measured[] GetsIn(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var play = stage.Play;
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        play.Advance(1.5f);
        play.Tap(Key.E);
        // Must be taken before the second tap. The time for getting out starts at that tap, and
        // the two seconds between them belong to neither.
        float seated = play.TimeUntil(static () => PlayerInteractionsManager.Instance.sitInVehicle);
        play.Advance(2);
        play.Tap(Key.E);
        return [new("into the seat", seated), new("out of it", play.TimeUntil(static () => PlayerManager.Instance.Player.IsActive))];
    }

    static Measured[] Drives(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var play = stage.Play;
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(1);
        play.Hold(Key.W);
        play.Advance(4);
        // Way and speed are read before the bend, heading and camera half a second after D is
        // released. Braking comes last, because it spoils the other values.
        float way = car.Transform.Position.Z, speed = car.MainRigidbody.Velocity.Length();
        play.Hold(Key.D);
        play.Advance(1);
        play.Release(Key.D);
        play.Advance(0.5f);
        float heading = car.Transform.Angles.Y, camera = CameraManager.Instance.CorvaneCamera!.Transform.Angles.Y;
        play.Release(Key.W);
        play.Hold(Key.S);
        float stops = play.TimeUntil(() => car.MainRigidbody.Velocity.Length() < 0.5f);
        return [new("way", way), new("speed", speed), new("heading", heading), new("the camera's heading", camera), new("braking", stops)];
    }

    static Measured[] Boards(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var (play, riding) = (stage.Play, PlayerInteractionsManager.Instance);
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3);
        play.Advance(0.5f);
        play.Tap(Key.E);
        // Skips the way to the door, so that only the stretch from Seat to Wheel is measured.
        // GetsIn measures the whole of it.
        play.AdvanceUntil(() => riding.Ride.Seat.IsNow, atMost: 5);
        return [new("from the door into the seat", play.TimeUntil(() => riding.Ride.Wheel.IsNow))];
    }

    static Measured[] Commutes(int rate)
    {
        using var stage = new HeroStage(rate: rate, things: static () => [HeroStage.NoStreets()]);
        var play = stage.Play;
        var map = new RoadMap();
        // The links are indices into m_Details, so the order of AddRange below must stay: here is
        // 0 and there is 1. The points lie 600 apart, so a car would need a speed of 100 to reach
        // the end in six seconds.
        RoadMapPoint here = new() { Point = new(30, 0, 0), links = [new() { index = 1 }] }, there = new() { Point = new(30, 0, 600), links = [new() { index = 0 }] };
        map.m_Details.AddRange([here, there]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 30);
        var seat = car.VehiclePoints.TrafficDriverPosition!;
        var driver = PoolManager.Instance.GetFromPool<TrafficDriver>(StreetDrivers.Driver, seat.Position, seat.Rotation);
        driver.Object.SetParent(car.Object);
        driver.Init(map, car.MainRigidbody, seat, here, there, line: 1);
        play.Advance(6);
        return [new("way", car.Transform.Position.Z), new("speed", car.MainRigidbody.Velocity.Length())];
    }

    static Measured[] Shoots(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        var play = stage.Play;
        var shots = new List<float>();
        // The results are read by position: shots[0] belongs to the first gun and shots[1] to the
        // second.
        foreach (var gun in (Template[])[Guns.SewingMachine, HeavyGuns.Carousel])
        {
            play.Advance(1);
            var weapon = (RangedWeapon)stage.Draw(gun);
            play.Advance(1);
            int count = 0;
            // Subscribed only after the gun is drawn and has had a second, with a counter of its
            // own for each gun. It counts the attacks in three seconds of holding the button.
            weapon.PerformAttackEvent += _ => count++;
            play.Hold(Key.MouseLeft);
            play.Advance(3);
            play.Release(Key.MouseLeft);
            shots.Add(count);
        }
        return [new("shots", shots[0]), new("shots of many barrels", shots[1])];
    }

    static Measured[] Zooms(int rate)
    {
        var map = new MiniMap { UserMark = new("Own"), PlayerMark = new("Player") { new MarkForMiniMap() } };
        using var stage = new HeroStage(rate: rate, things: () => [new("Map") { map }, map.UserMark, map.PlayerMark]);
        map.ResetTarget();
        map.ChangeMapSize(true);
        // Taken after the switch to the full map, as the notch is measured from this size. The
        // first value is read after 0.1 s, while the zoom may still be under way, the second after
        // 1.1 s.
        float size = map.OrthographicSize;
        stage.Play.World.Input.ReportWheel(1);
        stage.Play.Advance(0.1f);
        float soon = size - map.OrthographicSize;
        stage.Play.Advance(1);
        return [new("a part of the notch", soon), new("the notch", size - map.OrthographicSize)];
    }

    static Measured[] Pauses(int rate)
    {
        using var stage = new HeroStage(rate: rate);
        stage.Play.Advance(1);
        stage.Play.Hold(Key.Escape);
        // Stops soon after the key, so that the sheet's alpha shows how far it has come in the
        // same time at each rate.
        stage.Play.Advance(0.2f);
        var sheet = UIGame.Instance.PanelManager.GetCurrentPanel()!.Object.Get<Element>();
        return [new("how much of the sheet is there", sheet.Alpha)];
    }
}
