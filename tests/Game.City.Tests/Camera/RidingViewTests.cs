/*
 * Checks the chase view through entering, driving, reversing and leaving vehicles, by measuring
 * the camera's heading, height, distance and picture position and the opacity of models. Tests of
 * the bare camera use FilmSet, where speed is simply set; those that need real vehicles, keys and
 * boarding use HeroStage. The usual path is to let the scene settle, seat the hero, bring about a
 * situation with keys or CutTo, and then measure, often at intervals while the world advances. The
 * waits matter, since the view eases into place over time.
 */
using Game.Character.Modes2;

namespace Game.Tests;

/// <summary>The view of whoever gets in, drives, backs and gets out.</summary>
public sealed class RidingViewTests
{
    [Fact]
    public void GlidesIntoACarAndOutWithoutAJump()
    {
        using var set = new FilmSet();
        // Lets the view come to rest behind the hero first, so that the start values below are
        // those of a still camera.
        set.Run(1.5f);
        var car = set.World.Add(new SceneObject("Car", position: new(3, 0, 1), angles: new(0, 120, 0)));
        var (place, rotation, turn) = (set.Eye.Transform.Position, set.Eye.Transform.Rotation, 0f);
        void Watch()
        {
            // Compared with the frame before, so this caps the step at 1 m a frame; a cut to the
            // car would exceed it.
            Assert.InRange(Vector3.Distance(place, set.Eye.Transform.Position), 0, 1);
            // Limits the change in turning rate, not the rate itself: 5 degrees in one frame and
            // 12 in the next pass, 5 and then 14 fail. As turn starts at 0, the first frame may
            // turn by 8 at most.
            Assert.InRange(MathF.Abs(Rotations.Between(rotation, set.Eye.Transform.Rotation) - turn), 0, 8);
            // Must come before the stored rotation is replaced, or the turn would be measured
            // against itself and come out as 0.
            turn = Rotations.Between(rotation, set.Eye.Transform.Rotation);
            (place, rotation) = (set.Eye.Transform.Position, set.Eye.Transform.Rotation);
        }

        CameraManager.Instance.SetCameraTarget(car.Transform);
        CameraManager.Instance.SetMode(Modes2.Type.ThirdPersonVehicle, fastTranslation: true);
        set.Run(0.55f, each: Watch);
        Assert.Equal(120, set.Heading, tolerance: 0.1f);

        CameraManager.Instance.SetCameraTarget(set.Hero.Transform);
        CameraManager.Instance.ResetCameraMode();
        // Watch keeps its last values from the way in, so the change of target back to the hero is
        // held to the same limits.
        set.Run(1.05f, each: Watch);
        Assert.Equal(0, set.Heading, tolerance: 0.1f);
    }

    /// <summary>Half of it stood outside the picture while it had a wall at its back.</summary>
    [Fact]
    public void AWalkerBeforeAWallIsSeenWhole()
    {
        // The block is 80 deep about z = -40, so its face lies at z = 0, only 1.6 m behind the
        // walker. A view heading 0 wants the eye on that side, where there is little room.
        using var stage = new HeroStage(things: static () => [HeroStage.Block(new(0, 0, -40), new(80, 20, 80))]);
        var walker = HeroStage.Park<DrivableVehicle>(Fleet.SiteManager, x: 0, z: 1.6f);
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(walker, false);
        stage.Play.Advance(6);
        // Half the height up, so that the middle of the body is measured and not the ground under
        // it.
        var middle = walker.Transform.Position + Vector3.UnitY * Fleet.SiteManager.Size.Y / 2;
        foreach (float heading in (float[])[0, 25])
        {
            CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
            stage.Play.Advance(1.5f);
            Assert.InRange(CameraManager.Instance.CorvaneCamera!.ToPicture(middle).X, 0.22f, 0.78f);
        }
    }

    [Fact]
    public void FallsBackAtSpeed()
    {
        using var set = new FilmSet();
        set.Drive(33.4f);
        set.Numbers.SetFloat("Default", "Distance", 2);
        // The expected 4 m fits a distance that grows in proportion to speed: 2 × (1 + 0.03 ×
        // 33.4) = 4.004, inside the tolerance. Adding 0.03 × 33.4 to the 2 m would give about 3
        // and fail.
        set.Numbers.SetFloat("Default", "SpeedRollback", 0.03f);
        set.Run(3);
        var target = set.HeroInPicture + Vector3.UnitY * set.Numbers.GetVector3("TargetOffset").Y;
        float lag = 33.4f * Clock.StepLength;           // the followed point is one step old
        // The hero drives along +Z, so a point one step old lies behind him by speed times step
        // length.
        Assert.Equal(4, Vector3.Distance(set.Eye.Transform.Position, target - Vector3.UnitZ * lag), tolerance: 0.05f);
    }

