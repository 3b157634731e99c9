namespace Game.Cars.Tests;

/// <summary>The same keys at the same seconds, on slow computers and fast displays.</summary>
public class AnyDisplayTests
{
    [Fact]
    public void EachThingTakesItsTimeHoweverManyPicturesThatAre() => Assert.Equal("", AnyRate.Differences(Drives, Steers));

    static Measured[] Drives(int rate)
    {
        using var drive = new TestDrive(rate: rate);
        var (play, body) = (drive.Play, drive.Body);
        play.Hold(Key.W);
        play.Advance(5);
        float way = body.Transform.Position.Z, speed = drive.Car.speed;
        play.Hold(Key.D);
        play.Advance(1.5f);
        float heading = body.Transform.Angles.Y;
        play.Release(Key.D);
        play.Release(Key.W);
        play.Hold(Key.S);
        return [new("way", way), new("speed", speed), new("heading", heading), new("braking", play.TimeUntil(() => drive.Car.speed < 2))];
    }

    /// <summary>By the wheel on the screen, and with a stake that an advert has paid.</summary>
    static Measured[] Steers(int rate)
    {
        using var play = PlaySession.Open("HarbourNight", rate: rate);
        play.Advance(0.5f);
        var drive = MenuController._instance!;
        drive.Controls.Steering.ActivateSteeringController();
        var wheel = play.Find<SteeringWheel>();
        wheel.wheelAngle = wheel.maxAngle;
        float back = play.TimeUntil(() => wheel.wheelAngle == 0);
        drive.eventProperties = play.Find<EventProperties>();
        drive.Offer.StartRoutine(drive.Offer.ReduceLoseText());
        return [new("the wheel runs back", back), new("the stake counts down", play.TimeUntil(() => drive.Offer.acceptLoseCashLabel.Value == "0"))];
    }
}
