/*
 * Plays the hero on a small stage built of blocks, with held and released keys, and checks when,
 * how high and where he leaps. A test builds its HeroStage, lets some time pass so that he stands,
 * works the keys through stage.Play, and then reads his position, his velocity or the JumpEvent.
 * Game time moves only when a test advances it, so keys changed between two advances reach the
 * same frame. Where a test ends in AdvanceUntil without an assertion, reaching that condition
 * within atMost seconds is what is tested.
 */
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>The charged leap: as strong as the key was held long, and never lost.</summary>
public sealed class LeapTests
{
    const float Step = 1 / 60f;

    /// <summary>
    /// The expected speed is the upward one at take-off, in metres a second: about 4.8 for a bare
    /// tap, 12 after half a second and 19.5 after two.
    /// </summary>
    [Theory]
    [InlineData(0, 4.8f, 0.3f)]
    [InlineData(0.5f, 12, 0.3f)]
    [InlineData(2, 19.5f, 0.01f)]
    public void LeapsAsHighAsTheButtonWasHeldLong(float seconds, float speed, float tolerance)
    {
        using var stage = new HeroStage();
        var (play, moves, body) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Get<Body>());
        play.Advance(1);
        play.Hold(Key.Space);
        // A hold of 0 seconds becomes two frames, 1/30 s, so that the key is seen down before it
        // is released.
        play.Advance(Math.Max(seconds, 2 * Step));
        // Still on the ground after up to two seconds of holding: it is the release that sets him
        // off.
        Assert.True(moves.AnimOnGround);
        play.Release(Key.Space);
        // Stamina is read after the release but before time moves on, so the difference below
        // holds what the leap costs and not what happened during the hold.
        float fastest = 0, stamina = stage.Player.stats.stamina.Current;
        // Six frames are a tenth of a second. The greatest speed is kept, because gravity slows
        // him from the first step in the air.
        for (int frame = 0; frame < 6; frame++)
        {
            play.Advance(Step);
            fastest = Math.Max(fastest, body.Velocity.Y);
        }
        // By the time the speed can be read, one physics step has already taken its share of
        // gravity off. Gravity.Y is negative, so multiplying it by minus the step length gives a
        // positive amount that restores the speed at take-off.
        Assert.Equal(speed, fastest + PhysicsWorld.Gravity.Y * -Clock.StepLength, tolerance);
        Assert.Equal(5, stamina - stage.Player.stats.stamina.Current, tolerance: 0.1f);

        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 6);
        Assert.Equal(100, stage.Player.Health.Current);         // his legs take up what they gave
        // C stays down to the end of the test, so the whole press of Space, hold and release,
        // falls into the crouch.
        play.Hold(Key.C);
        play.Advance(0.5f);
        play.Hold(Key.Space);
        play.Advance(0.3f);
        play.Release(Key.Space);
        play.Advance(0.5f);
        Assert.True(moves.AnimOnGround);    // nobody leaps from a crouch
    }

    /// <summary>However short it is, and however slowly the pictures come. Whoever sees his key answered sees it in the next picture.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(50)]
    [InlineData(60)]
    public void EachPressCountsOnce(float rate)
    {
        const int presses = 6;
        using var stage = new HeroStage();
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        var (leaps, blows, isAnswered) = (0, 0, false);
        play.Advance(1);
        // Both counters are hooked up after the first second, so nothing that happens while the
        // stage settles is counted.
        moves.JumpEvent += () => leaps++;
        stage.Player.WeaponController.CurrentWeapon!.PerformAttackEvent += _ => blows++;
        foreach (var key in (Key[])[Key.Space, Key.MouseLeft])
            for (int press = 0; press < presses; press++)
            {
                play.Hold(key);
                // Below 60 pictures a second the key goes down and up again before the frame runs,
                // so the frame finds it already released and must still count the press. At 60 it
                // stays down for that one frame.
                if (rate < 60) play.Release(key);           // within one picture
                play.World.RunFrame(1 / rate);
                // Gathered over the presses: one picture that shows a charge is enough.
                isAnswered |= moves.JumpCharge > 0;
                play.Release(key);
                // Leaves at least two seconds before the next press. The wait grows by 1/90 s with
                // each press, to about 2.06 s after the sixth, and is run in whole frames of the
                // tested rate.
                for (float time = 0; time < 2 + press / 90f; time += 1 / rate) play.World.RunFrame(1 / rate);
            }
        // Compared as one tuple, so a failure shows leaps, blows and the answer together.
        Assert.Equal((presses, presses, true), (leaps, blows, isAnswered));
    }

    /// <summary>Whoever wants to leap on presses a little before he lands, or while his knees take up a high leap.</summary>
    [Theory]
    [InlineData(0.05f, -0.25f, 1)]
    [InlineData(0.05f, -0.08f, 2)]
    [InlineData(0.05f, 0.1f, 2)]
    [InlineData(0.4f, 0.1f, 2)]
    public void ALeapThatIsWantedTooEarlyStillComes(float charge, float afterLanding, int expected)
    {
        using var stage = new HeroStage();
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        var (leaps, length) = (0, 0.0);
        // The first round measures how long the leap takes from press to landing. The second
        // repeats the same leap and stops at that length plus afterLanding, where the second press
        // comes. With -0.25 he taps a quarter of a second before he would land, which is too
        // early, and only one leap counts; with -0.08 the tap is kept and gives two.
        for (int round = 0; round < 2; round++)
        {
            play.Advance(2);
            (leaps, double start) = (0, play.Clock.GameTime);
            // Assigned and not added: with += the handler of the first round would stay, and each
            // leap of the second would count twice.
            moves.JumpEvent = () => leaps++;
            play.Hold(Key.Space);
            play.Advance(charge);
            play.Release(Key.Space);
            // He must have left the ground first, or the wait for his landing below would end at
            // once.
            play.AdvanceUntil(() => !moves.AnimOnGround, atMost: 1);
            if (round == 0) play.AdvanceUntil(() => moves.AnimOnGround, atMost: 3);
            if (round == 0) length = play.Clock.GameTime - start;
            else play.AdvanceUntil(() => play.Clock.GameTime - start > length + afterLanding, atMost: 3);
        }
        play.Tap(Key.Space);
        play.Advance(1.5f);
        Assert.Equal(expected, leaps);
    }

    /// <summary>Also out of a landing that his knees take up for a while.</summary>
    [Theory, InlineData(3), InlineData(9)]
    public void AKeyThatIsHeldThroughALandingLeaps(float height)
    {
        using var stage = new HeroStage();
        var (play, moves, leaps) = (stage.Play, stage.Hero.Get<AnimationController>(), 0);
        play.Advance(1);
        moves.JumpEvent += () => leaps++;
        // Put straight into the air, so that he comes down without having leapt, and the counter
        // stays at zero until he lands.
        stage.Hero.Transform.Position = new(0, height, 0);
        play.Advance(0.1f);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 3);
        // The key is let go only after he has touched the ground, so the press began in the air
        // and ends on his feet.
        play.Advance(0.05f);
        play.Release(Key.Space);
        play.Advance(1);
        // Exactly one: the press is neither lost nor counted twice.
        Assert.Equal(1, leaps);
    }

    /// <summary>He gets onto the parapet first, and what he has gathered takes him on from there.</summary>
    [Theory]
    [InlineData(0.7f, 0.5f)]
    [InlineData(0.97f, 0.8f)]
    [InlineData(1.4f, 0.5f)]
    public void AParapetDoesNotSwallowALeap(float high, float held)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, high / 2, 8), new(12, high, 0.3f))]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(1);
        play.Hold(Key.W);
        // He is already running at the parapet, which stands at 8, when the charge begins.
        play.AdvanceUntil(() => hero.Transform.Position.Z > 5.5f, atMost: 6);
        play.Hold(Key.Space);
        play.Advance(held);
        play.Release(Key.Space);
        // Standing on the parapet would not do. At 0.7 he has to get above 3.7 m, which takes the
        // leap as well.
        play.AdvanceUntil(() => hero.Transform.Position.Y > high + 3, atMost: 2);
    }

    /// <summary>In the picture in which he began to climb he wanted nowhere yet, so he stood on the parapet and pushed.</summary>
    [Fact]
    public void WhoeverPressesBothKeysAtOnceLeapsOverAParapetToo()
    {
        const float roof = 18, edge = 7;
        // The house ends at 7 on each side. The parapet is 1 m high and 0.3 m thick, its outer
        // face flush with the edge, so its inner face is at 6.7 and he starts 0.4 m before it.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(2 * edge, roof, 2 * edge)), Block(new(0, roof, edge - 0.15f), new(2 * edge, 1, 0.3f))]);
        stage.Hero.Transform.Position = new(0, roof, edge - 0.7f);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        // No time passes between the two presses, so the same frame sees both.
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.4f);
        stage.Play.Release(Key.Space);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > edge + 2, atMost: 3);
    }

    /// <summary>Over a street, also with half a metre to run up.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2.5f)]
    public void ARoofThatEndsTooSoonLosesNoLeap(float start)
    {
        // The first roof ends at 3 and the next begins at 10, both 8 m high, with seven metres of
        // street between. From 0 he has three metres to run, from 2.5 only half a metre.
        using var stage = new HeroStage(8, things: () => [Block(default, new(6, 8, 6)), Block(new(0, 0, 25), new(10, 8, 30))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(0, 8, start);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(0.1f);
        // Space is not released in this test: he has to leave the roof with the key still down.
        play.Hold(Key.Space);
        play.AdvanceUntil(() => place.Position.Z > 10 && stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 4);
        // Being on the ground beyond 10 could also mean the street, so the height decides.
        Assert.Equal(8, place.Position.Y, tolerance: 0.1f);
    }

    /// <summary>Wherever his body faced when the button went down, and though the parapets beside him would have led him along them on his feet.</summary>
    [Theory, InlineData(0.9f), InlineData(0.3f)]
    public void ALeapGoesWhereTheKeysSayAsItLeavesTheGround(float held)
    {
        const float roof = 20;
        // Collects the headings that fail, so that one run names them all instead of stopping at
        // the first.
        var wrong = new List<string>();
        for (int heading = 0; heading < 360; heading += 30)
        {
            using var stage = new HeroStage(roof, things: () =>
                [Block(default, new(20, roof, 20)), Block(new(9.85f, roof, 0), new(0.3f, 1, 20)), Block(new(0, roof, 9.85f), new(20, 1, 0.3f))]);
            var (play, place, view) = (stage.Play, stage.Hero.Transform, CameraManager.Instance);
            place.Position = new(7, roof, 8.8f);
            play.Advance(0.5f);
            // He first runs east for a second, so that his body starts from the same direction
            // whatever heading is tried next.
            view.CutTo(Rotations.About(Vector3.UnitY, 90));
            play.Hold(Key.W);
            play.Advance(1);
            play.Release(Key.W);
            play.Advance(0.5f);
            view.CutTo(Rotations.About(Vector3.UnitY, heading));
            play.Hold(Key.W);
            play.Advance(0.1f);
            play.Hold(Key.Space);
            play.Advance(held);
            play.Release(Key.Space);
            play.AdvanceUntil(() => place.Position.Y > roof + 0.5f, atMost: 1);
            // Measured from half a metre above the roof, so that steps taken on the ground don't
            // count as part of the flight.
            var start = place.Position;
            play.Advance(1);
            var way = (place.Position - start).Level;
            // The length is tested first, so that a way of almost nothing is not normalised. A dot
            // product of 0.8 allows about 37 degrees to either side of the view.
            if (way.Length() < 0.5f || Vector3.Dot(way.Normalized, view.Ahead.Level.Normalized) < 0.8f) wrong.Add($"{heading}: {way:0.0}");
        }
        Assert.Equal("", string.Join('\n', wrong));
    }

    /// <summary>Beside it he only passes.</summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(65, false)]
    public void ALeaperCatchesAWallAtWhichHeLooks(float aside, bool catches)
    {
        var turn = Rotations.About(Vector3.UnitY, aside);
        // The box is 10 m deep and its middle lies 5 m behind the point at 7, along its own turned
        // axis. So its front passes through that point at any angle, and only the slant differs
        // between the cases.
        using var stage = new HeroStage(things: () => [new("House", new Vector3(0, 10, 7) + Vector3.Transform(Vector3.UnitZ * 5, turn), new(0, aside, 0),
            layer: Layers.SimpleStaticObject) { new BoxCollider(90, 20, 10) }]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.5f);
        stage.Play.Release(Key.Space);
        Assert.Equal(catches, stage.Climbs(seconds: 1.8f));
    }

    /// <summary>With the longest leap he would fly over the next roof, down into the street. He is told in time, and the air slows down whoever lets go.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverFliesTooFarHasOnlyToLetGo(bool letsGo)
    {
        const float roof = 20, next = 16;
        // His roof ends at 1; the next one reaches from 15 to 27 and lies four metres lower.
        // Beyond 27 there is only the street.
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, -6), new(20, roof, 14)), Block(new(0, 0, 21), new(20, next, 12))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        // Superhero landings go off before UpdateOnFallImpact, so that the update already finds
        // them off.
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        place.Position = new(0, roof, -8);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(1.2f);
        play.Release(Key.Space);
        play.AdvanceUntil(() => stage.Player.FliesTooFar, atMost: 4);
        play.Advance(0.4f);                 // he reads it
        // The only difference between the two cases.
        if (letsGo) play.Release(Key.W);
        play.AdvanceUntil(() => stage.Player.CurrentRagdoll != null || stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 4);
        // Landing on the roof and staying unhurt must both hold when he lets go. When he pushes
        // on, at least one of them has to fail, or the warning was needless.
        Assert.Equal(letsGo, place.Position.Y > next - 0.1f && stage.Player.Health.Current > 95);
    }

    /// <summary>"Let go to land unhurt", he read, let go, and the stall that was meant lay behind him.</summary>
    [Theory, InlineData(22), InlineData(26), InlineData(31)]
    public void NobodyIsToldToLetGoForWhatHeWillHavePassed(float stall)
    {
        const float roof = 20, next = 16;
        // The stall is only 1.2 m deep: with its middle at 22 it reaches from 21.4 to 22.6.
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, -6), new(20, roof, 14)), Block(new(0, 0, stall), new(20, next, 1.2f))]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Hero.Transform.Position = new(0, roof, -8);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(1.2f);
        stage.Play.Release(Key.Space);
        // W stays down throughout. The hint is looked for every 0.05 s, because one that showed
        // only for a moment would be wrong too.
        for (float time = 0; time < 4; time += 0.05f, stage.Play.Advance(0.05f)) Assert.False(stage.Player.FliesTooFar);
    }

    /// <summary>He went through the cloth, which bears whoever comes from above; or into the wall, if he leant on that.</summary>
    [Theory, InlineData(0.2f, 0.5f), InlineData(1, 0.5f), InlineData(1, 1.2f), InlineData(1, 0.3f)]
    public void NobodyLeapsThroughAnAwning(float held, float away)
    {
        const float front = 2, deep = 1.5f, low = 2.6f, high = 3.2f;
        // The wall's face is at 2. The cloth hangs before it from 0.5 to 2, between 2.6 and 3.2 m
        // high, so he starts beneath it in all four cases.
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, front + 4), new(60, 30, 8))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        var cloth = new MeshBuilder("Cloth", play.World.Graphics.Materials).Box(new(8, high - low, deep), new(0, (low + high) / 2, front - deep / 2)).Finish();
        // The mesh is built where it hangs, hence the identity matrix. IsOverhang marks it as the
        // piece under which he stands.
        play.World.Add(new SceneObject("Street")
        {
            new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), [new(cloth, Detail.Full, Matrix4x4.Identity) { IsOverhang = true }]),
        });
        place.Position = new(0, 0, front - away);
        play.Advance(0.5f);
        play.Hold(Key.Space);
        play.Advance(held);
        play.Release(Key.Space);
        float top = 0;
        for (int frame = 0; frame < 90; frame++)
        {
            play.Advance(1 / 60f);
            top = MathF.Max(top, place.Position.Y);
            Assert.True(place.Position.Z < front);
            // From 0.2 m before the cloth up to the wall his feet may rise to 0.9 m at most, which
            // leaves 1.7 m for his body below the cloth.
            if (place.Position.Z > front - deep - 0.2f) Assert.InRange(place.Position.Y, -0.1f, low - 1.7f);
        }
        // A long charge must still carry him above 5 m. Under the cloth the check above forbids
        // that, so he has to come out from beneath it first.
        if (held > 0.5f) Assert.True(top > 5);
    }
}