    [Theory]
    [InlineData(22)]
    [InlineData(-8)]
    public void SwingsBehindTheCarWhenItIsLeftAlone(float speed)
    {
        using var set = new FilmSet();
        set.Drive(speed);
        set.Run(1.2f);
        // Turns the view 90 degrees off the hero's facing; the small mouse movement after it
        // counts as looking about. The view must then hold for a second and be back at 0 three
        // seconds later. At -8 the end is still 0, so it goes by the way the car faces, not the
        // way it moves.
        set.Eye.Transform.Angles = new(9, 90, 0);
        set.World.Input.ReportMouse(default, new(1, 0));
        set.Run(1);
        Assert.InRange(set.Heading, 85, 95);
        set.Run(3);
        Assert.Equal(0, set.Heading, tolerance: 0.5f);
    }

    /// <summary>It showed the street that he had just left, and he steered too late.</summary>
    [Fact]
    public void WhoTurnsOffAtACrossingSeesWhereHeGoes()
    {
        using var stage = new HeroStage();
        var (play, car) = (stage.Play, Drive(stage, CityCars.Clementine));
        play.AdvanceUntil(() => car.MainRigidbody.Velocity.Length() > 11, atMost: 10);
        play.Release(Key.W);
        play.Hold(Key.D);
        float late = 0;
        play.AdvanceUntil(() =>
        {
            float heading = Angles.Heading(car.Transform.Forward);
            // Keeps the worst lag between view and car over the whole bend, as a single reading at
            // 75 degrees could miss it.
            late = MathF.Max(late, Angles.Between(Angles.Heading(CameraManager.Instance.Ahead), heading));
            return heading > 75;
        }, atMost: 4);
        // The lower bound matters too: a view fixed rigidly to the car, or a car that never
        // turned, would give about 0 and fail.
        Assert.InRange(late, 3, 15);
    }

    /// <summary>The road behind was below the picture. Whoever only brakes keeps his view.</summary>
    [Fact]
    public void WhoBacksLooksFromHigherUp()
    {
        using var stage = new HeroStage();
        var (play, van) = (stage.Play, Drive(stage, CityCars.Breadline));
        float Height() => CameraManager.Instance.CorvaneCamera!.Transform.Position.Y;
        play.AdvanceUntil(() => van.MainRigidbody.Velocity.Length() > 8, atMost: 10);
        float usual = Height();
        play.Release(Key.W);
        play.Hold(Key.S);
        play.AdvanceUntil(() =>
        {
            // Checked while the van slows from over 8 to under 0.5 m/s, so that braking alone does
            // not raise the eye.
            Assert.Equal(usual, Height(), tolerance: 0.4f);
            return van.MainRigidbody.Velocity.Length() < 0.5f;
        }, atMost: 5);
        // S is still held, so the van now goes from braking to backing, and the eye has three
        // seconds to rise.
        play.Advance(3);
        Assert.InRange(Height(), usual + 1.5f, usual + 4);
        play.Release(Key.S);
        play.Hold(Key.W);
        play.Advance(4);
        Assert.Equal(usual, Height(), tolerance: 0.4f);
    }

    /// <summary>
    /// Seats the hero in a parked car and returns with W still held, so the caller must release it
    /// before testing anything but driving ahead.
    /// </summary>
    static DrivableCar Drive(HeroStage stage, VehiclePlan plan)
    {
        stage.Play.Advance(0.1f);
        var car = HeroStage.Park<DrivableCar>(plan, 0);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(3);
        stage.Play.Hold(Key.W);
        return car;
    }

