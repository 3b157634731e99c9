using Game.Vehicle;
using RooftopRedline.Content;
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>What stands beside a road or on it leads on, gives way or is driven round. Nothing stops a car that one doesn't see.</summary>
public sealed class InTheWayTests : FreeDriving
{
    [Theory]
    [InlineData("Freeroam"), InlineData("HarbourNight"), InlineData("Countryside")]
    public void NothingShutsTheWayIn(string scene)
    {
        using var play = Open(scene);
        var start = Car.Position;
        play.Hold(Key.W);
        play.Advance(5);
        Assert.True(Vector3.Distance(Car.Position, start) > 35);
    }

    [Theory]
    [InlineData(-285), InlineData(-301), InlineData(-310), InlineData(-317)]
    public void TheSandLeadsUpToTheHarbour(float z)
    {
        using var play = Open("Freeroam");
        Car.Place(new(-76, 1.7f, z), Rotations.About(Vector3.UnitY, 90));
        play.Hold(Key.W);
        play.Advance(7);
        Assert.True(Car.Position is { X: > -58, Y: > 2 }, $"{Car.Position}");
    }

    /// <summary>The lawn goes on, and a car stood before it, or slid along it, for no reason that one could see.</summary>
    [Fact]
    public void WhereTheTownEndsADriverSeesItAndReadsIt()
    {
        using var play = Open("Freeroam");
        var (lights, word) = (play.Find<EdgeOfTown>().Object.Child("Lights")!, play.Find<EdgeWord>().Object.Child("End")!);
        Assert.False(lights.IsOn);
        Car.Place(new(CityObjects.Edge - 10, 12.7f, -10), Rotations.About(Vector3.UnitY, 90));
        play.Advance(1);
        Assert.Equal((true, false), (lights.IsOn, word.IsOn));
        play.Hold(Key.W);
        play.Advance(3);
        Assert.True(word.IsOn);
    }

    /// <summary>The net hung over the hills beside the eastern road, all along it.</summary>
    [Fact]
    public void WhoeverDrivesAlongItIsntTold()
    {
        using var play = Open("Freeroam");
        var (lights, word) = (play.Find<EdgeOfTown>().Object.Child("Lights")!, play.Find<EdgeWord>().Object.Child("End")!);
        for (float z = -60; z < 0; z += 0.25f)
        {
            Car.Place(new(CityObjects.Edge - 6, 13, z), Quaternion.Identity);
            play.Advance(1 / 60f);
        }
        Assert.Equal((false, false), (lights.IsOn, word.IsOn));
    }

