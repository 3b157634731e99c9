/*
 * Checks what happens to street furniture, trees, containers and a motorbike when something knocks
 * them over, and at the end how an arm reaches for a point. The usual ground is a box 2 high at
 * -1, so its top is at height 0 and heights can be read directly. A short advance lets the objects
 * start; then a car, a blast or ReplaceOnDynamic sets a prop loose, and after some seconds its
 * place and its Up are checked. Up.Y is 1 for what stands and near 0 for what lies. Switching an
 * object off and on puts a fallen prop back as it was.
 */
namespace Game.Tests;

public sealed class PropTests
{
    /// <summary>A car of 1,400 kg needs 23 km/h to break what bears 9,000 N s.</summary>
    [Theory]
    [InlineData(3, false)]
    [InlineData(8, true)]
    [InlineData(15, true)]
    public void ACarKnocksALampOverAndDrivesOnAndItIsBackLater(float speed, bool falls)
    {
        using var play = PlaySession.Open(new SceneObject("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        var post = new MeshBuilder("Post", play.World.Graphics.Materials).Box(new(0.3f, 4, 0.3f), new(0, 2, 0)).Finish();
        var piece = new StillPiece(post, Detail.Fine, Matrix4x4.CreateTranslation(0, 0, 12));
        // The same piece is there in two levels of detail, at index 0 and 1. The lamp's Furniture
        // names both, so that neither picture is left standing when the lamp falls.
        var block = new StillBlock(new Box(new(-25, 0, -25), new(25, 4, 25)), [piece, piece with { Detail = Detail.Light }]);
        var lamp = new SceneObject("Lamp", position: new(0, 0, 12), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.3f, 4, 0.3f) { Centre = new(0, 2, 0) },
            new PseudoDynamicObject(),
            new Furniture((block, 0), (block, 1)),
        };
        var things = play.World.Add(new SceneObject("Things", layer: Layers.ComplexStaticObject) { block, lamp });
        var car = play.World.Instantiate(Yard.Car, new(0, 0.6f, 0)).Get<Body>();
        play.Advance(seconds: 0.5f);
        // 9,000 / 1,400 is about 6.4 m/s: at 3 the car brings 4,200 N s and the lamp stands, at 8
        // it brings 11,200 and the lamp falls.
        car.Velocity = new(0, 0, speed);
        // Time for twice the way to the lamp, which is 12 ahead: 8 seconds at speed 3, and 3
        // seconds at speed 8.
        play.Advance(seconds: 24 / speed);
        Assert.Equal(falls, lamp.Transform.Up.Y < 0.5f);
        if (falls) Assert.InRange(car.Velocity.Z, speed * 0.3f, speed);

        (things.IsOn, things.IsOn) = (false, true);
        play.Advance(seconds: 0.1f);
        // The parent was switched off and on, so the lamp stands upright again and has lost the
        // body it fell with.
        Assert.Equal((1, false), (MathF.Round(lamp.Transform.Up.Y, 3), lamp.Find<Body>() != null));
    }

    [Fact]
    public void ATrafficLightIsOutWhileItsMastIsDown()
    {
        using var play = PlaySession.Open(new Scene("City", static () => [.. CityObjects.Build(), .. TrafficLights.Build(CityObjects.Map)]));
        play.Advance(seconds: 0.1f);
        var lights = play.FindAll<TrafficLight>().Select(static light => light.Transform.Position).ToHashSet();
        // A mast is known by its place: it was set up exactly where a traffic light is.
        var masts = play.FindAll<PseudoDynamicObject>().Where(prop => lights.Contains(prop.InitialPosition)).ToArray();
        int lit = Lit();
        // Two lamps are lit for each place with a light. The lower limit keeps the test from
        // passing with hardly a mast found.
        Assert.True(masts.Length > 20 && lit == 2 * lights.Count);
        // Set loose without a push. No time passes before the count, so the lamps have to go out
        // at once and not when the mast has come down.
        foreach (var mast in masts) mast.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        Assert.Equal(0, Lit());
        // The tuple is assigned from left to right, so each mast goes off and then on.
        foreach (var mast in masts) (mast.Object.IsOn, mast.Object.IsOn) = (false, true);
        Assert.Equal(lit, Lit());

        int Lit() => play.FindAll<WorldSprite>().Count(static lamp => lamp.Object.Name == "Lamp" && lamp.IsActive);
    }

    /// <summary>Trees lie on their branches. A palm has only leaves, and its trunk hung over the street as high as his head.</summary>
    [Theory, InlineData("palm", 0, 0.9f), InlineData("tree_round", 1.2f, 2.4f)]
    public void AFelledPalmLiesOnTheGround(string name, float lowest, float highest)
    {
        using var play = PlaySession.Open(new SceneObject("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        // A trunk 8 high with a crown around its top. Both cases have this same shape and differ
        // in the mesh's name, which therefore decides whether the crown bears the tree.
        var look = new MeshBuilder(name, play.World.Graphics.Materials).Box(new(0.3f, 8, 0.3f), new(0, 4, 0)).Box(new(6, 2, 6), new(0, 8, 0)).Finish();
        var block = new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), [new StillPiece(look, Detail.Fine, Matrix4x4.Identity)]);
        var tree = new SceneObject("Tree", layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.6f, 8, 0.6f) { Centre = new(0, 4, 0) }, new PseudoDynamicObject { m_Config = new() { IsRooted = true } }, new Furniture((block, 0)),
        };
        play.World.Add(new SceneObject("Things", layer: Layers.ComplexStaticObject) { block, tree });
        play.Advance(seconds: 0.1f);
        // The push along Z and the turn about X tip the tree the same way.
        tree.Get<PseudoDynamicObject>().ReplaceOnDynamic(new(0, 0, 900), new(500, 0, 0));
        play.Advance(seconds: 12);
        // Height of the trunk's upper end, the point 8 up in the tree's own directions. A palm's
        // must come down to the ground, a tree's is held up by its branches.
        Assert.InRange(tree.Transform.ToWorld(new(0, 8, 0)).Y, lowest, highest);
    }

