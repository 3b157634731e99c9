/*
 * Rides motorbikes and bicycles against posts, over ramps, into bends and into the sea, and looks
 * at how they stand and whether the rider is still on. Take yields a vehicle that he already
 * rides, Park one that he has yet to get onto. Tests for all kinds are fed with plan names from
 * TwoWheelers, which are looked up in Fleet.All. Most go the same way: settle, hold keys, let time
 * pass, then read the tilt from the Y of the Forward, Up or Right vector, which is 0 when Forward
 * or Right is level and 1 when Up is upright.
 */
namespace Game.Tests;

/// <summary>Motorbikes and bicycles: they lean, rear up, leap and fall.</summary>
public sealed class TwoWheelerTests : OneVehicle
{
    /// <summary>A car that is wedged against a palm has an engine for it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void NobodyPedalsAPalmOver(bool drives)
    {
        var vehicle = Take<DrivableVehicle>(drives ? CityCars.Notary : Fleet.Bicycle);
        // Half the vehicle's length and 0.3 more. The trunk is 0.4 thick, so a gap of about 0.1 is
        // left and there is hardly any run-up: engine or legs have to do it.
        var nose = vehicle.Transform.Position + vehicle.Transform.Forward * ((drives ? CityCars.Notary : Fleet.Bicycle).Size.Z / 2 + 0.3f);
        var palm = Play.World.Add(new SceneObject("Palm", position: nose, layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.4f, 6, 0.4f) { Centre = new(0, 3, 0) }, new PseudoDynamicObject { m_Config = new() { BodyMass = 260 } },
        });
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.Advance(seconds: 3);
        // A body of its own is taken as the sign that the palm has given way. The car must bring
        // that about, the bicycle must not.
        Assert.Equal(drives, palm.Get<PseudoDynamicObject>().OwnBody != null);
    }

    /// <summary>He stood wedged between cars and pedalled backwards for seconds, and nothing moved.</summary>
    [Theory, InlineData(Key.W), InlineData(Key.S)]
    public void ABicycleThatStandsIsPushedOffAtOnce(Key way)
    {
        var bicycle = Take<DrivableBike>(Fleet.Bicycle);
        Play.Advance(seconds: 1);
        var place = bicycle.Transform.Position;
        Play.Hold(way);
        Play.Advance(seconds: 1);
        // A distance has no direction, so one range serves for both keys. Less than 0.8 in a
        // second would be the old standstill, more than 3 a catapult.
        Assert.InRange(Vector3.Distance(place, bicycle.Transform.Position), 0.8f, 3);
    }

    /// <summary>The post was hidden by his own back, and he stood there with full gas.</summary>
    [Theory, MemberData(nameof(TwoWheelers))]
    public void WorksItsWayPastAPost(string name)
    {
        var plan = Fleet.All.First(plan => plan.Name == name);
        var bike = Take<DrivableVehicle>(plan);
        var post = bike.Transform.Position + bike.Transform.Forward * (plan.Size.Z / 2 + 0.3f);
        // Has no PseudoDynamicObject, unlike the palm, so it can't give way: he has to get round
        // it.
        Play.World.Add(new SceneObject("Post", post, layer: Layers.ComplexStaticObject) { new BoxCollider(0.4f, 6, 0.4f) });
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        // Three units beyond the post, so that he has really passed and isn't rubbing along its
        // side.
        Assert.InRange(bike.Transform.Position.Z, post.Z + 3, post.Z + 60);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>One leans on the other, or lies on its wheels.</summary>
    [Theory]
    [InlineData(0.1f, -60, 74), InlineData(-0.4f, 60, 36), InlineData(0.9f, 35, 0)]
    public void StartsOnEitherOfTwoMotorbikesThatTouch(float aside, float roll, float yaw)
    {
        // Both choices run one after the other on the same stage, which is why each round ends by
        // clearing up.
        foreach (bool takesTheFallenOne in (bool[])[true, false])
        {
            var stands = Park<DrivableMotorcycle>(Motorbikes.SwiftGoodbye);
            var fallen = HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 3.2f + aside);
            // Tilted and lifted to a height of 1, it drops and gets three seconds to come to rest
            // against the other one or on the ground.
            fallen.Transform.Place(new(3.2f + aside, 1, 0), Rotations.FromAngles(new(0, yaw, roll)));
            Play.Advance(seconds: 3);
            var taken = takesTheFallenOne ? fallen : stands;
            // The offer is made by hand, so it doesn't matter which of the two the game would have
            // picked. GetIntoVehicle then takes him through the real mounting, hence the wait of
            // up to 12 seconds.
            Riding.Ride.Offer.Make(taken);
            Riding.GetIntoVehicle();
            Play.AdvanceUntil(() => Riding.inVehicle, atMost: 12);
            Play.Advance(seconds: 3);
            Play.Hold(Key.W);
            Play.AdvanceUntil(() => taken.Speed() > 40, atMost: 5);
            // Speed alone wouldn't tell whether he sits on the right one of two bikes that touch.
            Assert.True(Riding.inVehicle && Riding.LastDrivableVehicle == taken);
            Play.Release(Key.W);
            Riding.InstantExitVehicle(false);
            // Both go back and the hero returns to the start, or the next round would find two
            // bikes in its way.
            foreach (var bike in (DrivableVehicle[])[stands, fallen]) PoolManager.Instance.ReturnToPool(bike.Object);
            stage.Hero.Transform.Position = Vector3.Zero;
            Play.Advance(seconds: 1);
        }
    }

    /// <summary>With gas it went straight on, and without it came round.</summary>
    [Theory, InlineData("Scooter"), InlineData("OldFlame")]
    public void AMotorbikeTurnsWithGasAndKeepsItsTailWithout(string name)
    {
        var bike = Take<DrivableMotorcycle>(name == "Scooter" ? Motorbikes.Scooter : Motorbikes.OldFlame);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => bike.Speed() > 55, atMost: 10);
        // Gas stays on during the turn; the second half lets go of it but keeps D held.
        Play.Hold(Key.D);
        Play.Advance(seconds: 0.8f);
        Assert.InRange(bike.Transform.Angles.Y, 13, 40);
        Play.Release(Key.W);
        // Despite its name, slid counts seconds. In each tenth of a second the way the bike moves
        // and the way it points must lie within 20 degrees, so a tail that breaks out for a moment
        // is caught as well.
        for (float slid = 0; slid < 0.8f; slid += 0.1f, Play.Advance(seconds: 0.1f))
            Assert.InRange(Angles.Between(Angles.Heading(bike.MainRigidbody.Velocity), Angles.Heading(bike.Transform.Forward)), -20, 20);
    }

    [Fact]
    public void AMotorbikeLeansIntoTheBendAndThrowsHimOffAtAWall()
    {
        var bike = Take<DrivableMotorcycle>(Motorbikes.OldFlame);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2.5f);
        Play.Hold(Key.D);
        Play.Advance(seconds: 1);
        // This is the sine of the lean: -0.3 to -0.6 means about 17 to 37 degrees.
        Assert.InRange(bike.Transform.Right.Y, -0.6f, -0.3f);       // down on the right
        Play.Release(Key.D);
        Play.Advance(seconds: 1);
        Assert.True(Riding.inVehicle);

        // Noted before the crash, to be compared once he is on his feet again.
        float view = Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward);
        // The blow is reported by hand, with no wall in the world: it pushes against the direction
        // of travel, at a speed of 16.
        bike.OnCollisionEnter(new Contact { Other = bike.GetVehicleStatus().MainCollider!, Normal = -bike.Transform.Forward,
            RelativeVelocity = bike.Transform.Forward * -16 });
        Play.Advance(seconds: 0.2f);
        Assert.False(Riding.inVehicle);
        Assert.True(stage.Player.CurrentRagdoll is { IsActive: true } && !stage.Hero.IsActive);
        // While the ragdoll lies there the hero's own object is switched off; its return shows
        // that he has got up.
        Play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 12);
        Play.Advance(seconds: 1);
        // The camera must look where it did before, give or take 10 degrees, and not wherever the
        // fall has turned it.
        Assert.Equal(0, Angles.Between(view, Angles.Heading(CameraManager.Instance.CorvaneCamera.Transform.Forward)), tolerance: 10f);
    }

    [Theory, MemberData(nameof(TwoWheelers))]
    public void RearsUpWhileHeLeansBackAndNeverGoesOver(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.Hold(Key.W);
        Play.Advance(seconds: 3);
        Play.Hold(Key.LeftControl);
        Play.Advance(seconds: 2);
        // About 41 to 49 degrees of climb: well up, yet far from going over backwards, even after
        // two seconds with the key held.
        Assert.InRange(bike.Transform.Forward.Y, 0.65f, 0.75f);
        Play.Release(Key.LeftControl);
        Play.Advance(seconds: 1.5f);
        // Gas is still on here, so the front wheel must come down by itself once he stops leaning
        // back.
        Assert.InRange(bike.Transform.Forward.Y, -0.1f, 0.1f);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>Who runs with Shift holds it on the saddle, too, where it leans him forward. It stood him on his nose.</summary>
    [Theory, MemberData(nameof(TwoWheelers))]
    public void LeansForwardAndRidesOn(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        // Held from the standstill and never let go in this test, so he also leans forward while
        // braking below, where a bike is most likely to tip over its front wheel.
        Play.Hold(Key.LeftShift);
        Play.Hold(Key.W);
        Play.Advance(seconds: 5);
        // Z above 0.9 keeps the nose within about 26 degrees of straight ahead, so both a nosedive
        // and a swerve fail. The message shows which it was.
        Assert.True(bike.Speed() > 20 && bike.Transform.Forward.Z > 0.9f, $"{bike.Speed()} {bike.Transform.Forward}");
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 4);
        Assert.InRange(bike.Transform.Forward.Y, -0.1f, 0.1f);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>A ramp that any child would take.</summary>
    [Theory, MemberData(nameof(TwoWheelers))]
    public void JumpsOffARampAndRidesOn(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        // Tilted by 9 degrees about its middle, the slab has its near top edge just below the
        // ground, so there is no kerb, and its far one about 1.5 high. It ends near z 65, so at 66
        // the bike is in the air.
        Play.World.Add(new SceneObject("Ramp", position: new(3.2f, 0.2f, 60), angles: new(-9, 0, 0), layer: Layers.Terrain)
        {
            new BoxCollider(6, 1, 10),
        });
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => bike.Transform.Position.Z > 66, atMost: 20);
        // Four seconds, looked at frame by frame: a bike that tumbles and lands on its wheels
        // would pass a check at the end. An Up.Y of 0.75 allows about 41 degrees of tilt.
        for (int frame = 0; frame < 240; frame++)
        {
            Play.Advance(seconds: 1 / 60f);
            Assert.True(bike.Transform.Up.Y > 0.75f);
        }
        Assert.True(Riding.inVehicle && bike.Speed() > 10);
    }

    [Fact]
    public void WhoTakesAFallenMotorbikePutsItUpright()
    {
        var bike = Park<DrivableMotorcycle>(Motorbikes.OldFlame);
        bike.ConstraintsSetup(false);
        bike.Transform.Angles = new(0, 0, 80);
        Play.Advance(seconds: 2);
        // Makes sure that it really lies there, more than 60 degrees over, so that standing up
        // later is the rider's doing.
        Assert.True(bike.Transform.Up.Y < 0.5f);
        Riding.InstantEnterVehicle(bike, false);
        Play.Advance(seconds: 2);
        Assert.InRange(bike.Transform.Up.Y, 0.95f, 1);
    }

    [Theory, MemberData(nameof(TwoWheelers))]
    public void WhoRidesIntoTheSeaSwims(string name)
    {
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        // The box hangs below its object, so the water reaches from the ground to y = 6 and closes
        // over a bike in full ride. As a trigger it stops nothing by collision.
        Play.World.Add(new SceneObject("Sea", position: new(0, 6, 0), layer: Layers.Water)
        {
            new BoxCollider(400, 6, 400) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        Play.Advance(seconds: 1);
        Play.Release(Key.W);
        Play.Advance(seconds: 3);
        Assert.Equal((false, true, true), (Riding.inVehicle, stage.Hero.IsActive, stage.Player.IsSwiming));
        // Near the surface at 6 and not above it: he has come up from the ground and floats.
        Assert.InRange(stage.Hero.Transform.Position.Y, 3.5f, 6);
        Assert.InRange(bike.MainRigidbody.Velocity.Length(), 0, 0.5f);
    }

    [Fact]
    public void PedalsABicycleOnItsSaddleAndFliesOffIt()
    {
        var bicycle = Take<DrivableBike>(Fleet.Bicycle);
        Play.Advance(seconds: 2);
        // Lies across his way 6 units ahead. Whatever looks out for obstacles must take no notice
        // of a trigger, or he would brake or swerve and miss the speed below.
        Play.World.Add(new SceneObject("A zone, no wall",
            bicycle.Transform.Position + Vector3.UnitZ * 6) { new BoxCollider(4, 4, 4) { IsTrigger = true } });
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Assert.InRange(bicycle.Speed(), 12, 22);
        // Measured in the bicycle's own space, so neither its place nor its lean matters: the hips
        // must be at saddle height.
        Assert.InRange(bicycle.Transform.ToLocal(Riding.CharacterHips.Position).Y, 0.85f, 1.1f);

        // Calls the fall directly, without a crash. The controller has to be fetched while he
        // still rides.
        bicycle.controller!.DropFrom();
        Play.Advance(seconds: 0.2f);
        Assert.False(Riding.inVehicle);
        Assert.True(stage.Player.CurrentRagdoll is { IsActive: true } && !stage.Hero.IsActive);
    }
}