    /// <summary>Round things on lawns stop a car where he sees them, and not by corners of air.</summary>
    [Fact]
    public void ABandstandIsAsRoundAsItLooks()
    {
        const float floor = 4, outside = 7;                 // metres from its middle
        int things = Layers.Mask(Layers.SimpleStaticObject, Layers.ComplexStaticObject);
        using var play = Open("Freeroam");
        foreach (var stand in CityObjects.Map.Places("bandstand").DistinctBy(static it => it.At))
        {
            Car.Place(stand.At + Vector3.UnitY * 15, Quaternion.Identity);
            play.AdvanceUntil(() => Reach(0) < outside, atMost: 5);              // things are solid where he is
            for (int way = 0; way < 360; way += 15) Assert.InRange(Reach(way), floor * 0.8f, floor * 1.1f);

            float Reach(float way)
            {
                var aside = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, way));
                return play.World.Physics.Queries.Ray(stand.At + aside * outside + Vector3.UnitY * 0.65f, -aside, outside, out var hit, things, Body, withTriggers: false)
                    ? (hit.Point - stand.At).Level.Length() : outside;
            }
        }
    }

    /// <summary>As lamps and palms do, on a pier and at a canal. It held a car dead that drove at 70.</summary>
    [Theory]
    [InlineData(-199.2f, -347.4f, 110), InlineData(2, -37, 180), InlineData(3, -37, 180)]
    public void ARailingGivesWayToWhoeverDrivesAtItAndStandsAgainWhenHeIsGone(float x, float z, float heading)
    {
        using var play = Open("Freeroam");
        var start = Car.Position;
        Body.Transform.Place(new(x, 2.7f, z), Rotations.About(Vector3.UnitY, heading));
        play.Advance(1);                        // things are solid where he is
        Body.Velocity = Car.Forward * 14;
        play.Hold(Key.W);
        play.Advance(1.2f);
        Assert.NotEmpty(CityObjects.Rails.Loose);
        Assert.True(TheManager.kerv_controller.speed > 30);
        play.Release(Key.W);
        Car.Position = start;
        play.Advance(3);
        Assert.Empty(CityObjects.Rails.Loose);
    }

    /// <summary>With his belly on the rim of a quay, or on a rail.</summary>
    [Theory]
    [InlineData(-66, Key.W), InlineData(-66, Key.S), InlineData(-192, Key.W)]
    public void WhoeverHangsOnAnEdgeGetsOffItByHisPedals(float x, Key key)
    {
        using var play = Open("Freeroam");
        Car.Place(new(x, 2.9f, -384), Rotations.FromAngles(new(0, 270, 0)));
        Body.Velocity = Body.Spin = Vector3.Zero;
        play.Advance(2);
        var from = Car.Position;
        play.Hold(key);
        play.AdvanceUntil(() => Vector3.Distance(Car.Position, from) > 3, atMost: 6);
    }

    /// <summary>A hydrant at the kerb threw a car across the pavement.</summary>
    [Theory]
    [InlineData(-0.4f), InlineData(-0.7f), InlineData(0.95f)]
    public void WhoeverFellsSomethingWithTheEdgeOfHisCarKeepsHisWay(float x)
    {
        var post = new SceneObject("Post", new(x, 0, 40), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.4f, 0.9f, 0.4f) { Centre = new(0, 0.45f, 0) }, new PseudoDynamicObject(),
        };
        using var test = new TestDrive(things: post);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        post.Get<PseudoDynamicObject>().m_Config = CityObjects.Props;
        test.Play.Advance(0.2f);
        test.Go(new(0, 0.1f, 0), 0, 130);
        test.Play.Hold(Key.W);
        test.Play.AdvanceUntil(() => test.Body.Transform.Position.Z > 80, atMost: 4);
        Assert.InRange(test.Body.Transform.Position.X, -2.2f, 2.2f);
    }

    /// <summary>The end of a balustrade, a kerb, a bench or a planter, from all sides: his wheels stay near the ground.</summary>
    [Theory]
    [InlineData(0.25f), InlineData(0.5f), InlineData(0.95f)]
    public void NothingLowThrowsUpWhoeverGrazesIt(float high)
    {
        var wall = new SceneObject("Wall", new(0, 0, 70), layer: Layers.SimpleStaticObject) { new BoxCollider(0.35f, high, 60) { Centre = new(0, high / 2, 0) } };
        using var test = new TestDrive(things: wall);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Play.Advance(0.2f);
        test.Play.Hold(Key.W);
        foreach (float speed in (float[])[50, 110, 160])
            foreach (float yaw in (float[])[-8, 0, 8])
                for (float x = -1; x <= 1; x += 0.25f)
                {
                    test.Go(new Vector3(x, 0.1f, 40) - Vector3.Transform(Vector3.UnitZ * 12, Rotations.About(Vector3.UnitY, yaw)), yaw, speed);
                    float top = 0;
                    for (int i = 0; i < 15; i++)
                    {
                        test.Play.Advance(0.1f);
                        top = MathF.Max(top, test.Body.Transform.Position.Y);
                    }
                    Assert.True(top < high + 0.6f, $"{top:0.0} m high at {speed} km/h, {yaw} degrees, {x} m aside");
                }
    }

    /// <summary>
    /// Where two streets meet at different heights, the pavement round their corner was a ramp that threw cars over the roofs. So were banks, terraces,
    /// the hill over the tunnel and rocks in the grass.
    /// </summary>
    [Theory]
    [InlineData(-283.3f, 10, 27.1f, -37, 1.5f), InlineData(-285.7f, 10, 20.4f, -12, 1.5f), InlineData(-284.5f, 10, 29, -33, 1.5f)]
    [InlineData(394.9f, 9, -40, 70, 3), InlineData(126, 6, 150, 20, 3), InlineData(-132, 19.5f, 440, 110, 3), InlineData(464, 31.4f, 361.8f, -20, 3)]
    [InlineData(-402, 18.8f, 275, -120, 3)]
    public void WhoeverGetsOffTheRoadStaysNearTheGround(float x, float y, float z, float heading, float most)
    {
        using var play = Open("Freeroam");
        TheManager.menuController.gpm.trafficSpawnerObject?.DestroyNow();
        foreach (var camera in play.FindAll<SpeedCameraKeeper>()) camera.Object.DestroyNow();
        Car.Place(new(x, y, z), Quaternion.Identity);
        play.Advance(2);                    // things are solid where he is
        Car.Place(new(x, y, z), Rotations.About(Vector3.UnitY, heading));
        Body.Velocity = Car.Forward * 30;
        play.Hold(Key.W);
        float highest = 0;
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.05f);
            if (play.World.Physics.Queries.Ray(Car.Position + Vector3.UnitY * 0.3f, -Vector3.UnitY, 20, out var below, Layers.Ground, Body, withTriggers: false))
                highest = MathF.Max(highest, below.Distance);
        }
        Assert.InRange(highest, 0, most);
        play.Advance(1.5f);
        play.AdvanceUntil(static () => Car.Up.Y > 0.5f, atMost: 4);         // whoever slides on his side is soon back on his wheels
    }

    /// <summary>The paving leaned against the border there, and turned cars over.</summary>
    [Theory]
    [InlineData(22), InlineData(34), InlineData(43)]
    public void WhereTheTownEndsTheGroundGoesOn(float z)
    {
        using var play = Open("Freeroam");
        Car.Place(new(480, 14.5f, z), Rotations.About(Vector3.UnitY, 90));
        play.Hold(Key.W);
        for (int i = 0; i < 40; i++)
        {
            play.Advance(0.1f);
            Assert.True(Car.Up.Y > 0.95f, $"{Car.Position:0.0}, {Car.Up:0.00}");
        }
    }

    [Fact]
    public void WhatStandsBeforeTheCarGivesWayAndIsBackOnceTheCarIsFarAway()
    {
        var post = new SceneObject("Post", new(0, 0, 4), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.3f, 2, 0.3f) { Centre = new(0, 1, 0) }, new PseudoDynamicObject(),
        };
        using var test = new TestDrive(things: post);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        var prop = post.Get<PseudoDynamicObject>();
        prop.m_Config = CityObjects.Props;
        test.Play.Advance(0.2f);
        test.Go(new(0, 0.1f, 1.5f), 0, 0);
        test.Play.Hold(Key.W);
        test.Play.AdvanceUntil(() => prop.OwnBody != null, atMost: 2);
        test.Play.Advance(2);
        Assert.True(test.Car.speed > 10);
        test.Go(new(0, 0.1f, 90), 0, 0);
        test.Play.Advance(3);
        Assert.Equal((true, new Vector3(0, 0, 4)), (prop.OwnBody == null, post.Transform.Position));
    }

    /// <summary>With his foot down and his hands off the wheel.</summary>
    [Theory, InlineData(20, 40), InlineData(50, 20), InlineData(70, 15)]
    public void AWallMetAtASlantLeadsOn(float slant, float least)
    {
        var turned = Rotations.About(Vector3.UnitY, slant);
        var wall = new SceneObject("Wall", angles: new(0, slant, 0), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(1, 6, 300) { Centre = new(0.5f, 3, 0), Friction = 0.05f },
        };
        using var test = new TestDrive(things: wall);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Go(Vector3.Transform(new(0, 0.1f, -60), turned) - new Vector3(1, 0, 8), 0, 60);
        test.Play.Hold(Key.W);
        test.Play.Advance(2);
        Assert.True(test.Car.speed > least, $"{test.Car.speed}");
        Assert.InRange(Angles.Between(test.Body.Transform.Angles.Y, slant), -8, 8);
    }

    /// <summary>By the gas alone, on whichever side there is more room. A wall stays a wall.</summary>
    [Theory]
    [InlineData(0.6f, 0, true), InlineData(0.6f, 0.9f, true), InlineData(1.8f, -0.6f, true), InlineData(30, 0, false)]
    public void WhoeverStandsBeforeAPillarGetsPastIt(float width, float aside, bool isPast)
    {
        var pillar = new SceneObject("Pillar", new(aside, 3, 10), layer: Layers.ComplexStaticObject) { new BoxCollider(width, 6, 2) };
        using var test = new TestDrive(things: pillar);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Go(new(0, 0.1f, 6), 0, 10);
        test.Play.Hold(Key.W);
        test.Play.Advance(3);
        Assert.Equal(isPast, test.Body.Transform.Position.Z > 12);
        Assert.InRange(test.Body.Transform.Position.X, -2.5f, 2.5f);
    }

    /// <summary>It stands across the road with its brakes on and weighs half as much again.</summary>
    [Fact]
    public void WhoeverStandsInTheWayIsPushedAside()
    {
        var other = new SceneObject("Car", new(0.5f, 0, 4), new(0, 90, 0), layer: Layers.BigDynamic)
        {
            new Body { Mass = 1500 }, new BoxCollider(1.8f, 1.4f, 4.4f) { Centre = new(0, 0.7f, 0), Friction = 1 },
        };
        using var test = new TestDrive(things: other);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        test.Play.World.Find("Ground")!.Get<BoxCollider>().Friction = 1;
        test.Play.Hold(Key.W);
        test.Play.Advance(4);
        Assert.True(test.Body.Transform.Position.Z > 6, $"{test.Body.Transform.Position} {other.Transform.Position}");
    }

    /// <summary>Lamps and palms flew off at 80 km/h, and he didn't lose one of them.</summary>
    [Theory, InlineData(false, 2, 7), InlineData(true, 9, 16)]
    public void WhatHeKnocksOverWeighsSomething(bool isTree, float least, float most)
    {
        var post = new SceneObject("Post", new(0, 0, 10), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.3f, 5, 0.3f) { Centre = new(0, 2.5f, 0) }, new PseudoDynamicObject(),
        };
        using var test = new TestDrive(things: post);
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        post.Get<PseudoDynamicObject>().m_Config = isTree ? CityObjects.Loose.Single(static family => family.IsRooted) : CityObjects.Props;
        test.Play.Advance(0.2f);
        test.Go(new(0, 0.1f, 0), 0, 80);
        test.Play.AdvanceUntil(() => post.Get<PseudoDynamicObject>().OwnBody != null, atMost: 2);
        Assert.InRange(76 - test.Body.Velocity.Length() * 3.6f, least, most);
    }

    /// <summary>He drove through it where it stood, and it was gone before it had fallen.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhatHeKnocksOverFallsBeforeHisEyes(bool isOfTheBay)
    {
        using var test = new TestDrive();
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        var tree = test.Play.World.Add(!isOfTheBay ? CourseKit.Build(new PlacedPiece { Piece = "Countryside/oak", At = new(0, 0, 25) })
            : new SceneObject("Tree", new(0, 0, 25), layer: Layers.ComplexStaticObject)
            {
                new BoxCollider(0.3f, 5, 0.3f) { Centre = new(0, 2.5f, 0) },
                new PseudoDynamicObject { m_Config = CityObjects.Loose.Single(static family => family.IsRooted) },
            });
        test.Play.Hold(Key.W);
        test.Go(new(0, 0.1f, 10), 0, 50);
        test.Play.AdvanceUntil(() => tree.Find<Body>() != null, atMost: 3);
        test.Play.Advance(0.35f);
        var crown = test.Body.Transform.ToLocal(tree.Transform.ToWorld(Vector3.UnitY * 4));
        Assert.True(crown.Z > 1 && MathF.Abs(crown.X) > 2 && tree.Transform.Up.Y < 0.9f, $"{crown} {tree.Transform.Up}");
    }

    /// <summary>As in the bay. Neither does it leave a dent, nor does the sign at a course's bend.</summary>
    [Theory, InlineData("Port/floodlight"), InlineData("Port/palm"), InlineData("Countryside/oak"), InlineData("arrow")]
    public void NothingSlimOfAnotherMapStopsACar(string piece)
    {
        using var test = new TestDrive();
        test.Play.World.Add(new SceneObject("Stage") { new KnocksOver() });
        var tree = test.Play.World.Add(CourseKit.Build(new PlacedPiece { Piece = piece, At = new(0, 0, 25) }));
        test.Play.Hold(Key.W);
        test.Go(new(0, 0.1f, 0), 0, 70);
        test.Play.Advance(2.5f);
        Assert.True(test.Car.speed > 55 && test.Car.Damage < 0.05f, $"{test.Car.speed} {test.Car.Damage}");
        Assert.True(tree.Transform.Up.Y < 0.7f);
    }

    /// <summary>Its walls begin on the road that leads into it.</summary>
    [Theory, InlineData(0), InlineData(2.6f), InlineData(-3)]
    public void AHalfPipeIsEnteredAcrossTheWholeRoad(float aside)
    {
        using var test = new TestDrive();
        test.Play.World.Add(CourseKit.Build(new PlacedPiece { Piece = "half_pipe", At = new(0, 0.02f, 20) }));
        test.Play.Hold(Key.W);
        test.Go(new(aside, 0.1f, 4), 0, 50);
        test.Play.Advance(1.2f);
        Assert.True(test.Car.speed > 42 && test.Body.Transform.Position.Z > 20, $"{test.Car.speed} {test.Body.Transform.Position}");
    }

    /// <summary>It is no higher than a kerb there, and stopped a car that cut over the quay dead.</summary>
    [Theory]
    [InlineData("Port/gangway", 4.5f), InlineData("deck_foot", 3.3f), InlineData("ramp_small", 2), InlineData("ramp_medium", 2.5f), InlineData("ramp_large", 3.25f), InlineData("Countryside/log_ramp", 2.6f)]
    public void TheLowSideOfARampIsDrivenOver(string piece, float side)
    {
        const float low = 0.6f;
        using var test = new TestDrive();
        test.Play.World.Add(CourseKit.Build(new PlacedPiece { Piece = piece, At = new(0, 0.03f, 0) }));
        test.Play.Advance(0.1f);
        for (float z = 0.5f; HeightAt(z) < low; z += 0.5f)
        {
            test.Go(new(-side - 8, 0.1f, z), 90, 70);
            test.Play.Advance(1);
            Assert.True(test.Car.speed > 45, $"{test.Car.speed:0} km/h at {HeightAt(z):0.00} m");
        }

        float HeightAt(float z)
            => test.Play.World.Physics.Queries.Ray(new(0.1f - side, 4, z), -Vector3.UnitY, 5, out var top, withTriggers: false) ? top.Point.Y : 0;
    }

    /// <summary>Lamps, signs, and trees in streets and parks: one of each, with room to drive at it.</summary>
    [Fact]
    public void NothingSlimStopsACar()
    {
        const float slim = 0.7f, speed = 60;
        using var play = Open("Freeroam");
        Drive.gpm.trafficSpawnerObject?.DestroyNow();
        var (queries, city) = (play.World.Physics.Queries, CityObjects.Map);
        var left = new Dictionary<string, float>();
        play.Hold(Key.W);
        foreach (var cell in city.Cells)
            foreach (var box in cell.Boxes)
            {
                if (box.IsHouse || box.Size is not { X: < slim, Y: > 2, Z: < slim }) continue;
                var foot = box.Middle - Vector3.UnitY * box.Size.Y / 2;
                var thing = cell.Placements.MinBy(thing => Vector3.DistanceSquared(thing.At, foot));
                string name = city.Pieces[thing.Piece].Name + (box.Thing < 0 ? " of a park" : "");
                if (Vector3.Distance(thing.At, foot) > 0.5f || left.ContainsKey(name)) continue;
                for (int yaw = 0; yaw < 360 && !left.ContainsKey(name); yaw += 45) Meet(name, foot, yaw);
            }
        Assert.True(left.Count > 12);
        Assert.All(left, static met => Assert.True(met.Value > speed * 0.6f, $"{met.Key}: {met.Value:0} km/h left"));

        void Meet(string name, Vector3 foot, float yaw)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, yaw));
            if (!queries.Ray(foot - way * 6 + Vector3.UnitY * 2, -Vector3.UnitY, 3, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false)) return;
            if (queries.SweepAll(ground.Point + Vector3.UnitY * 1.3f - way * 2, 1, way, 16, new Hit[2], Layers.Ground) != 1) return;
            Car.Place(ground.Point + Vector3.UnitY * 0.1f, Rotations.About(Vector3.UnitY, yaw));
            (Body.Spin, Body.Velocity) = (Vector3.Zero, way * (speed / 3.6f));
            play.Advance(0.5f);
            left[name] = Body.Velocity.Length() * 3.6f;
        }
    }

    /// <summary>Wedged between a house and a bush, he backed with his foot down and stood. Whoever walks still has to go round it.</summary>
    [Fact]
    public void ABushGivesWayToTheSlowestCar()
    {
        using var play = Open("Freeroam");
        var bush = new Vector3(229, 9.4f, 176.9f);
        Car.Place(bush + new Vector3(3.3f, 0.3f, 0.7f), Rotations.About(Vector3.UnitY, 90));
        Body.Velocity = Body.Spin = Vector3.Zero;
        play.Advance(2);
        Assert.True(play.World.Physics.Queries.Ray(bush + new Vector3(0, 0.4f, -3), Vector3.UnitZ, 3, out _, Layers.Mask(Layers.ComplexStaticObject)));
        play.Hold(Key.S);
        float slowest = float.MaxValue;
        play.AdvanceUntil(() => Body.Velocity.Length() > 1.5f, atMost: 2);
        play.AdvanceUntil(() =>
        {
            slowest = MathF.Min(slowest, Body.Velocity.Length());
            return Car.Position.X < bush.X;
        }, atMost: 4);
        Assert.InRange(slowest, 1.4f, 9);
    }
}