    /// <summary>Whoever got in while he moved his mouse looked at the nose until it went off. Once is enough: then the view is his.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ComesRoundOnceBehindWhatHeGotIntoFromTheFront(bool flies)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(flies ? Fleet.CeilingFan : CityCars.Clementine), new(0, 0.05f, 0), Quaternion.Identity);
        // The vehicle faces heading 0, so a view of 180 looks at its nose. The mouse report that
        // follows makes the entry happen just after a movement of the hand.
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        play.World.Input.ReportMouse(default, new(3, 0));
        play.Advance(0.05f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
        play.Advance(4.5f);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        Assert.Equal(0, Angles.Heading(eye.Forward), tolerance: 5);
        // Twelve frames of 40 make 480 units of mouse travel in 0.2 s, a plain wish to look
        // elsewhere.
        for (int i = 0; i < 12; i++)
        {
            play.World.Input.ReportMouse(default, new(40, 0));
            play.Advance(1 / 60f);
        }
        float chosen = Angles.Heading(eye.Forward);
        play.Advance(3);
        // Without at least 30 degrees of turn the next check would prove nothing, since a view
        // still behind the vehicle would also stay put.
        Assert.InRange(MathF.Abs(chosen), 30, 180);
        Assert.Equal(0, Angles.Between(chosen, Angles.Heading(eye.Forward)), tolerance: 5);
    }