    /// <summary>It lay on its handlebar, and its wheels hung over the street.</summary>
    [Fact]
    public void AFallenMotorbikeLiesOnTheGround()
    {
        using var stage = new HeroStage();
        var bike = HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 5);
        // Releases what keeps the motorbike upright; the spin about Z then tips it sideways.
        bike.ConstraintsSetup(false);
        bike.MainRigidbody.Spin = Vector3.UnitZ;
        stage.Play.Advance(5);
        Assert.True(MathF.Abs(bike.Transform.Up.Y) < 0.2f);
        Assert.InRange(bike.Transform.Position.Y, 0.05f, 0.22f);
    }

    /// <summary>What stands is open below; containers that a shell had thrown over had no bottom. Leaves are sheets and stay so.</summary>
    [Theory, InlineData(4, true, 2), InlineData(6, true, 4), InlineData(4, false, 0), InlineData(1, true, 0)]
    public void WhatFallsOverHasABottom(int sides, bool isOpen, int added)
    {
        using var play = PlaySession.Open(static () => [new("Nothing")]);
        var crate = new MeshBuilder("Crate", play.World.Graphics.Materials);
        // One corner more than there are sides, so with 4 or 6 the last falls on the first and the
        // ring is closed. With a single side the angle stays a quarter turn, which leaves one
        // loose sheet.
        var rim = Enumerable.Range(0, sides + 1).Select(i => Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, 360f * i / MathF.Max(4, sides)))).ToArray();
        for (int i = 0; i < sides; i++) crate.Face(rim[i], rim[i] + Vector3.UnitY, rim[i + 1] + Vector3.UnitY, rim[i + 1]);
        // Leaves out the first corner, which the last one repeats.
        if (!isOpen) crate.Face(rim[1..]);
        var mesh = crate.Finish();
        // A bottom with n corners takes n - 2 triangles: 2 for four, 4 for six. Nothing is added
        // where a bottom exists or where the sides enclose nothing.
        Assert.Equal(mesh.TriangleCount + added, mesh.Closed.TriangleCount);
    }

    [Fact]
    public void ContainersOfTheCityComeLooseWithAllThatStandsOnThem()
    {
        using var play = PlaySession.Open(new Scene("City", static () => [.. CityObjects.Build()]));
        play.Advance(seconds: 0.1f);
        var boxes = play.FindAll<BoxCollider>().FindAll(static box => box.Object.Find<Cargo>()?.FamilyOf(box) is { BodyMass: > 2000 });
        // Lowest first: loosening a bottom container takes along those on it, whose own turn then
        // gives null. So the count is one of stacks, not of containers.
        boxes.Sort(static (one, other) => one.Centre.Y.CompareTo(other.Centre.Y));
        int stacks = 0;
        foreach (var box in boxes)
            if (box.Object.Get<Cargo>().Loosen(box) != null) stacks++;
        var loose = play.FindAll<PseudoDynamicObject>().FindAll(static prop => prop.OwnBody != null);
        // Clearly more containers than stacks must be loose, which shows that the upper ones came
        // along.
        Assert.True(stacks > 20 && loose.Count > stacks * 1.3f, $"{stacks} stacks, {loose.Count} containers");
        play.Advance(seconds: 1);
        Assert.All(loose, static prop => Assert.InRange(prop.Transform.Position.Y - prop.InitialPosition.Y, -3, 0.5f));
    }

    /// <summary>Its weight is where its shape is, also if its object stands beside it.</summary>
    [Fact]
    public void ATallPostFallsOverAndLiesOnTheGround()
    {
        // The box lies 0.9 beside the object's own origin, so a weight placed at the origin would
        // make the post fall wrongly.
        var post = new SceneObject("Post", layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.2f, 4, 0.2f) { Centre = new(0, 2, -0.9f) }, new PseudoDynamicObject(),
        };
        using var play = PlaySession.Open(new("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(200, 2, 200) }, post);
        play.Advance(seconds: 0.1f);
        post.Get<PseudoDynamicObject>().ReplaceOnDynamic(new(0, 0, 400), new(40, 0, 0));
        play.Advance(seconds: 8);
        Assert.InRange(post.Transform.Up.Y, -0.1f, 0.1f);
        // Follows the middle of the box rather than the object. Lying flat, it is half the
        // thickness above the ground, 0.1.
        Assert.InRange(post.Transform.ToWorld(new(0, 2, -0.9f)).Y, 0.05f, 0.2f);
    }

    /// <summary>A mast stood between his rockets and the police, and took five of them: a blast right at it pushed it nowhere.</summary>
    [Theory, InlineData(0, 0.2f), InlineData(45, 0.2f), InlineData(20, 0.1f)]
    public void AMastFallsOverWhenARocketHitsIt(float turned, float before)
    {
        using var stage = new HeroStage(things: () => [HeroStage.NoStreets(), new("Mast", new(0, 0, 20), new(0, turned, 0), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(0.3f, 5.4f, 0.3f) { Centre = new(0, 2.7f, 0) }, new PseudoDynamicObject(),
        }]);
        stage.Play.Advance(0.2f);
        // The mast is 0.15 thick to each side. At 0.2 before its middle the blast is just outside
        // the flat face, but within the corner of a mast turned by 45 degrees; at 0.1 it is
        // inside.
        PoolManager.Instance.GetFromPool<Game.Effects.Explosion>(Blasts.Cork, new(0, 1.5f, 20 - before), Quaternion.Identity).Init(null, damage: 100, range: 10);
        stage.Play.Advance(3);
        Assert.InRange(stage.Play.World.Find("Mast")!.Transform.Up.Y, -0.3f, 0.3f);
    }

    /// <summary>More than half of it lay over the bank, and its foot stood up in the air.</summary>
    [Fact]
    public void ALampThatFallsOverABankLeavesItsFootOnThePavement()
    {
        // Where the pavement ends: its box reaches from edge - 40 to edge with its top at 0, and
        // the yard lies 2 lower. Of the lamp's 6.2 about 3.6 goes over the edge.
        const float edge = 2.6f;
        var lamp = new SceneObject("Lamp", layer: Layers.ComplexStaticObject) { new BoxCollider(0.5f, 6.2f, 0.5f) { Centre = new(0, 3.1f, 0) }, new PseudoDynamicObject() };
        using var play = PlaySession.Open(lamp,
            new("Pavement", position: new(0, -1, edge - 20), layer: Layers.Terrain) { new BoxCollider(40, 2, 40) },
            new("Yard", position: new(0, -3, 0), layer: Layers.Terrain) { new BoxCollider(100, 2, 100) });
        play.Advance(seconds: 0.1f);
        // The turn about X alone throws the lamp towards the bank.
        lamp.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, new(900, 0, 0));
        play.Advance(seconds: 8);
        Assert.InRange(lamp.Transform.Up.Y, -0.2f, 0.2f);
        Assert.InRange(lamp.Transform.Position.Y, 0, 0.5f);
    }

    [Fact]
    public void APushedPropFliesNoFasterThanItsFamilyAllowsAndTakesTheNextOneAlong()
    {
        var family = new PdoConfiguration { StayImpulse = 500 };
        SceneObject first = Crate(0), next = Crate(9);
        using var play = PlaySession.Open(
            new SceneObject("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(400, 2, 400) },
            new SceneObject("Props") { new PDOManager { m_PdoConfigs = [family] } }, first, next);
        play.Advance(seconds: 0.1f);
        first.Get<PseudoDynamicObject>().ReplaceOnDynamic(new(0, 0, 190 * 100), Vector3.Zero);
        play.Advance(seconds: 0.04f);
        // Looked at after 0.04 seconds, when the crate has gone about 3 of the 8 to the next one
        // and hasn't yet hit it.
        Assert.InRange(first.Get<Body>().Velocity.Length(), 60, 75.1f);
        // Slowed to an ordinary speed for the collision, which must carry the next crate from 9 to
        // beyond 10.
        first.Get<Body>().Velocity = new(0, 0, 20);
        play.Advance(seconds: 1);
        Assert.True(next.Transform.Position.Z > 10);

        SceneObject Crate(float z) => new("Crate", new(0, 0.5f, z), layer: Layers.ComplexStaticObject)
        {
            new BoxCollider(1, 1, 1), new PseudoDynamicObject { m_Config = family },
        };
    }

    [Theory]
    [InlineData(0, 0.3f, 0.4f)]
    [InlineData(0.2f, -0.4f, 0.1f)]
    public void AnArmReachesForAPoint(float x, float y, float z)
    {
        // Forearm and hand are each 0.3 from the joint before, so the arm reaches 0.6. The targets
        // are 0.5 and about 0.46 away, both within reach but too near for a straight arm.
        var hand = new SceneObject("Hand", new(0.3f, 0, 0));
        var forearm = new SceneObject("Forearm", new(0.3f, 0, 0)) { hand };
        var target = new SceneObject("Target", new(x, y, z));
        var arm = new RealFixedJoint
        {
            Forearm = forearm.Transform, Hand = hand.Transform, Target = target.Transform, Transition = 1,
            ForearmOfsetRotation = default, HandOfsetRotation = default,
        };
        // The body is turned by 90 degrees, so a joint that mixed up its own directions with the
        // world's would miss the target.
        var body = new SceneObject("Body", angles: new(0, 90, 0)) { new SceneObject("Arm") { forearm, arm } };
        using var play = PlaySession.Open(body, target);
        play.Advance(seconds: 0.02f);
        Assert.InRange(Vector3.Distance(hand.Transform.Position, target.Transform.Position), 0, 0.01f);
    }
}
