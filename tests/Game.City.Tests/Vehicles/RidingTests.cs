/*
 * Drives vehicles with held keys on the plain of OneVehicle and judges the outcome by position,
 * heading, tilt and speed. The usual course is to take a vehicle, build an obstacle in its way,
 * let it settle, hold keys and wait for a movement within a time limit. A held key stays down
 * until it is released, so a steering key is often added while W is still pressed. Take leaves the
 * vehicle at about x = 3.2, z = 0, and the obstacles are placed to suit that lane. Ranges leave
 * some room, because the physics decides the exact figure.
 */
namespace Game.Tests;

/// <summary>At the wheel, among walls, edges and whatever lies in the street.</summary>
public sealed class RidingTests : OneVehicle
{
    /// <summary>
    /// Opens the gear and speed of the controller, which other classes can't read, to
    /// ShiftsByItsSpeedAndNotTooOften.
    /// </summary>
    sealed class Gearbox : CarController
    {
        public int Gear => currGear;
        public float Speed => speed;
    }

    /// <summary>A short press keeps him on his road at any speed, a long one takes him round a corner.</summary>
    [Theory, InlineData(60), InlineData(100)]
    public void AShortPressTurnsAFastCarALittle(float speed)
    {
        var car = Take<DrivableCar>(CityCars.PoliceCar);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Speed() > speed, atMost: 15);
        // In degrees. W is still held, so both turns happen under power.
        Assert.InRange(TurnBy(Key.D, 0.25f), 1, 6);
        Assert.InRange(TurnBy(Key.A, 1.2f), 30, 70);