    /// <summary>He has looked about from his seat. The view used to swing behind him, or round him in the air.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoGetsOutLooksWhereHeDidBefore(bool flies)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        var plan = flies ? Fleet.CeilingFan : CityCars.Clementine;
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), new(0, 0.05f, 0), Quaternion.Identity);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
        play.Advance(1);
        play.Press(Key.Space, flies);
        // The car case advances by 0 and stays on the ground; the helicopter climbs for 7 s, so
        // that he leaves it in the air.
        play.Advance(flies ? 7 : 0);
        play.Release(Key.Space);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 120));
        play.Advance(0.6f);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        float before = Angles.Heading(eye.Forward);
        // The view may drift a little from 120 towards the vehicle's heading of 0, but must still
        // be well to the side, or a swing behind him on leaving could not be told from a kept
        // view.
        Assert.InRange(before, 60, 121);
        play.Tap(Key.E);
        play.AdvanceUntil(static () => !PlayerInteractionsManager.Instance.inVehicle, atMost: 8);
        play.Advance(1.5f);
        Assert.Equal(0, Angles.Between(before, Angles.Heading(eye.Forward)), tolerance: 15);
    }

    /// <summary>The eye stood in the tail of what he had got out of, or that vanished before it.</summary>
    [Theory]
    [InlineData("Breadline")]
    [InlineData("Line12")]
    [InlineData("CeilingFan")]
    public void WhoGetsOutIsSeenPastWhatHeWasIn(string model)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        // Attribute arguments must be constants, so the cases pass names and the plan is looked up
        // here. Single throws if a name matches no plan, or more than one.
        VehiclePlan[] plans = [CityCars.Breadline, CityCars.Line12, Fleet.CeilingFan];
        var plan = plans.Single(plan => plan.Name == model);
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), new(0, 0.05f, 0), Quaternion.Identity);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(vehicle, false);
        play.Advance(6);
        play.Tap(Key.E);
        play.Advance(0.9f);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        for (int i = 0; i < 30; i++)
        {
            play.Advance(0.1f);
            // Sampled ten times a second for 3 s. Below 0.5 m the eye would be in or against the
            // body; above 3 m it would have gone too far off.
            Assert.InRange(vehicle.DistanceFrom(eye.Position), 0.5f, 3);
            Assert.InRange(vehicle.Object.FindBelow<MovingModel>()!.Opacity, 0.99f, 1);
        }
    }

    /// <summary>He stood at its door and looked about: its word hung in the air, over a shadow.</summary>
    [Fact]
    public void TheCarThatHeHasLeftIsNeverQuiteGone()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        var car = HeroStage.Park<DrivableCar>(CityCars.Clementine, 0);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        play.Advance(2);
        play.Tap(Key.E);
        play.Advance(6);
        // Starts at 1, so if the offer is never made in the 24 views, the final range fails
        // instead of passing unnoticed.
        float least = 1;
        for (int view = 0; view < 360; view += 15)
        {
            CameraManager.Instance.CutTo(Rotations.FromAngles(new(8, view, 0)));
            play.Advance(0.6f);
            // Counts only views in which the car is on offer. The least must lie from 0.1 to 0.5:
            // the car does fade when in the way, yet remains visible.
            if (PlayerInteractionsManager.Instance.Ride.Offer.IsMade) least = MathF.Min(least, car.SimpleModel!.Get<MovingModel>().Opacity);
        }
        Assert.InRange(least, 0.1f, 0.5f);
    }

    /// <summary>Seen from its other side it vanished with him for as long as he took his seat.</summary>
    [Theory]
    [InlineData(-90)]
    [InlineData(180)]
    public void AHelicopterStaysWhileHeGetsIntoItAndOut(float view)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.5f);
        var machine = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(Fleet.CeilingFan), new(2.5f, 0.05f, 0), Quaternion.Identity);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(8, view, 0)));
        play.Tap(Key.E);
        var ride = PlayerInteractionsManager.Instance.Ride;
        void Watch(Stage until) => play.AdvanceUntil(() =>
        {
            // The walk to the door is left out; from then on the machine must stay nearly solid.
            // The check comes before the return, so the step that reaches the wanted stage is
            // covered as well.
            if (ride.Now is not WalksToDoor) Assert.InRange(machine.Object.FindBelow<MovingModel>()!.Opacity, 0.9f, 1);
            return until.IsNow;
        }, atMost: 6);

        Watch(until: ride.Wheel);
        play.Advance(6);
        play.Tap(Key.E);
        Watch(until: ride.Foot);
    }

    /// <summary>He hangs on it until he is clear of its rotor, and faded with it: a ghost fell through the air.</summary>
    [Theory, InlineData(10), InlineData(75)]
    public void WhoJumpsOutOfAHelicopterIsNeverSeenThrough(float down)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        var look = stage.Hero.FindBelow<NearFade>()!.Object.Get<MovingModel>();
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableVehicle>(Fleet.CeilingFan, 0), false);
        play.Advance(1);
        play.Hold(Key.Space);
        play.Advance(7);
        // Space stays down as well, so he leaves a machine that is both high up and moving
        // forward.
        play.Hold(Key.W);
        play.Advance(2);
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(down, 0, 0)));
        play.Tap(Key.E);
        for (int i = 0; i < 30; i++)
        {
            play.Advance(0.1f);
            // Exactly 1, without tolerance: even a slight fade in the 3 s after the key fails.
            Assert.Equal(1, look.Opacity);
        }
    }

    /// <summary>He swings out from its door, farther than his body goes: one saw a shoe of him.</summary>
    [Theory, InlineData(75, 0), InlineData(58, 120), InlineData(58, 180)]
    public void WhoJumpsOutOfAHoveringHelicopterStaysInThePicture(float down, float aside)
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.1f);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(HeroStage.Park<DrivableVehicle>(Fleet.CeilingFan, 0), false);
        play.Advance(1);
        play.Hold(Key.Space);
        play.Advance(7);
        play.Release(Key.Space);
        // Three seconds without keys let the climb die down, so that the jump starts from a hover.
        play.Advance(3);
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(down, aside, 0)));
        play.Tap(Key.E);
        play.Advance(0.3f);
        var (eye, chest, size) = (play.World.Graphics.MainCamera!, stage.Hero.FindBelow<StuffHelper>()!.Chest!, play.World.Screen.Size);
        for (int i = 0; i < 30; i++)
        {
            play.Advance(0.1f);
            var seen = eye.ToScreen(chest.Position);
            // Leaves a margin of a tenth on each side: in a picture 1000 wide the chest must lie
            // between 100 and 900.
            Assert.InRange(seen.X, size.X * 0.1f, size.X * 0.9f);
            Assert.InRange(seen.Y, size.Y * 0.1f, size.Y * 0.9f);
        }
    }

    /// <summary>A car that has turned round is looked at from the side on the way, not from above.</summary>
    [Fact]
    public void SwingsRoundACarNotOverItsRoof()
    {
        using var set = new FilmSet();
        set.Drive(20);
        set.Run(3);
        set.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, 180);
        // The 0.1 sideways puts the course about 0.3 degrees off dead opposite, so the half turn
        // is not a perfect tie between left and right.
        set.Hero.Velocity = new(0.1f, 0, -20);
        // Forward.Y is the sine of the pitch, so the view may point about 37 degrees down or 12
        // up. A swing over the roof would pass close to -1.
        set.Run(6, each: () => Assert.InRange(set.Eye.Transform.Forward.Y, -0.6f, 0.2f));
        // Taken as an angle between headings, so that -178 counts as 2 degrees from 180 and not
        // 358.
        Assert.InRange(MathF.Abs(Angles.Between(180, set.Heading)), 0, 5);
    }
}