        float TurnBy(Key key, float seconds)
        {
            float before = car.Transform.Angles.Y;
            Play.Hold(key);
            Play.Advance(seconds);
            Play.Release(key);
            // The car goes on turning a little after the key is up, and that belongs to the turn.
            Play.Advance(seconds: 0.7f);
            // Brings the difference to between -180 and 180, so that passing north does no harm:
            // from 350 to 10 is -340, which becomes 20.
            return MathF.Abs(MathF.IEEERemainder(car.Transform.Angles.Y - before, 360));
        }
    }

    /// <summary>Backwards a car turns about its nose: a second of full lock had it face the other way.</summary>
    [Fact]
    public void BacksRoundACornerWithoutSpinning()
    {
        var car = Take<DrivableCar>(CityCars.Clementine);
        Play.Hold(Key.S);
        // It has to be rolling backwards before he steers, or the second below would mostly
        // measure the start.
        Play.Advance(1.5f);
        float before = car.Transform.Angles.Y;
        Play.Hold(Key.A);
        Play.Advance(1);
        Assert.InRange(Angles.Between(before, car.Transform.Angles.Y), 20, 50);
    }

    /// <summary>He wanted the one that he saw, still a few steps away, and ran back to the one behind him.</summary>
    [Theory, InlineData(-4, true, false), InlineData(-4, false, true)]
    [InlineData(-0.5f, true, true)]         // beside him
    public void ACarBehindHisBackIsOfferedOnlyIfHeSeesNoOther(float ahead, bool seesAnother, bool isOffered)
    {
        // He stands where the stage put him, so a negative z is behind him and z = 9 ahead.
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 1.5f, z: ahead);
        if (seesAnother) HeroStage.Park<DrivableCar>(CityCars.Notary, x: 0, z: 9);
        Play.Advance(seconds: 1.5f);
        // In the first case nothing at all is offered: the car that he sees is still too far away,
        // and it rules out the one behind him. Beside him, at -0.5, the other one changes nothing.
        Assert.Equal(isOffered, Riding.Ride.Offer.IsMade);
    }

    /// <summary>Whoever brakes a little too long begins to drive backwards.</summary>
    [Fact]
    public void ACarStandsOnceAllKeysAreReleased()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Play.Hold(Key.S);
        // Speed is negative backwards, so this waits until he has stopped braking and really
        // reverses.
        Play.AdvanceUntil(() => car.Speed() < -4, atMost: 4);
        Play.Release(Key.S);
        Play.Advance(seconds: 3);
        Assert.InRange(car.MainRigidbody.Velocity.Length(), 0, 0.05f);
    }

    /// <summary>Backwards into the traffic, for as long as he let it.</summary>
    /// <param name="speed">Kilometres per hour, down the slope.</param>
    [Theory]
    [InlineData("Notary", -10, 0, 1.5f), InlineData("Notary", -20, 8, 3), InlineData("Notary", -36, 0, 2.3f), InlineData("Notary", 50, 0, 6), InlineData("Breadline", 50, 8, 6)]
    [InlineData("OldFlame", 10, 8, 3), InlineData("OldFlame", 50, 4, 7), InlineData("Bicycle", 15, 8, 3)]
    public void WhoeverLetsGoOfEverythingSoonStands(string name, float speed, float slope, float within)
    {
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(it => it.Name == name));
        // The box is 2 m thick and its centre 1 m down, so its upper side goes through the
        // street's own position. At a height of 60 m the plain is out of the way.
        var street = Play.World.Add(new SceneObject("Street", new(0, 60, 0), new(slope, 0, 0), layer: Layers.Terrain) { new BoxCollider(20, 2, 300) { Centre = -Vector3.UnitY } });
        // For a negative speed the vehicle is turned round, so that rolling backwards also takes
        // it down the slope.
        vehicle.Transform.Place(street.Transform.Position + Vector3.UnitY * 0.4f, street.Transform.Rotation * Rotations.About(Vector3.UnitY, speed < 0 ? 180 : 0));
        // From kilometres per hour to metres per second: -36 gives 10 m/s against its own heading.
        vehicle.MainRigidbody.Velocity = vehicle.Transform.Forward * (speed / 3.6f);
        Play.AdvanceUntil(() => vehicle.MainRigidbody.Velocity.Length() < 0.1f, within);
        // One more second, so that a moment of standing between two movements isn't taken for a
        // stop.
        Play.Advance(1);
        Assert.InRange(vehicle.MainRigidbody.Velocity.Length(), 0, 0.1f);
    }

    /// <summary>One that nobody had taken yet rolled off by itself, and a tank that somebody had let go of.</summary>
    [Theory]
    [InlineData("Notary", Key.W), InlineData("Bicycle", Key.W), InlineData("GrandPiano", Key.W), InlineData("GrandPiano", Key.S)]
    public void WhatNobodyDrivesStandsOnASlope(string name, Key key)
    {
        var street = Play.World.Add(new SceneObject("Street", new(0, 60, 0), new(10, 0, 0), layer: Layers.Terrain) { new BoxCollider(20, 2, 300) { Centre = -Vector3.UnitY } });
        // The tank is appended so that it is found whether or not the fleet's list contains it.
        var plan = Fleet.All.Append(Fleet.GrandPiano).First(it => it.Name == name);
        // Straight from the pool and not through Park, because it has to start on the street and
        // tilted like it.
        var vehicle = PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(plan), street.Transform.Position + Vector3.UnitY * 0.4f, street.Transform.Rotation);
        vehicle.ConstraintsSetup(true);
        Play.Advance(1);
        // Asked three times: before anybody has sat in it, with him at the wheel and no key
        // pressed, and after he has left.
        Assert.InRange(MovesIn(3), 0, 0.1f);
        Riding.InstantEnterVehicle(vehicle, false);
        Play.Advance(1);
        Play.Hold(key);
        Play.Advance(1);
        Play.Release(key);
        Play.Advance(4);
        Assert.InRange(MovesIn(2), 0, 0.1f);
        Riding.InstantExitVehicle(false);
        Assert.InRange(MovesIn(3), 0, 0.1f);

        // The distance between start and end, not the way between them.
        float MovesIn(float seconds)
        {
            var place = vehicle.Transform.Position;
            Play.Advance(seconds);
            return Vector3.Distance(place, vehicle.Transform.Position);
        }
    }

    [Fact]
    public void ShiftsByItsSpeedAndNotTooOften()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        (car.MaxSpeed, car.Acceleration) = (100, 4);
        // This has to be set before he gets in, since the controller is made from it then; the
        // cast below relies on that.
        car.VehicleControllerPrefab = new("Gearbox", static () => new("Gearbox") { new Gearbox() });
        Riding.InstantEnterVehicle(car, false);
        var gearbox = (Gearbox)car.controller!;
        Play.Hold(Key.W);

        Play.AdvanceUntil(() => gearbox.Gear == 1, atMost: 10);
        Assert.InRange(gearbox.Speed, 14, 17);
        double shifted = Play.Clock.GameTime;
        Play.AdvanceUntil(() => gearbox.Gear == 2, atMost: 10);
        // The second shift may not follow the first at once, however fast the car gains speed:
        // about 1.2 s have to lie between them.
        Assert.InRange(Play.Clock.GameTime - shifted, 1.18, 1.25);
        Play.Advance(seconds: 12);
        // It levels off at the top speed of 100 that was set above; backwards, further down, at
        // about half of that.
        Assert.InRange(gearbox.Speed, 97, 101);
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 14);
        Assert.InRange(gearbox.Speed, -52, -47);
    }

    [Theory]
    [InlineData(90)]
    [InlineData(180)]
    public void WhoTakesAnOverturnedCarDrivesAway(float roll)
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        // Lifted by 1.5 m so that it doesn't start inside the ground, then left two seconds to
        // fall.
        car.Transform.Place(car.Transform.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, roll)));
        Play.Advance(seconds: 2);
        Play.Tap(Key.E);
        Play.AdvanceUntil(() => Riding.sitInVehicle, atMost: 12);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Speed() > 20, atMost: 5);
    }

    /// <summary>It comes down where he stands.</summary>
    [Fact]
    public void WhoTakesACarThatStandsOnItsNoseIsNotPressedIntoTheGround()
    {
        var car = Park<DrivableCar>(CityCars.Notary);
        var hero = PlayerManager.Instance.Player.Transform;
        // Nearly upright on its nose, 1.3 m in front of him, so that it tips over while he is
        // getting in.
        car.Transform.Place(hero.Position + new Vector3(0, 2.6f, 1.3f), Rotations.FromAngles(new(88, 0, 0)));
        Play.Advance(seconds: 0.1f);
        Play.Tap(Key.E);
        // In short steps, because his height matters all the way: he could be pressed under the
        // ground and be back up by the time he sits.
        for (float waited = 0; !Riding.sitInVehicle; waited += 0.1f)
        {
            Play.Advance(seconds: 0.1f);
            Assert.True(waited < 12 && hero.Position.Y > -0.5f, $"{waited} {hero.Position}");
        }
    }

    /// <summary>Their corners held each other for ever, whichever way he steered.</summary>
    [Fact]
    public void GetsPastACarWhoseCornerHeTouches()
    {
        var car = Take<DrivableCar>(CityCars.Clementine);
        // Nine tenths of his car's width to the side, so that only the corners meet.
        var other = HeroStage.Park<DrivableCar>(CityCars.Bollard, car.Transform.Position.X + CityCars.Clementine.Size.X * 0.9f, z: 7);
        Play.Advance(seconds: 1);
        // Braked, or it would simply roll away from the push and the corners would never hold each
        // other.
        foreach (var wheel in other.Object.Get<WheelSet>().Wheels) wheel.BrakeTorque = 1500;
        Play.Hold(Key.W);
        Play.Advance(seconds: 2.5f);
        Play.Hold(Key.A);
        // W is still down, so he has to get free by steering on the gas, without reversing.
        Play.AdvanceUntil(() => Vector3.Distance(car.Transform.Position, other.Transform.Position) > 8, atMost: 3);
    }

    /// <summary>Its nose in a house front, behind a pillar: whoever steps on the gas and steers away gets out of there.</summary>
    [Fact]
    public void NoPillarHoldsACar()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        // The front of the house is at x = 4. The pillar juts out 0.4 m to x = 3.6, from z = 5 to
        // z = 6.
        Play.World.Add(new SceneObject("House", position: new(6, 5, 0), layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(4, 10, 80), new BoxCollider(4, 10, 1) { Centre = new(-0.4f, 0, 5.5f) },
        });
        // Turned 40 degrees towards the house and short of the pillar, so that a second on the gas
        // wedges its nose in behind it.
        car.Transform.Place(new(2.2f, 0.05f, 2), Rotations.About(Vector3.UnitY, 40));
        Play.Hold(Key.W);
        Play.Advance(seconds: 1);
        var held = car.Transform.Position;
        Play.Hold(Key.A);
        Play.AdvanceUntil(() => Vector3.Distance(held, car.Transform.Position) > 6, atMost: 4);
    }

    [Fact]
    public void PushesAsideWhoeverStandsAcrossHisWay()
    {
        var car = Take<DrivableCar>(CityCars.Taxi);
        var other = HeroStage.Park<DrivableCar>(CityCars.Breadline, car.Transform.Position.X - 0.5f, z: 6);
        other.Transform.Rotation = Rotations.About(Vector3.UnitY, 90);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        // The van stood across the lane at z = 6, so z = 14 is well past it.
        Play.AdvanceUntil(() => car.Transform.Position.Z > 14, atMost: 6);
    }

    /// <summary>A stolen car kept the brakes of its belly, and half a metre of height held it.</summary>
    [Fact]
    public void GetsOffAnEdgeThatCarriesItsBelly()
    {
        // The quay ends at x = 3 and is 0.55 m high.
        Play.World.Add(new SceneObject("Quay", position: new(-17, 0.275f, 0), layer: Layers.Terrain) { new BoxCollider(40, 0.55f, 80) });
        var car = Take<DrivableCar>(CityCars.Notary);
        // He gets out and in again because a car left standing has its brakes set, and those must
        // not stay on once somebody drives it.
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 3);
        // Its middle is just short of the edge and it faces outwards, so its front hangs over and
        // the belly rests on the quay.
        car.Transform.Place(new(2.4f, 0.85f, 10), Rotations.About(Vector3.UnitY, 60));
        Riding.InstantEnterVehicle(car, false);
        Play.Advance(seconds: 1);
        var from = car.Transform.Position;
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => Vector3.Distance(from, car.Transform.Position) > 3, atMost: 4);
    }

    [Fact]
    public void GetsBackFromAQuayWithItsFrontWheelsInTheAir()
    {
        var car = Take<DrivableCar>(CityCars.Notary);
        Play.World.Add(new SceneObject("Quay", position: new(0, 1, 60), layer: Layers.Terrain) { new BoxCollider(80, 2, 40) });
        // The quay runs from z = 40 to z = 80. With its middle at 78.7 the car has its front
        // wheels beyond the edge, and only the rear ones can pull it back.
        car.Transform.Place(new(0, 2.2f, 78.7f), Quaternion.Identity);
        Play.Advance(seconds: 1);
        Play.Hold(Key.S);
        Play.AdvanceUntil(() => car.Transform.Position.Z < 75, atMost: 5);
    }

    /// <summary>He has driven into a shop front, stays on the gas and steers away from it.</summary>
    [Theory, InlineData("Scooter", Key.A), InlineData("Scooter", Key.D), InlineData("OldFlame", Key.A)]
    [InlineData("Notary", Key.A), InlineData("Notary", Key.D), InlineData("Line12", Key.D)]
    public void AWallLeadsHimAlong(string name, Key key)
    {
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        // At an angle of 10 degrees, and long enough that he can't leave by its ends within the
        // time.
        Play.World.Add(new SceneObject("Wall", position: new(3.2f, 2, 12), angles: new(0, 10, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(80, 4, 1) });
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        float before = vehicle.Transform.Position.X;
        Play.Hold(key);
        // The sign makes the way count in the direction of the key: with A, going from x = 3 to x
        // = -5.5 gives -8.5 * -1 = 8.5. Sliding the wrong way never passes.
        Play.AdvanceUntil(() => (vehicle.Transform.Position.X - before) * (key == Key.D ? 1 : -1) > 8, atMost: 4);
        // He must not have been thrown off by the wall.
        Assert.True(Riding.inVehicle);
    }

    [Fact]
    public void SteersPastATankThatStandsBeforeHisBonnet()
    {
        var car = Take<DrivableCar>(CityCars.Clementine);
        HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 3.2f, z: 7);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        Play.Hold(Key.D);
        // Measured from a fixed point in front of the tank, so it makes no difference whether the
        // tank gives way.
        Play.AdvanceUntil(() => Vector3.Distance(car.Transform.Position, new(3.2f, 0, 2)) > 8, atMost: 4);
    }

    /// <summary>Its bumper held his nose, whether it waited, crept on or was shoved along.</summary>
    /// <param name="pace">Metres per second. None: it rolls as he shoves it.</param>
    [Theory, InlineData("Scooter", 0f, Key.D), InlineData("Scooter", 4f, Key.A), InlineData("Scooter", null, Key.D)]
    [InlineData("OldFlame", 1.5f, Key.A), InlineData("Notary", 2f, Key.D)]
    public void SteersPastTheCarAhead(string name, float? pace, Key key)
    {
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        var other = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f, z: 6);
        Play.Advance(seconds: 1);
        // A pace of 0 means that it stands braked; otherwise its wheels turn freely, so that it
        // can be driven or shoved.
        foreach (var wheel in other.Object.Get<WheelSet>().Wheels) wheel.BrakeTorque = pace == 0 ? 1500 : 0;
        Play.Hold(Key.W);
        double steers = Play.World.Clock.GameTime + 3;
        // The time is part of the condition, and not a plain Advance, because the car ahead has to
        // get its speed anew at each check.
        Play.AdvanceUntil(() => DrivesOn() && Play.World.Clock.GameTime > steers, atMost: 4);
        Play.Hold(key);
        // Only a way to the side counts, 2.5 m in the direction of the key; pushing the other one
        // straight ahead doesn't.
        Play.AdvanceUntil(() => DrivesOn() && (vehicle.Transform.Position.X - 3.2f) * (key == Key.D ? 1 : -1) > 2.5f, atMost: 1.5f);

        bool DrivesOn()
        {
            // Neither null nor 0 is greater than 0, so only a real pace sets the speed. It returns
            // true so that it can stand in a condition.
            if (pace > 0) other.MainRigidbody.Velocity = Vector3.UnitZ * pace.Value;
            return true;
        }
    }

    /// <summary>Wedged between two palms, and whatever he presses.</summary>
    [Theory, InlineData(90, Key.A), InlineData(-90, Key.W), InlineData(180, Key.S)]
    public void RollsBackOntoItsWheels(float roll, Key key)
    {
        var car = Take<DrivableCar>(CityCars.Clementine);
        var place = car.Transform.Position;
        // Their inner faces are 1.4 m to either side, close enough to hinder a car that lies
        // there.
        foreach (float aside in (float[])[-1.6f, 1.6f])
            Play.World.Add(new SceneObject("Palm", place + Vector3.UnitX * aside, layer: Layers.SimpleStaticObject) { new BoxCollider(0.4f, 12, 0.4f) });
        car.Transform.Place(place + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, roll)));
        Play.Advance(seconds: 3);
        // Without this the test would also pass if the car had already righted itself or he had
        // fallen out.
        Assert.True(car.IsOverturned && Riding.inVehicle);
        Play.Hold(key);
        // Up to about 18 degrees of tilt are let through, since the cosine of that is 0.95.
        Play.AdvanceUntil(() => car.Transform.Up.Y > 0.95f, atMost: 3);
    }

    /// <summary>Two posts hold it, between which he has room. It was a wall for him.</summary>
    /// <param name="lying">So many, one on the other: he touches all of them.</param>
    [Theory, InlineData("Notary", 1), InlineData("OldFlame", 1), InlineData("Notary", 2)]
    public void NothingThatLiesThereHoldsHim(string name, int lying)
    {
        const float room = 2.5f;
        var vehicle = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        // One metre in front of its bumper, whatever its length.
        var before = vehicle.Transform.Position + Vector3.UnitZ * (vehicle.VehicleSpecificPrefab.MaxLength / 2 + 1);
        // The posts stand a metre behind the lamp, 5 m apart. The lamp is 6 m long and reaches
        // past both, so it can't be pushed through, while the vehicle can pass.
        Play.World.Add(new SceneObject("Posts", before + Vector3.UnitZ, layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(0.3f, 2, 0.3f) { Centre = new(-room, 1, 0) }, new BoxCollider(0.3f, 2, 0.3f) { Centre = new(room, 1, 0) },
        });
        for (int i = 0; i < lying; i++)
        {
            // The pile is 0.9 m high in each case: two lamps are 0.45 m thick, and the second
            // starts at 0.45.
            var lamp = Play.World.Add(new SceneObject("Lamp", before + Vector3.UnitY * (0.9f / lying * i), layer: Layers.ComplexStaticObject)
            {
                new BoxCollider(6, 0.9f / lying, 0.7f) { Centre = new(0, 0.45f / lying, 0) }, new PseudoDynamicObject(),
            });
            // From here on the lamp is a loose body; the zero vectors give it no push of its own.
            lamp.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        }
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => vehicle.Transform.Position.Z > before.Z + 5, atMost: 5);
        Assert.True(Riding.inVehicle);
    }

    /// <summary>It wedged itself between the tables of a café, and he crept along behind it.</summary>
    [Fact]
    public void NobodyPushesAFelledTreeDownTheStreet()
    {
        var car = Take<DrivableVehicle>(CityCars.Notary);
        var before = car.Transform.Position + Vector3.UnitZ * (CityCars.Notary.Size.Z / 2 + 1);
        var tree = Play.World.Add(new SceneObject("Tree", before, layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(6, 0.9f, 0.7f) { Centre = new(0, 0.45f, 0) }, new PseudoDynamicObject { m_Config = new() { BodyMass = 900 } },
        });
        tree.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        // At this speed he has left the tree behind or got over it; shoving 900 kg along he
        // wouldn't get there in time.
        Play.AdvanceUntil(() => car.Speed() > 40, atMost: 5);
    }

    /// <summary>Two houses held it across a lane. Its trunk would have given way, but what he leaned on was its crown, a part of its own.</summary>
    [Fact]
    public void TheCrownOfAFelledTreeHoldsNobodyEither()
    {
        var car = Take<DrivableVehicle>(CityCars.Notary);
        var before = car.Transform.Position + Vector3.UnitZ * (CityCars.Notary.Size.Z / 2 + 1);
        // The body sits on the tree itself and the sphere of the crown on a child, so what he
        // touches first is not the object that was felled.
        var tree = new SceneObject("Tree", before, layer: Layers.ComplexStaticObject)
        {
            new PseudoDynamicObject { m_Config = new() { BodyMass = 260 } },
            new SceneObject("Look", layer: Layers.ComplexStaticObject) { new SphereCollider(0.45f) { Centre = new(0, 0.45f, 0) } },
        };
        foreach (int side in (int[])[-1, 1])
        {
            // The blocks leave a lane 3.6 m wide, from -1.8 to 1.8.
            Play.World.Add(HeroStage.Block(before + new Vector3(side * 2.6f, 0, 1.2f), new(1.6f, 3, 1)));
            // These boxes reach from 1.6 to 2.8 m on either side and so catch behind the blocks.
            // Between them only the crown is in his way.
            tree.Add(new BoxCollider(1.2f, 0.9f, 0.7f) { Centre = new(side * 2.2f, 0.45f, 0) });
        }
        // Added only now that its boxes are in place, so it enters the world complete.
        Play.World.Add(tree);
        tree.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        Play.Advance(seconds: 1);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => car.Transform.Position.Z > before.Z + 4, atMost: 4);
    }

    [Theory, MemberData(nameof(TwoWheelers))]
    public void GetsAwayFromAWallAndOutOfTheSea(string name)
    {
        // Its near side is at z = 2.5, so two seconds on the gas bring him right up against it.
        Play.World.Add(new SceneObject("Wall", position: new(3.2f, 1, 3), layer: Layers.SimpleStaticObject) { new BoxCollider(4, 2, 1) });
        var bike = Take<DrivableVehicle>(Fleet.All.First(plan => plan.Name == name));
        Play.Advance(seconds: 2);
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        float atWall = bike.Transform.Position.Z;
        Play.Release(Key.W);
        Play.Hold(Key.S);
        Play.Advance(seconds: 2.5f);
        // Half a metre shows that he came free, and the 8 m that he only backed away and didn't
        // race off.
        Assert.InRange(bike.Transform.Position.Z, atWall - 8, atWall - 0.5f);

        // Set by hand, as there is no water on this plain.
        bike.DeepInWater = true;
        Riding.GetOutFromVehicle(false);
        // The hips hang two levels below the hero again, so his body has come back to him from the
        // bike.
        Assert.Same(stage.Hero, stage.Player.GetHips().Object.Parent!.Parent);
    }
}
