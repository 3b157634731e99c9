/*
 * Moves the hero by keys, mouse and simulated time through small scenes of boxes, and checks where
 * he ends up, how fast he is, what he is doing, his health and the hints he gets. Typically a test
 * opens a HeroStage with a starting height and some Blocks, lets him settle, holds keys and steps
 * the clock. He starts near the origin looking along +Z, so W leads him towards growing Z, and Y
 * is height. Where nothing is asserted after an AdvanceUntil, that wait with its limit is the
 * check. Tests that need a dangerous fall switch useSuperheroLandings off and then call
 * UpdateOnFallImpact, in this order.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

public sealed class MovementTests
{
    /// <summary>
    /// Length of one picture in seconds at 60 a second, for the tests that look at pictures one by
    /// one.
    /// </summary>
    const float Step = 1 / 60f;

    /// <param name="at">The middle of its lower side.</param>
    static SceneObject Block(Vector3 at, Vector3 size, int layer = Layers.SimpleStaticObject)
        => new("Block", position: at + Vector3.UnitY * size.Y / 2, layer: layer) { new BoxCollider(size.X, size.Y, size.Z) };

    /// <summary>
    /// Holds the key for 0.05 s, which is three Steps, and lets go. Time passes here, so whatever
    /// is checked next is already that much later.
    /// </summary>
    static void Press(PlaySession play, Key key)
    {
        play.Hold(key);
        play.Advance(0.05f);
        play.Release(key);
    }

    /// <summary>
    /// Each row gives the seconds the key is held, the upward speed in metres per second that must
    /// come of it, and how far off it may be.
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
        // For the row with 0 s the key is still down for two pictures, about 0.033 s, so that
        // there is a press at all.
        play.Advance(Math.Max(seconds, 2 * Step));
        // Holding only gathers strength; he has to stay on the ground until the key is released.
        Assert.True(moves.AnimOnGround);
        play.Release(Key.Space);
        float fastest = 0, stamina = stage.Player.stats.stamina.Current;
        // The speed is sampled for six pictures after the release and its peak kept, since the
        // leap need not start in the first of them.
        for (int frame = 0; frame < 6; frame++)
        {
            play.Advance(Step);
            fastest = Math.Max(fastest, body.Velocity.Y);
        }
        // Gravity points down, so the product is positive: it adds back what one step of physics
        // has already taken from the speed when it is read.
        Assert.Equal(speed, fastest + PhysicsWorld.Gravity.Y * -Clock.StepLength, tolerance);
        // A leap costs 5 of stamina in all three rows, however long the key was held.
        Assert.Equal(5, stamina - stage.Player.stats.stamina.Current, tolerance: 0.1f);

        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 6);
        Assert.Equal(100, stage.Player.Health.Current);         // his legs take up what they gave
        // C stays down from here on, so the press of Space comes in a crouch and must leave him on
        // the ground.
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
        moves.JumpEvent += () => leaps++;
        // A weapon must be in his hands from the start, or there would be nothing to listen to.
        stage.Player.WeaponController.CurrentWeapon!.PerformAttackEvent += _ => blows++;
        foreach (var key in (Key[])[Key.Space, Key.MouseLeft])
            for (int press = 0; press < presses; press++)
            {
                play.Hold(key);
                // Below 60 pictures a second the key goes down and up before the next picture is
                // run, so a mere look at which keys are down would miss it. At 60 it is released
                // after the picture.
                if (rate < 60) play.Release(key);           // within one picture
                // Pictures are run by hand with a length of 1 / rate, for instance 0.1 s at a rate
                // of 10, to get the slow picture rates.
                play.World.RunFrame(1 / rate);
                // Looks right after the first picture of a press. One charge seen there is enough
                // for the whole run, as the results are joined by or.
                isAnswered |= moves.JumpCharge > 0;
                play.Release(key);
                // Two seconds let him land before the next press. The pause grows by a ninetieth
                // of a second with each press, so the presses need not fall at the same point of
                // the physics steps.
                for (float time = 0; time < 2 + press / 90f; time += 1 / rate) play.World.RunFrame(1 / rate);
            }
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
        // The first round measures how long the leap takes from the press to the landing. The
        // second repeats it and stops at the moment to be tested, counted from the measured
        // landing.
        for (int round = 0; round < 2; round++)
        {
            // The same rest before both rounds, so that the second leap takes as long as the
            // first.
            play.Advance(2);
            (leaps, double start) = (0, play.Clock.GameTime);
            // Assigned and not added: a second listener from the first round would count each leap
            // twice. The counter starts again from zero as well, so only leaps of the second round
            // are judged.
            moves.JumpEvent = () => leaps++;
            play.Hold(Key.Space);
            play.Advance(charge);
            play.Release(Key.Space);
            play.AdvanceUntil(() => !moves.AnimOnGround, atMost: 1);
            if (round == 0) play.AdvanceUntil(() => moves.AnimOnGround, atMost: 3);
            if (round == 0) length = play.Clock.GameTime - start;
            else play.AdvanceUntil(() => play.Clock.GameTime - start > length + afterLanding, atMost: 3);
        }
        // With afterLanding at -0.25 this press comes a quarter of a second before he lands and is
        // lost, so one leap is expected. At -0.08 it is kept and gives the second.
        play.Tap(Key.Space);
        play.Advance(1.5f);
        Assert.Equal(expected, leaps);
    }

    /// <summary>Start, turn, sprint, crouch and stop: planted feet stay where they are, and the hips never jerk.</summary>
    [Fact]
    public void MovesSmoothly()
    {
        using var stage = new HeroStage();
        var (play, hero) = (stage.Play, stage.Hero);
        var (body, pose) = (hero.Get<Body>(), hero.Get<Animator>().Shown);
        play.Advance(1);
        (float, Key, bool)[] script =
        [
            (0.2f, Key.W, true), (1.5f, Key.A, true), (2.2f, Key.A, false), (2.6f, Key.LeftShift, true), (4, Key.LeftShift, false),
            (4.4f, Key.C, true), (5.4f, Key.C, false),
            (6, Key.W, false), (7, Key.S, true), (8, Key.S, false),
        ];
        // The end bones of both legs, left first; the same order is used for the places in before.
        int[] ankles = [pose.Skeleton.LeftLeg.End, pose.Skeleton.RightLeg.End];
        var before = new Vector3[2];
        var (hips, speed) = (Seen(0), Vector3.Zero);
        float slid = 0, jerk = 0;
        // Nine seconds picture by picture. The index next only moves forward, so the script has to
        // be sorted by time.
        for (int frame = 0, next = 0; frame < 60 * 9; frame++)
        {
            // A loop and not a single test, so that several entries can fall due in one picture.
            for (; next < script.Length && script[next].Item1 <= frame * Step; next++)
                if (script[next].Item3) play.Hold(script[next].Item2);
                else play.Release(script[next].Item2);
            play.Advance(Step);
            for (int side = 0; side < 2; side++)
            {
                // From the space of the ankle to that of the body, and then to where the body is
                // drawn in the world.
                var ball = Vector3.Transform(pose.Point(ankles[side], pose.Skeleton.Ball(ankles[side])), Drawn());
                // A foot counts as planted if its ball is below 8 mm in this picture and in the
                // last one. Only then is its level way added up as sliding.
                if (ball.Y < 0.008f && before[side].Y < 0.008f) slid += (ball - before[side]).Level.Length();
                before[side] = ball;
            }
            // Speed of the hips over one picture; a jerk is the difference between two such
            // speeds.
            var now = (Seen(0) - hips) / Step;
            // The first three pictures are left out, since the speed starts from zero and is no
            // measured value yet.
            if (frame > 2) jerk = Math.Max(jerk, (now - speed).Length());
            (hips, speed) = (Seen(0), now);
        }
        Assert.InRange(slid, 0, 1.1f);      // metres, in some thirty steps
        Assert.InRange(jerk, 0, 1.5f);      // metres per second from one picture to the next

        // The factor on the left acts first: turned, moved to his place, then shifted to where he
        // is drawn. The with expression binds before the product, so the translation belongs to
        // the rotation only.
        Matrix4x4 Drawn() => Matrix4x4.CreateFromQuaternion(hero.Transform.Rotation) with { Translation = hero.Transform.Position } * body.DrawnShift;
        Vector3 Seen(int bone) => Vector3.Transform(pose.Seen(bone).Place, Drawn());
    }

    /// <summary>
    /// Each row gives the height of a box, whether a slab juts out 0.4 m all round on top of it,
    /// and whether he leaps or only runs at it.
    /// </summary>
    [Theory]
    [InlineData(0.8f, false, true)]
    [InlineData(1.3f, false, true)]
    [InlineData(7, false, true)]
    [InlineData(7, true, true)]
    [InlineData(7, false, false)]
    public void GetsOnTopOfWhateverStandsInHisWay(float height, bool hasEaves, bool leaps)
    {
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 6), new(8, height, 6)),
            .. hasEaves ? (SceneObject[])[Block(new(0, height, 6), new(8.8f, 0.3f, 6.8f))] : [],
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        // W stays down to the end: whatever he needs to get up, he gets from running on, with at
        // most one leap of 0.3 s.
        play.Hold(Key.W);
        play.Advance(0.4f);
        if (leaps) play.Hold(Key.Space);
        play.Advance(0.3f);
        play.Release(Key.Space);
        // Height alone would also be reached in the air or on the wall, so he has to stand and
        // move normally as well.
        play.AdvanceUntil(() => hero.Transform.Position.Y > height - 0.1f
            && hero.Get<AnimationController>() is { AnimOnGround: true, CurAnimState: AnimState.Move }, atMost: 8);
        // The box reaches from Z 3 to 9; half a metre more on both sides leaves room for the
        // eaves.
        Assert.InRange(hero.Transform.Position.Z, 2.5f, 9.5f);
    }

    /// <summary>
    /// A narrow post of 0.4 m is climbed only with a leap; a front of 6 m is climbed by merely
    /// running at it.
    /// </summary>
    [Theory]
    [InlineData(0.4f, false, false)]
    [InlineData(0.4f, true, true)]
    [InlineData(6, false, true)]
    public void ClimbsPostsOnlyWhenHeLeapsAtThem(float width, bool leaps, bool climbs)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 2), new(width, 6, 0.4f))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        if (leaps) stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.4f);
        stage.Play.Release(Key.Space);
        bool hasClimbed = false;
        // Looks every 0.05 s for 1.5 s and remembers a climb, as it may be over again before the
        // end.
        for (int i = 0; i < 30; i++)
        {
            stage.Play.Advance(0.05f);
            hasClimbed |= stage.Hero.Get<AnimationController>().IsWallClimbing;
        }
        Assert.Equal(climbs, hasClimbed);
    }

    /// <summary>A lamp, a bollard, a bin, a bench: he runs past it or leaps over it. The last before an edge stops him until he sprints.</summary>
    [Theory]
    [InlineData(0.5f, 6, 0.5f, 60, false)]
    [InlineData(0.3f, 0.9f, 0.3f, 60, false)]
    [InlineData(0.7f, 0.6f, 0.7f, 60, false)]
    [InlineData(1.8f, 1, 0.7f, 60, false)]
    [InlineData(30, 1, 0.7f, 13, true)]
    public void SmallThingsDoNotStopHim(float width, float height, float depth, float roofLength, bool stops)
    {
        const float roof = 8;
        // A roof of length 13 ends at Z 6.5, and the bench on it at 6.35, so behind it there is
        // next to nothing to land on. A length of 60 leaves more than 20 m.
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(30, roof, roofLength)), Block(new(0, roof, 6), new(width, height, depth), Layers.ComplexStaticObject)]);
        var hero = stage.Hero;
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        // Before the edge he must still stand in front of the bench after four seconds; only the
        // sprint key takes him over it.
        if (stops)
        {
            stage.Play.Advance(3);
            Assert.InRange(hero.Transform.Position.Z, 4, 6);
            stage.Play.Hold(Key.LeftShift);
        }
        // And binds before or: the wait ends when he is past, or when he gets slower than 1 m/s
        // though nothing should stop him. In the second case the range below fails.
        stage.Play.AdvanceUntil(() => hero.Transform.Position.Z > 7 || hero.Get<Body>().Velocity.Level.Length() < 1 && !stops, atMost: stops ? 2 : 1);
        Assert.InRange(hero.Transform.Position.Z, 7, 8);
    }

    /// <summary>Between two roofs, and at the last one's edge if he sprints.</summary>
    [Theory]
    [InlineData(60, false)]
    [InlineData(16.3f, true)]
    public void AParapetDoesNotStopARunner(float roofLength, bool sprints)
    {
        const float roof = 8;
        // The shorter roof of 16.3 ends at Z 8.15, exactly where the parapet ends, so there is
        // only air behind it.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, roofLength)), Block(new(0, roof, 8), new(30, 1, 0.3f))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(0.5f);
        // Starts at the greatest value so that the first sample replaces it. Sampling begins after
        // half a second of running, or the start from rest would count as the slowest moment.
        float slowest = float.MaxValue;
        stage.Play.AdvanceUntil(() =>
        {
            slowest = Math.Min(slowest, stage.Hero.Get<Body>().Velocity.Level.Length());
            return stage.Hero.Transform.Position.Z > 9;
        }, atMost: 3);
        Assert.True(slowest > 3, $"{slowest}");
    }

    /// <summary>In a roof's corner, between its parapet and a box of flowers: over one or the other, whatever he runs at. At the last roof he learns the key.</summary>
    [Theory]
    [InlineData(0, 1, false, true)]
    [InlineData(20, 1, false, true)]
    [InlineData(45, 1, true, true)]
    [InlineData(60, 1.2f, true, true)]
    [InlineData(45, 1, false, false)]
    [InlineData(70, 1, false, false)]
    public void ACornerHoldsNobodyWithoutAWord(float heading, float high, bool hasFlowers, bool hasNextRoof)
    {
        const float roof = 40;
        // The roof ends at 7 on X and Z, with the parapets just inside. The next roofs begin right
        // there, one metre lower, one ahead and one to the right.
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(14, roof, 14)), Block(new(0, roof, 6.85f), new(14, high, 0.3f)), Block(new(6.85f, roof, 0), new(0.3f, high, 14)),
            .. hasFlowers ? (SceneObject[])[Block(new(5.2f, roof, 6.1f), new(1.2f, 0.9f, 1.2f), Layers.ComplexStaticObject)] : [],
            .. hasNextRoof ? (SceneObject[])[Block(new(0, 0, 17), new(60, roof - 1, 20)), Block(new(17, 0, -3), new(20, roof - 1, 20))] : [],
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        // The flag comes first, and the call after it makes the player take account of it, so that
        // a fall from this height is deadly for him.
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        // Into the corner itself, about 0.8 m from both parapets, so he has no run-up.
        hero.Transform.Position = new(5.9f, roof, 5.9f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        play.Hold(Key.W);
        // With a next roof he has to get past 7.5 on either axis. Without one the hint has to
        // show; comparing with true also covers the time in which no such object exists.
        play.AdvanceUntil(() => hasNextRoof ? MathF.Max(hero.Transform.Position.X, hero.Transform.Position.Z) > 7.5f : play.World.Find("Over")?.IsActive == true,
            atMost: 2.5f);
    }

    /// <summary>Also at a slant, and without a stop at the parapet before it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void RunsUpTheNextHouseOverAParapet(float heading)
    {
        const float roof = 12, next = 15;
        // The roof ends at Z 8, where the next house begins, and that is 3 m higher. He needs both
        // the height and Z beyond 9 to be really on top.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.8f), new(30, 1, 0.35f)), Block(new(0, 0, 18), new(30, next, 20))]);
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading));
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position is { Y: > next - 0.1f, Z: > 9 }, atMost: 5);
    }

    /// <summary>Its corner would slip out of his hands.</summary>
    [Theory, InlineData(0.1f), InlineData(-0.1f), InlineData(0.3f)]
    public void TheCornerOfTheNextHouseIsNoWall(float aside)
    {
        const float roof = 12;
        // The left side of the house lies at X = -aside: with 0.1 it reaches 10 cm across his way,
        // with -0.1 it misses his middle by as much. Its front is at 8.3, so a gap of 0.3 m
        // remains behind the roof.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.8f), new(30, 1, 0.35f)), Block(new(7 - aside, 0, 18.3f), new(14, 20, 20))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        // Checked every 0.1 s for five seconds, so that the message can tell when he fell.
        for (int i = 0; i < 50; i++)
        {
            stage.Play.Advance(0.1f);
            Assert.True(stage.Hero.Transform.Position.Y > roof - 1, $"falls after {i / 10f} s");
        }
    }

    /// <summary>In the corner beside the street he would get onto the neighbour's parapet, and run off it.</summary>
    [Fact]
    public void TheNextRoofIsNoWayDownIntoTheStreet()
    {
        const float roof = 11;
        // The neighbour begins where this roof ends, at Z 7, and is one metre higher. Both have a
        // parapet along the street at X 7, and he starts 0.8 m from the corner.
        using var stage = new HeroStage(roof, things: () =>
        [
            Block(default, new(14, roof, 14)), Block(new(0, roof, 6.83f), new(14, 1, 0.35f)), Block(new(6.83f, roof, 0), new(0.35f, 1, 14)),
            Block(new(0, 0, 14), new(14, roof + 1, 14)), Block(new(0, roof + 1, 7.18f), new(14, 1, 0.35f)), Block(new(6.83f, roof + 1, 14), new(0.35f, 1, 14)),
        ]);
        var (play, hero) = (stage.Play, stage.Hero);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        hero.Transform.Position = new(6.2f, roof, 6.2f);
        play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 34));
        play.Hold(Key.W);
        play.Advance(4);
        // After four seconds of pushing he must still be up there and see the hint, and not merely
        // be on his way down.
        Assert.True(hero.Transform.Position.Y > roof - 0.1f);
        Assert.True(play.World.Find("Over")?.IsActive);
    }

    /// <summary>Over its parapet and down onto the next one, which is lower.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void RunsOnFromRoofToRoof(float deep)
    {
        const float roof = 12;
        // The first roof ends at 8.15 and the next begins at 8.5, lower by 2 or 4 m. A stop at the
        // parapet would use up the 3.2 s.
        using var stage = new HeroStage(roof, things: () =>
            [Block(default, new(30, roof, 16.3f)), Block(new(0, roof, 8), new(30, 1, 0.3f)), Block(new(0, 0, 19), new(30, roof - deep, 21))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 10, atMost: 3.2f);
        // Compared as a share of the full health, so even a light hurt on landing fails.
        Assert.Equal(1, stage.Player.Health.Current / stage.Player.Health.Max);
    }

    /// <summary>A promenade with its railing, seen from the beach, and a tower beside the roof on which he stands: solid ground, and no abyss.</summary>
    [Fact]
    public void AThickWallIsNoAbyss()
    {
        const float roof = 40;
        // The wall begins at the edge of his roof, Z 4, rises 2 m above it and is 10 m thick, so
        // there is ground on its top.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 8)), Block(new(0, 0, 9), new(30, roof + 2, 10))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > roof + 1.9f, atMost: 4);
    }

    /// <summary>He only ran, and didn't mean to fall to his death.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    [InlineData(2.2f)]
    public void ARailingHoldsARunnerOnATower(float height)
    {
        const float roof = 40;
        // The railing stands at 9.5 and the roof ends at 10, which leaves 0.4 m behind it.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 20)), Block(new(0, roof, 9.5f), new(30, height, 0.2f))]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        for (int step = 0; step < 50; step++)
        {
            stage.Play.Advance(0.1f);
            // The lower limit catches a fall at once. The upper one leaves room to get onto the
            // highest railing of 2.2 m, but not for more.
            Assert.InRange(stage.Hero.Transform.Position.Y, roof - 0.5f, roof + 4);
        }
    }

    /// <summary>
    /// From 40 m he stops at the edge if he only runs, and goes over it if he sprints. From 8 m he
    /// runs off without sprinting.
    /// </summary>
    [Theory]
    [InlineData(40, false, true)]
    [InlineData(40, true, false)]
    [InlineData(8, false, false)]
    public void NobodyRunsToHisDeathUnlessHeSprints(float roof, bool sprints, bool stops)
    {
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16))]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Press(Key.LeftShift, sprints);
        stage.Play.Advance(3);
        Assert.Equal(stops, stage.Hero.Transform.Position.Y > roof - 0.2f);
        Assert.Equal(stops, stage.Play.World.Find("Over")?.IsActive == true);      // which key takes him on
        if (!stops) return;
        // Where he was stopped, one tap of the key must take him over the edge.
        stage.Play.Tap(Key.Space);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y < roof - 1, atMost: 3);
    }

    /// <summary>Beside it he only passes.</summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(65, false)]
    public void ALeaperCatchesAWallAtWhichHeLooks(float aside, bool catches)
    {
        var turn = Rotations.About(Vector3.UnitY, aside);
        // The house is 10 m deep and its middle is moved 5 m along its own normal, so its front
        // passes through Z 7 on his line at any angle.
        using var stage = new HeroStage(things: () => [new("House", new Vector3(0, 10, 7) + Vector3.Transform(Vector3.UnitZ * 5, turn), new(0, aside, 0),
            layer: Layers.SimpleStaticObject) { new BoxCollider(90, 20, 10) }]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(0.5f);
        stage.Play.Release(Key.Space);
        bool hasCaught = false;
        for (int i = 0; i < 18; i++)
        {
            stage.Play.Advance(0.1f);
            hasCaught |= stage.Hero.Get<AnimationController>().IsWallClimbing;
        }
        Assert.Equal(catches, hasCaught);
    }

    /// <summary>He learns why he stands there, and goes on as soon as he lets go of his gun. Past a box he walks as if he didn't aim.</summary>
    [Fact]
    public void WhoeverAimsGetsPastABoxAndIsToldWhyHeDoesNotClimb()
    {
        // The box ends at 5.6 and the high wall begins at 11. Reaching Z 10 therefore proves that
        // he came past the box while aiming.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 14), new(30, 20, 6)), Block(new(0, 0, 5), new(1.2f, 1, 1.2f), Layers.ComplexStaticObject)]);
        var play = stage.Play;
        stage.Draw(Guns.Gull9);
        play.Advance(0.5f);
        play.Hold(Key.MouseRight);
        play.Hold(Key.W);
        play.AdvanceUntil(() => play.World.Find("Both hands")?.IsActive == true, atMost: 9);
        Assert.True(stage.Hero.Transform.Position.Z > 10);
        // W is still down, so letting go of the aim alone has to start the climb.
        play.Release(Key.MouseRight);
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsWallClimbing, atMost: 5);
    }

    /// <summary>As the hint at the first roof says: a hop over its edge, then back, sooner or later. He catches the wall and climbs down.</summary>
    [Theory]
    [InlineData(16, 0.2f, 0)]
    [InlineData(40, 0.5f, 0)]
    [InlineData(16, 1.2f, 0)]
    [InlineData(16, 0.2f, 1)]
    [InlineData(16, 0.9f, 1)]
    public void HeGetsDownFromARoofUnhurt(float roof, float hops, float parapet)
    {
        // The added centimetre gives the box some height even if parapet is 0; then it is only a
        // sill.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 16)), Block(new(0, roof, 7.85f), new(30, parapet + 0.01f, 0.3f))]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        // The hint shows that he has stopped at the edge. Only from there is the hop as short as
        // the test wants it.
        play.AdvanceUntil(() => play.World.Find("Over")?.IsActive == true, atMost: 5);
        play.Tap(Key.Space);
        // For this long he still pushes away from the roof, then S brings him back to its wall.
        // The longer the hop, the deeper he has fallen when he turns.
        play.Advance(hops);
        play.Release(Key.W);
        play.Hold(Key.S);
        play.AdvanceUntil(() => hero.Transform.Position.Y < 0.2f, atMost: 30);
        // One more second on the ground, so that a hurt from the landing would already show in his
        // health.
        play.Advance(1);
        Assert.Equal(stage.Player.Health.Max, stage.Player.Health.Current);
    }

    [Fact]
    public void AnEmptyHookDoesNotStopARunner()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        Press(stage.Play, Key.R);
        stage.Play.Advance(0.8f);
        // Nothing stands within reach of the hook here, and 0.8 s after the throw he must still
        // have his running speed.
        Assert.InRange(stage.Hero.Get<Body>().Velocity.Level.Length(), 3, 6);
    }

    /// <summary>Over the bonnet at full speed, from any side. At a door he may want to get in, so there he pushes for a moment.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(180, 0.3f, true)]
    [InlineData(90, 1.6f, true)]
    [InlineData(120, 1.6f, true)]
    [InlineData(90, 0, false)]
    public void GetsOverAParkedCarThatBarsHisWay(float turned, float aside, bool flows)
    {
        using var stage = new HeroStage();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -aside, z: 7);
        car.Transform.Rotation = Rotations.FromAngles(new(0, turned, 0));
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.5f);
        // Takes the lowest level speed from half a second after the start until he is past Z 8, a
        // metre beyond the middle of the car.
        float slowest = float.MaxValue;
        stage.Play.AdvanceUntil(() =>
        {
            slowest = Math.Min(slowest, stage.Hero.Get<Body>().Velocity.Level.Length());
            return stage.Hero.Transform.Position.Z > 8;
        }, atMost: 6);
        // At a door he has to drop to 2 m/s or less at some moment, but must still get over within
        // the six seconds of the wait.
        Assert.Equal(flows, slowest > 2);
    }

    /// <summary>Too high for a bound in his stride, but nothing for a leap.</summary>
    [Fact]
    public void AVanHoldsUpNobodyForLong()
    {
        using var stage = new HeroStage();
        // Turned by 90 degrees, the van stands across his way. He has three seconds to pass Z 9,
        // start included.
        HeroStage.Park<DrivableCar>(CityCars.PoliceVan, x: 0, z: 7).Transform.Rotation = Rotations.FromAngles(new(0, 90, 0));
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.Hold(Key.LeftShift);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 9, atMost: 3);
    }

    /// <summary>On its counter he would stand with his head in the awning.</summary>
    [Fact]
    public void RunsRoundAMarketStall()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(0.5f);
        var hero = PlayerManager.Instance.Player.Transform;
        // A place in the real city in front of a stall, so the test needs the whole game and not a
        // bare stage.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new(-131.5f, 2.7f, -91.5f), Quaternion.Identity);
        play.Advance(1);
        CameraManager.Instance.CutTo(Quaternion.Identity);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            // Asserted at each look and not only at the end, as a step up onto the counter would
            // be over by then.
            Assert.InRange(hero.Position.Y, 2, 3);
            return hero.Position.Z > -86;
        }, atMost: 5);
    }

    /// <summary>There is a way past both.</summary>
    [Fact]
    public void TwoTreesWithTooSmallAGapHoldUpNobody()
    {
        // Two trunks of 0.6 m with their middles one metre apart leave a gap of 0.4 m between X
        // -0.2 and 0.2, right on his line.
        using var stage = new HeroStage(things: static () => [Trunk(-0.5f), Trunk(0.5f)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 7, atMost: 4);

        static SceneObject Trunk(float aside) => Block(new(aside, 0, 4), new(0.6f, 3, 0.6f), Layers.ComplexStaticObject);
    }

    /// <summary>A ceiling is no edge to be climbed over, though there is a roof above it.</summary>
    [Fact]
    public void AHouseKeepsHimIn()
    {
        // A wall of 3.4 m with a ceiling on it that reaches from Z -1 to 5, so he starts below it.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 3), new(8, 3.4f, 0.25f)), Block(new(0, 3.4f, 2), new(8, 0.3f, 6))]);
        var (play, hero) = (stage.Play, stage.Hero);
        play.Advance(0.5f);
        play.Hold(Key.W);
        // The first round judges plain running against the wall; the later ones judge the leap
        // tapped at the end of the round before.
        for (int leaps = 0; leaps < 4; leaps++)
        {
            play.Advance(2);
            Assert.InRange(hero.Transform.Position.Y, -0.1f, 3.4f);
            play.Tap(Key.Space);
        }
    }

    /// <summary>Up a step below the surface, a boat, a quay: whoever swims against it gets out, also if he has never learned to climb.</summary>
    [Theory]
    [InlineData(-0.3f)]
    [InlineData(0.9f)]
    [InlineData(2.4f)]
    public void ASwimmerPullsHimselfOutOfTheWater(float height)
    {
        const float surface = 6;
        // The water reaches from Y 0 to 6, as its box hangs 3 m below its object, and he starts
        // 1.5 m under the surface. The quay begins at Z 4.
        using var stage = new HeroStage(height: surface - 1.5f, things: () =>
        [
            new("Sea", position: new(0, surface, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 7), new(8, surface + height, 6), Layers.Terrain),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        // Getting out of the water must not depend on the skill of climbing walls.
        moves.EnableClimbWalls = false;
        play.Advance(0.5f);
        Assert.True(stage.Player.IsSwiming);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.AnimOnGround && stage.Hero.Transform.Position.Y > surface + height - 0.1f, atMost: 12);
    }

    /// <summary>There the wall leads nowhere, and he would hang from it for ever.</summary>
    [Fact]
    public void UnderABridgeASwimmerGoesOnAlongTheWall()
    {
        const float surface = 6, quay = surface + 2.4f, half = 12;
        // The bridge is 24 m wide, its top level with the quay at 8.4 and its lower side at 7.4.
        // He starts under its middle, where the wall ends at a ceiling.
        using var stage = new HeroStage(height: surface - 1.5f, things: () =>
        [
            new("Sea", position: new(0, surface, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 7), new(80, quay, 6), Layers.Terrain),
            Block(new(0, quay - 1, 0), new(2 * half, 1, 14), Layers.Terrain),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            // The rest of the turn to a heading of 60 degrees. It is fed to the mouse in portions
            // of at most 30, so the view comes round bit by bit while he swims.
            float aside = 60 - Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            // X beyond 11 shows that he went along the wall to the end of the bridge and did not
            // get up through it.
            return moves.AnimOnGround && stage.Hero.Transform.Position is { Y: > quay - 0.1f, X: > half - 1 };
        }, atMost: 20);
    }

    [Fact]
    public void WhoFallsIntoTheSeaSwims()
    {
        using var stage = new HeroStage(height: 9, things: () =>
            [new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } }]);
        stage.Play.Advance(0.1f);
        // He falls as a ragdoll, so the change to swimming has to work from there too.
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 3);
        stage.Play.Advance(2);
        // With the surface at 6 he floats with his origin 1 to 1.6 m below it.
        Assert.InRange(stage.Hero.Transform.Position.Y, 4.4f, 5);
    }

    /// <summary>An eye at the waves' height sees them cut open before it. So it goes over them, or below.</summary>
    [Fact]
    public void NoEyeSkimsTheWater()
    {
        using var stage = new HeroStage(height: 9, things: () =>
            [new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) } }]);
        stage.Play.AdvanceUntil(() => stage.Player.IsSwiming, atMost: 6);
        var heights = new List<float>();
        // Two seconds of looking one way and two the other, so the eye is led through the height
        // of the waves and back.
        for (int picture = 0; picture < 240; picture++)
        {
            stage.Play.World.Input.ReportMouse(default, new(0, picture < 120 ? -4 : 4));
            stage.Play.Advance(1 / 60f);
            heights.Add(stage.Play.World.Graphics.MainCamera!.Transform.Position.Y - 6);
        }
        // Without this the next check would also pass if the camera had stayed high above the
        // water.
        Assert.Contains(heights, static height => height < 0.5f);               // it comes as low as that
        Assert.DoesNotContain(heights, static height => height is > -0.09f and < 0.29f);
    }

    /// <summary>On a fence his body is switched off for a moment, and it stayed so.</summary>
    [Fact]
    public void WhoeverIsThrownOverOnAFenceHasHisBodyBack()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 2.2f), new(12, 1, 2))]);
        var (play, hero, body) = (stage.Play, stage.Hero, stage.Hero.Get<CapsuleCollider>());
        play.Advance(1);
        play.Hold(Key.Space);
        // The collider goes off while he is getting over the fence; he is thrown over in just that
        // moment.
        play.AdvanceUntil(() => !body.IsOn, atMost: 2);
        play.Release(Key.Space);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        // While the ragdoll lies there his own object is off, so the test waits until he has got
        // up.
        play.AdvanceUntil(() => hero.IsActive, atMost: 12);
        Assert.True(body.IsOn);
    }

    /// <summary>Neither a fence that he was leaping over nor a wall pulls him back from where he has been put.</summary>
    [Theory]
    [InlineData(AnimState.Obstacle, 1)]
    [InlineData(AnimState.WallClimb, 12)]
    public void WhoeverIsCarriedOffLeavesHisWallBehind(AnimState doing, float height)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(12, height, 2))]);
        var (play, hero, moves, goal) = (stage.Play, stage.Hero, stage.Hero.Get<AnimationController>(), new Vector3(-20, 0.1f, -20));
        play.Advance(1);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            // For the fence Space is pressed only from Z 1 on, 2 m before it; the wall of 12 m is
            // climbed without a leap.
            if (doing == AnimState.Obstacle && hero.Transform.Position.Z > 1) play.Hold(Key.Space);
            return moves.CurAnimState == doing;
        }, atMost: 6);
        play.Release(Key.W);
        play.Release(Key.Space);
        // A quarter of a second into the movement, so he is carried off in the middle of it.
        play.Advance(0.25f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(goal);
        play.Advance(1.5f);
        // After 1.5 s he must still be where he was put, for a pull back to the wall would take a
        // while to show.
        Assert.InRange(Vector3.Distance(hero.Transform.Position, goal), 0, 0.5f);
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
        // The run-up ends at 5.5, so he reaches the parapet while the key is still gathering
        // strength.
        play.AdvanceUntil(() => hero.Transform.Position.Z > 5.5f, atMost: 6);
        play.Hold(Key.Space);
        play.Advance(held);
        play.Release(Key.Space);
        play.AdvanceUntil(() => hero.Transform.Position.Y > high + 3, atMost: 2);
    }

    [Fact]
    public void StaysLowWhereHeCannotStand()
    {
        // The lower side of the slab is 1.25 m above the ground and covers Z 1.5 to 4.5: room to
        // crouch, but not to stand.
        using var stage = new HeroStage(things: () => [Block(new(0, 1.25f, 3), new(4, 0.3f, 3))]);
        var (play, hero, moves) = (stage.Play, stage.Hero, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.C);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Transform.Position.Z > 2.5f, atMost: 6);
        // Released in the middle of the passage, where he has to stay in the crouch by himself.
        play.Release(Key.C);
        play.Advance(0.5f);
        Assert.Equal(AnimState.Crouch, moves.CurAnimState);
        play.AdvanceUntil(() => moves.CurAnimState == AnimState.Move, atMost: 6);
        // He gets up about where the slab ends at 4.5, neither below it nor long after it.
        Assert.InRange(hero.Transform.Position.Z, 4.4f, 6);
    }

    [Fact]
    public void TheRopeTakesHimToWallsAndBringsHimLooseThings()
    {
        const float roof = 10;
        // The crate must stay first in the list: the blocks share one name, and Find has to return
        // this one.
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, 20), new(3, 14, 3), Layers.BigDynamic), Block(default, new(6, roof, 6)),
            Block(new(0, 0, 41), new(60, 40, 2))]);
        var (play, moves, crate) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Play.World.Find("Block")!);
        // With a body the crate is loose, and so the rope has to pull it to him, towards smaller
        // Z.
        crate.Add(new Body { Mass = 1200 });
        play.Advance(1);
        Press(play, Key.R);
        play.Advance(0.52f);
        Assert.InRange(crate.Get<Body>().Velocity.Z, -24, -18);

        // Out of the way, so that the same throw now reaches the wall, whose face is at Z 40.
        crate.DestroyNow();
        play.Advance(1);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        play.Advance(0.4f);
        // He hangs 0.4 m in front of the face and still hangs there after 0.4 s.
        Assert.Equal(39.6f, stage.Hero.Transform.Position.Z, tolerance: 0.2f);
        Assert.True(moves.IsWallClimbing);
        Press(play, Key.Space);
        play.Advance(0.3f);
        Assert.False(moves.IsWallClimbing);
        // The leap has to carry him back, away from the wall, so his Z is smaller than where he
        // hung.
        Assert.InRange(stage.Hero.Transform.Position.Z, 20, 39);
    }

    /// <summary>Palms and lamps stand in many a way. Whoever struck one fell beside it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.25f)]
    [InlineData(-0.5f)]
    public void ThePostsOnHisWayDoNotEndTheFlight(float aside)
    {
        const float roof = 10;
        // The post is 0.6 m wide and stands halfway to the wall: right on his line, a little to
        // one side, or just beside his middle.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(6, roof, 6)), Block(new(0, 0, 41), new(60, 40, 2)),
            Block(new(aside, 0, 18), new(0.6f, 30, 0.6f), Layers.ComplexStaticObject)]);
        var moves = stage.Hero.Get<AnimationController>();
        stage.Play.Advance(1);
        Press(stage.Play, Key.R);
        stage.Play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 5);
        stage.Play.Advance(0.5f);
        Assert.True(moves.IsWallClimbing && stage.Hero.Transform.Position.Z > 39);
    }

    /// <summary>Not over the parapet, and down into the street behind, nor up to his knees into the ground.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void TheRopeBringsHimToTheFootOfAWall(float high)
    {
        const float roof = 10;
        // The wall stands on the far end of the roof, its face at 19.6. One row is a parapet of 1
        // m, the other a wall of 12 m.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 40)), Block(new(0, roof, 19.8f), new(30, high, 0.35f))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(1);
        play.AdvanceUntil(() =>
        {
            var eye = play.World.Graphics.MainCamera!.Transform;
            // The first term is the angle down to a point 0.6 m above the roof at the wall, the
            // second how far the view is already turned, negative when it looks down. An eye 2 m
            // above that point and 20 m away needs 5.7 degrees; if it looks 2.9 degrees down,
            // about 2.8 remain.
            float down = MathF.Atan2(eye.Position.Y - roof - 0.6f, 19.6f - eye.Position.Z) + MathF.Asin(eye.Forward.Y);
            play.World.Input.ReportMouse(default, new(0, Math.Clamp(down * Angles.ToDegrees, -30, 30)));
            return MathF.Abs(down) < 0.004f;
        }, atMost: 3);
        Press(play, Key.R);
        Assert.True(moves.IsRopeFlying);
        play.AdvanceUntil(() => place.Position.Z > 19, atMost: 4);
        // The flag is true only for the parapet of 1 m: there even W must not take him up from its
        // foot.
        play.Press(Key.W, high < 2);
        play.Advance(1.5f);
        Assert.InRange(place.Position.Y, roof - 0.1f, roof + 0.2f);
        Assert.True(moves.AnimOnGround);
    }

    [Fact]
    public void WhoHasNoBreathForTheRopeIsTold()
    {
        using var stage = new HeroStage();
        var stamina = stage.Player.stats.stamina;
        stage.Play.Advance(1);
        // Given as a change and not as a level: minus what he has leaves nothing.
        stamina.SetAmount(-stamina.Current);
        stage.Play.Advance(0.1f);
        Press(stage.Play, Key.R);
        stage.Play.Advance(0.1f);
        Assert.True(stage.Play.Find<HandsNews>().Alpha > 0.5f);
    }

    /// <summary>He looks at the street that comes nearer, and the hook finds the house above it.</summary>
    [Fact]
    public void WhoFallsIsSavedByHisRope()
    {
        using var stage = new HeroStage(height: 70, things: static () => [Block(new(0, 0, 81), new(60, 90, 2))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        // At 10 m/s downwards he is in a real fall, but still high above the ground.
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -10, atMost: 2);
        // Ten large movements of the mouse within 0.3 s turn his eyes to the street; the range
        // below wants the view at least 44 degrees down.
        for (int glance = 0; glance < 10; glance++)
        {
            play.World.Input.ReportMouse(default, new(0, 100));
            play.Advance(0.03f);
        }
        Assert.InRange(play.World.Graphics.MainCamera!.Transform.Forward.Y, -1, -0.7f);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        Assert.True(stage.Player.Health.Current > 0);
    }

    /// <summary>Whoever falls presses again and again, and looks anywhere.</summary>
    [Fact]
    public void ALineThatHoldsIsNotGivenUpForNothing()
    {
        // The house is as far as 90 m away, so the flight lasts long enough for six more presses
        // on the way.
        using var stage = new HeroStage(height: 70, things: static () => [Block(new(0, 0, 91), new(60, 90, 2))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -10, atMost: 2);
        Press(play, Key.R);
        // He turns away from the house after the hook has been thrown, so the later presses do not
        // aim at it any more.
        for (int glance = 0; glance < 10; glance++)
        {
            play.World.Input.ReportMouse(default, new(100, 0));
            play.Advance(0.03f);
        }
        for (int press = 0; press < 6; press++)
        {
            Press(play, Key.R);
            play.Advance(0.2f);
        }
        // The first line must still bring him to the wall, though each later press could have
        // given it up.
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        play.Advance(1);
        // Turned round and 40 degrees down. A throw that finds no hold must not make him let go of
        // the wall.
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(40, 180, 0)));
        play.Advance(0.2f);
        Press(play, Key.R);                     // at the street, which holds nobody
        play.Advance(0.5f);
        Assert.True(moves.IsWallClimbing);
    }

    /// <summary>He looks along the street, and the house that would save him stands beside him.</summary>
    [Theory]
    [InlineData(-1.2f)]
    [InlineData(9)]
    public void ADeadlyFallEndsAtAnyWallAroundHim(float aside)
    {
        // Half the width of 6 m is added on the side away from him, so the near face lies at X =
        // aside: -1.2 gives a middle of -4.2, and 9 gives 12.
        float side = aside + MathF.CopySign(3, aside);
        using var stage = new HeroStage(height: 80, things: () => [Block(new(side, 0, 0), new(6, 90, 40))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.3f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        // The key comes only when he is falling at 14 m/s, from where the street would hurt him.
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -14, atMost: 3);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        play.Advance(0.5f);
        // Full health shows that the wall itself does not hurt him either.
        Assert.True(moves.IsWallClimbing && stage.Player.Health.Current == stage.Player.Health.Max);
    }

    /// <summary>One press, and he is out of the harbour.</summary>
    [Fact]
    public void TheRopePullsASwimmerOutOfTheWater()
    {
        using var stage = new HeroStage(height: 4.5f, things: () =>
        [
            new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 35), new(40, 30, 6)),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        Assert.True(stage.Player.IsSwiming);
        Press(play, Key.R);
        // The face of the wall is at Z 32. Z beyond 28 makes sure that he was pulled across and is
        // not clinging to something near.
        play.AdvanceUntil(() => moves.IsWallClimbing && stage.Hero.Transform.Position.Z > 28, atMost: 4);
    }

    /// <summary>Close to the quay the line has hardly anywhere to pull him.</summary>
    [Theory]
    [InlineData(0.9f)]
    [InlineData(1.6f)]
    [InlineData(3)]
    public void AtAQuayTheRopeLeavesNobodyInTheWater(float away)
    {
        // The depth of 6 m is counted from its middle, so the face of the quay is at Z = away, and
        // its top is 3 m above the surface.
        using var stage = new HeroStage(height: 4.5f, things: () =>
        [
            new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, away + 3), new(40, 9, 6), Layers.Terrain),
        ]);
        var play = stage.Play;
        play.Advance(1);
        Press(play, Key.R);
        play.Advance(1.5f);
        // Whatever the rope did, swimming or climbing on by W has to bring him to the top.
        play.Hold(Key.W);
        play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 8.9f, atMost: 6);
    }

    /// <summary>A fender, a lamp's arm, a pipe: he would press his head against it for ever.</summary>
    [Fact]
    public void WhatJutsOutOfAQuayHoldsNoClimber()
    {
        // The wall begins at Z 2. The piece jutting out reaches to 0.7 at a height of 3 m, so it
        // is like a lid above a climber's head, and he must get round it.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 6), new(40, 6, 8)), Block(new(0, 3, 1.5f), new(3, 0.3f, 1.6f), Layers.ComplexStaticObject)]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 5.9f, atMost: 10);
    }

    [Fact]
    public void WhoCannotFlyYetIsToldWhereHeLearnsIt()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        // The skill for flying has not been switched on here, so the key only brings the news.
        Press(stage.Play, Key.V);
        stage.Play.Advance(0.1f);
        Assert.True(stage.Play.Find<HandsNews>().Alpha > 0.5f);
    }

    /// <summary>He flew on for ever, upright and without weight, when a wall on his way had caught him.</summary>
    [Fact]
    public void WhoLetsGoOfAWallThatHisRopeBroughtHimToFalls()
    {
        using var stage = new HeroStage(10, things: () => [Block(default, new(6, 10, 6)), Block(new(0, 0, 61), new(60, 40, 2))]);
        var (play, moves, body) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Get<Body>());
        play.Advance(1);
        Press(play, Key.R);
        play.Advance(0.3f);
        // Put in his way while he flies, so he ends on another wall than the one the hook was
        // thrown at, before the rope has reached its goal.
        play.World.Add(Block(new(0, 0, 20), new(40, 40, 2)));
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        Press(play, Key.C);
        // Letting go must give him back his weight, which shows as a growing speed downwards.
        play.AdvanceUntil(() => body.Velocity.Y < -5, atMost: 3);
    }

    /// <summary>Whoever looks at a wall and leaps wants to get up, however long he holds the key, and whatever else he pushes.</summary>
    [Theory]
    [InlineData(null, 0.1f)]
    [InlineData(null, 4)]
    [InlineData(Key.W, 4)]
    [InlineData(Key.A, 4)]
    public void ALeapOnAWallTakesHimUp(Key? way, float held)
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(60, 60, 4))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        // First 15 m up by running, so there is a wall above and below him when the leap comes.
        play.AdvanceUntil(() => place.Position.Y > 15, atMost: 12);
        play.Release(Key.W);
        // For null no key is pushed but Space.
        if (way is { } pushed) play.Hold(pushed);
        play.Hold(Key.Space);
        play.Advance(held);
        play.Release(Key.Space);
        // What is left of four seconds, so the rows are judged at the same time after the press:
        // 3.9 s more for a hold of 0.1, none for one of 4.
        play.Advance(4 - held);
        Assert.True(moves.IsWallClimbing);
        Assert.InRange(place.Position.Y, 18, 40);
    }

    /// <summary>Across a street, with the key still held from the roof.</summary>
    [Fact]
    public void WhoWouldBeHurtHoldsOnToAWallThoughHeHoldsTheKeyForALeap()
    {
        // His roof ends at Z 6 and the wall begins at 14, so there are 8 m of street between them,
        // 20 m below.
        using var stage = new HeroStage(20, things: () => [Block(default, new(10, 20, 12)), Block(new(0, 0, 20), new(60, 60, 12))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        // The three keys are still down. The held Space must not throw him off the wall in the
        // second after he has caught it.
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
    }

    /// <summary>Over a street, also with half a metre to run up.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2.5f)]
    public void ARoofThatEndsTooSoonLosesNoLeap(float start)
    {
        // The roof ends at Z 3 and the next begins at 10. From a start of 2.5 he has half a metre
        // before the gap of 7 m.
        using var stage = new HeroStage(8, things: () => [Block(default, new(6, 8, 6)), Block(new(0, 0, 25), new(10, 8, 30))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        place.Position = new(0, 8, start);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(0.1f);
        // Not released before the end: the edge of the roof has to set off the leap by itself.
        play.Hold(Key.Space);
        play.AdvanceUntil(() => place.Position.Z > 10 && stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 4);
        Assert.Equal(8, place.Position.Y, tolerance: 0.1f);
    }

    /// <summary>In a sprint he may brush it, but not for long.</summary>
    [Theory]
    [InlineData(40, false, 3, true)]
    [InlineData(40, true, 1, false)]
    [InlineData(40, true, 3, true)]
    [InlineData(57, false, 3, false)]
    public void ClimbsAWallThatHeRunsAtUnlessHeRunsAlongIt(float slant, bool sprints, float seconds, bool climbs)
    {
        // At 0 degrees the wall would stand square across his way; the larger the slant, the more
        // he runs along it.
        using var stage = new HeroStage(things: () =>
            [new("House", new(0, 10, 4), new(0, slant, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 20, 4) }]);
        var (play, moves, hasClimbed) = (stage.Play, stage.Hero.Get<AnimationController>(), false);
        play.Advance(0.5f);
        play.Hold(Key.W);
        if (sprints) play.Hold(Key.LeftShift);
        for (int i = 0; i < seconds * 10; i++)
        {
            play.Advance(0.1f);
            // Only above 2 m does it count as climbing, as he may touch the wall for a moment in
            // passing.
            hasClimbed |= moves.IsWallClimbing && stage.Hero.Transform.Position.Y > 2;
        }
        Assert.Equal(climbs, hasClimbed);
    }

    /// <summary>Between the parapets of a roof that is too high to leap off, each of which would leave him some way to go.</summary>
    [Fact]
    public void DoesNotRunOnTheSpotInACorner()
    {
        // The two parapets meet at Z 4.8 and run back to his left and right, so he runs into the
        // point of a wedge.
        using var stage = new HeroStage(40, things: () =>
        [
            Block(default, new(10, 40, 10)),
            new("Parapets", new(0, 40.5f, 4.8f), new(0, -45, 0), layer: Layers.SimpleStaticObject)
            {
                new BoxCollider(6, 1, 0.3f) { Centre = new(-3, 0, 0) }, new BoxCollider(0.3f, 1, 6) { Centre = new(0, 0, -3) },
            },
        ]);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(3);
        Assert.Equal(40, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
        // The share of running in his animation has to sink to nearly nothing once he cannot get
        // on.
        Assert.InRange(stage.Hero.Get<Animator>()[Parameter.Id("Forward")], 0, 0.1f);
    }

    /// <summary>Who doesn't mean to leap off runs on beside it, as fast as before.</summary>
    [Fact]
    public void AtASlantAParapetLeadsARunnerOn()
    {
        const float roof = 40;
        // Parapet and house turn together by 40 degrees. The parapet stands along the front edge,
        // which he meets at a slant.
        using var stage = new HeroStage(roof, things: () =>
        [
            new("House", default, new(0, 40, 0), layer: Layers.SimpleStaticObject)
            {
                new BoxCollider(80, roof, 12) { Centre = new(0, roof / 2, 0) }, new BoxCollider(80, 1, 0.3f) { Centre = new(0, roof + 0.5f, 5.85f) },
            },
        ]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(4);
        Assert.InRange(stage.Hero.Get<Body>().Velocity.Level.Length(), 4, 6);
    }

    /// <summary>Whoever runs along a street passes a house that stands out a little, and doesn't find himself on its wall.</summary>
    [Fact]
    public void ACornerThatHeBrushesHoldsUpNobody()
    {
        // The house begins at X -0.1, so it reaches just 10 cm across his line.
        using var stage = new HeroStage(things: () => [Block(new(4.9f, 0, 10), new(10, 20, 8))]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 8, atMost: 3);
        Assert.Equal(0, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>Whoever comes from below swings out round it.</summary>
    [Fact]
    public void ABalconyHoldsWhoeverFallsOnItAndStopsNoClimber()
    {
        const float front = 0.6f;           // metres
        // The wall begins at Z 2. The floor of the balcony is a flat sheet at height 6 from Z 0.6
        // to 2, marked as a ledge.
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 4), new(60, 20, 4)),
            new("Balcony", new(0, 6, 1.3f), layer: Layers.SimpleStaticObject)
            {
                new MeshCollider([new(-2, 0, -0.7f), new(-2, 0, 0.7f), new(2, 0, 0.7f), new(2, 0, -0.7f)], [0, 1, 2, 0, 2, 3]) { IsLedge = true },
            },
        ]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        // The drawn slab covers the same ground as the sheet: 1.4 m deep with its middle at 1.3,
        // so from front to the wall. Both must be changed together.
        var slab = new MeshBuilder("Slab", play.World.Graphics.Materials).Box(new(4, 0.15f, 2 - front), new(0, 5.9f, 1 + front / 2)).Finish();
        play.World.Add(new SceneObject("Street")
        {
            new StillBlock(new Box(new(-25, 0, -25), new(25, 9, 25)), [new(slab, Detail.Full, Matrix4x4.Identity) { IsOverhang = true }]),
        });
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 5, atMost: 6);
        play.Release(Key.W);
        play.Advance(0.5f);
        // Below the balcony without a key he has to hang still, and not be pushed away by it.
        var rests = place.Position;
        play.Advance(1);
        Assert.Equal(0, Vector3.Distance(rests, place.Position), tolerance: 0.05f);
        play.Hold(Key.W);
        play.AdvanceUntil(() =>
        {
            // At the height of the slab he has to be in front of its edge, or he would be passing
            // through it.
            if (place.Position.Y is > 4.1f and < 6) Assert.InRange(place.Position.Z, -1, front - 0.1f);
            // Losing the wall also ends the wait, and the assertion after it then fails at once
            // and not after six seconds.
            return place.Position.Y > 9 || !moves.IsWallClimbing;
        }, atMost: 6);
        Assert.True(moves.IsWallClimbing);
        play.Release(Key.W);
        Press(play, Key.C);
        play.Advance(2);
        Assert.True(moves.AnimOnGround);
        // Let go above the balcony, he lands on its floor at 6 and doesn't fall through to the
        // street.
        Assert.Equal(6, place.Position.Y, tolerance: 0.05f);
    }

    /// <summary>Their floors are open to whoever runs along the wall one step lower.</summary>
    [Theory]
    [InlineData(0.77f)]
    [InlineData(1.5f)]
    public void ABalconyIsNoBarrierForWhoeverRunsOnAPorch(float higher)
    {
        // A sheet without thickness at Z 3 to 5, at the height of his knees or his chest. It must
        // not hold him from the side.
        using var stage = new HeroStage(things: () =>
        [
            new("Balcony", new(0, higher, 4), layer: Layers.SimpleStaticObject)
            {
                new MeshCollider([new(-2, 0, -1), new(-2, 0, 1), new(2, 0, 1), new(2, 0, -1)], [0, 1, 2, 0, 2, 3]) { IsLedge = true },
            },
        ]);
        stage.Play.Advance(0.5f);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 6, atMost: 2);
    }

    [Fact]
    public void WhoLetsGoOfAWallHasItAgainOnlyWhenHeWantsIt()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(60, 60, 4))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > 25, atMost: 20);
        Press(play, Key.C);
        // W is still down all this time, and that alone must not bring him back to the wall.
        play.Advance(1.4f);
        Assert.False(moves.IsWallClimbing);
        // Only a new press counts as wanting the wall again, and then it takes half a second at
        // most.
        play.Release(Key.W);
        play.Advance(0.1f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 0.5f);
        Assert.InRange(place.Position.Y, 3, 18);

        play.AdvanceUntil(() => place.Position.Y > 18, atMost: 20);
        play.Release(Key.W);
        float aside = 0;                    // he turns round, to look and leap back at a slant
        play.AdvanceUntil(() =>
        {
            // What is left of the turn to a heading of 130 degrees, as a signed angle, so he turns
            // the shorter way.
            aside = Angles.Between(Angles.Heading(play.World.Graphics.MainCamera!.Transform.Forward), 130);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            return MathF.Abs(aside) < 2;
        }, atMost: 3);
        Press(play, Key.Space);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 5);
        // Measured from about where he hung, 0.3 m before the wall: the leap has to go where he
        // looks, within 12 degrees.
        Assert.Equal(130, Angles.Heading((place.Position - new Vector3(0, 0, 1.7f)).Level), tolerance: 12f);
        Assert.InRange(place.Position.Length(), 6, 40);
    }

    /// <summary>Also if he came at a slant: he turns to the wall, or he would slide along it.</summary>
    [Fact]
    public void HangsStillWhereNobodyMovesHim()
    {
        // The wall is turned by 25 degrees, so that he reaches it at a slant.
        using var stage = new HeroStage(things: () =>
            [new("House", new(0, 10, 6), new(0, 25, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(30, 20, 4) }]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.Advance(1);
        play.Release(Key.W);
        // Half a second to come to rest before the place is noted.
        play.Advance(0.5f);
        var place = stage.Hero.Transform.Position;
        play.Advance(3);
        Assert.Equal(0, Vector3.Distance(place, stage.Hero.Transform.Position), tolerance: 0.1f);

        moves.useRope = false;              // he has taken it out of its slot meanwhile
        // He drops, steps back for a second and must be able to sprint at once, so nothing of the
        // climb may still hold him.
        Press(play, Key.C);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 2);
        play.Hold(Key.S);
        play.Advance(1);
        play.Release(Key.S);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() => stage.Player.IsSprinting, atMost: 0.3f);
    }

    /// <summary>Between two roofs that are closer than he is wide there is no ground under his middle, but he can go on.</summary>
    [Fact]
    public void AGapTooNarrowToFallThroughHoldsNobody()
    {
        // The roofs end at Z 0 and begin again at 0.5. He is dropped from 1 m above right over the
        // middle of the gap.
        using var stage = new HeroStage(8, things: () => [Block(new(0, 0, -3), new(8, 8, 6)), Block(new(0, 0, 3.5f), new(8, 8, 6))]);
        stage.Hero.Transform.Position = new(0, 9, 0.25f);
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position is { Y: > 7.9f, Z: > 2 }, atMost: 4);
    }

    /// <summary>He used to turn to where the first wall had been, and fell off the second.</summary>
    [Fact]
    public void TheRopeTakesHimFromWallToWall()
    {
        // The first wall has its face at Z 30, the second at X 40 to his right.
        using var stage = new HeroStage(10, things: () =>
            [Block(default, new(6, 10, 6)), Block(new(0, 0, 31), new(80, 40, 2)), Block(new(41, 0, 0), new(2, 40, 80))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        play.Advance(1);
        play.AdvanceUntil(LooksAway, atMost: 3);
        Press(play, Key.R);
        // He is still on the first wall when the wait begins, so climbing alone would prove
        // nothing; X beyond 38 tells the second wall.
        play.AdvanceUntil(() => moves.IsWallClimbing && stage.Hero.Transform.Position.X > 38, atMost: 6);
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
        // 0.4 m before the face of the second wall, a second after he got there.
        Assert.Equal(39.6f, stage.Hero.Transform.Position.X, tolerance: 0.2f);

        bool LooksAway()
        {
            float aside = Angles.Between(Angles.Heading(play.World.Graphics.MainCamera!.Transform.Forward), 125);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            return MathF.Abs(aside) < 2;
        }
    }

    [Fact]
    public void TheRopeThrowsSomebodyOverAtHisFeet()
    {
        // Somebody who walks needs a ground for finding ways, so the bare stage gets one here.
        using var stage = new HeroStage(things: () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 60) },
            HeroStage.NoStreets(),
        ]);
        var play = stage.Play;
        play.Advance(0.5f);
        var student = PoolManager.Instance.GetFromPool(CityPeople.TemplateOf("Student"), new(0.4f, 0, 13), Quaternion.Identity);
        play.Advance(0.5f);
        Press(play, Key.R);
        // The student's own object goes off when the ragdoll takes its place.
        play.AdvanceUntil(() => !student.IsActive, atMost: 1);
        play.Advance(1.5f);
        // From 13 m away the body has to be pulled to about where the hero stands.
        Assert.InRange(play.Find<RagdollStatus>().Transform.Position.Z, -2, 6);
    }

    [Fact]
    public void FliesWhereTheCameraLooks()
    {
        using var stage = new HeroStage(height: 30);
        var (play, moves, body) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Get<Body>());
        // The skill is switched on by hand; without it the key only tells him where to learn it.
        moves.UseSuperFly = true;
        play.Advance(0.5f);
        Press(play, Key.V);
        play.Advance(1);
        Assert.True(moves.IsSuperFlying);
        // Turned towards the camera first, so the later check proves that flying itself turns him
        // round.
        stage.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, 180);        // he looks at us
        var wisps = play.Find<VFXTriggerableOnFly>().ParticleSystems[0];
        Assert.True(wisps.IsEmitting);
        // Each group is held for a second, must reach 90 to 101 percent of its speed, and is
        // released before the next, so the groups do not mix.
        foreach (var (keys, speed) in ((Key[], float)[])[([Key.W], 8), ([Key.S], 4), ([Key.D], 4), ([Key.W, Key.LeftShift], 30)])
        {
            foreach (var key in keys) play.Hold(key);
            play.Advance(1);
            Assert.InRange(body.Velocity.Length(), speed * 0.9f, speed * 1.01f);
            if (keys is [Key.W]) Assert.InRange(moves.MainAnimator.Posture.Ahead, 0.4f, 0.9f);          // he flies, and doesn't stand there
            // Above 0.7 he looks at most about 45 degrees away from the view, also when he flies
            // back or sideways.
            Assert.True(Vector3.Dot(stage.Hero.Transform.Forward, play.World.Graphics.MainCamera!.Transform.Forward.Level) > 0.7f);
            foreach (var key in keys) play.Release(key);
        }
        Press(play, Key.V);
        play.AdvanceUntil(() => moves.AnimOnGround, atMost: 6);
        Assert.False(moves.IsSuperFlying);
        Assert.False(wisps.IsEmitting);
    }

    /// <summary>However his flight ends, he gives back what protected him in it.</summary>
    [Theory]
    [InlineData("thrown over")]
    [InlineData("dies")]
    [InlineData("forgets how")]
    [InlineData("is somebody else")]
    public void OnFootHeCanBeThrownOverAsBefore(string end)
    {
        using var stage = new HeroStage(height: 12);
        var (play, moves, player) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Player);
        moves.UseSuperFly = true;
        // Both protections are tied to his flight; the end of the test checks that neither is left
        // on foot.
        moves.SetCollisionInvulStatus(true);
        moves.SetExplosionInvulStatus(true);
        play.Advance(0.5f);
        Press(play, Key.V);
        play.AdvanceUntil(() => moves.IsSuperFlying, atMost: 0.2f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        // Waits for full speed, when he is protected and his collider lies flat. That is the state
        // from which each ending has to bring him back.
        play.AdvanceUntil(() => player.RDFullInvul && stage.Hero.Get<CapsuleCollider>().Axis == Axis.Z, atMost: 1);
        play.Release(Key.W);
        play.Release(Key.LeftShift);

        if (end == "thrown over") player.ReplaceOnRagdoll(canWakeUp: true);
        else if (end == "dies") player.Die();
        else if (end == "forgets how")
        {
            player.ResetMoveState();
            moves.Reset();
        }
        else
        {
            // The other person must walk and leap as usual, though the hero was left in the middle
            // of his flight.
            PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
            play.AdvanceUntil(static () => PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 4);
            play.Advance(0.5f);
            Press(play, Key.Space);         // her controls are those for the ground
            play.AdvanceUntil(static () => !PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 0.2f);
            PlayerManager.Instance.ResetPlayer();
        }
        // Long enough for getting up after a throw or for coming back after a death.
        play.AdvanceUntil(() => player is { IsActive: true, Dead: false }, atMost: 20);
        play.Advance(1.2f);                 // until the key for flight counts again
        // Some endings may leave him in the air; then the key ends the flight in the usual way.
        if (player.IsFlying) Press(play, Key.V);
        play.AdvanceUntil(() => moves.AnimOnGround && !player.IsFlying, atMost: 10);
        Assert.False(player.RDCollInvul || player.RDExpInvul);
        // The collider has to stand upright again, or he would walk about with a lying one.
        Assert.Equal(Axis.Y, stage.Hero.Get<CapsuleCollider>().Axis);
    }

    /// <summary>Somebody presses anything for half a minute. Whatever has come of it: a moment later he can walk.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(47)]
    [InlineData(138)]
    public void NoStateHoldsHimForEver(int seed)
    {
        // A key listed more than once is drawn more often: W comes up in three of sixteen draws,
        // Space in two.
        Key[] keys = [Key.W, Key.W, Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Space, Key.LeftShift, Key.C, Key.R, Key.V, Key.F, Key.Q, Key.MouseLeft,
            Key.MouseRight];
        var water = new SceneObject("Sea", position: new(40, 0, 0), layer: Layers.Water)
        {
            new BoxCollider(30, 8, 60) { IsTrigger = true, Centre = new(0, -4, 0) },
        };
        using var stage = new HeroStage(things: () =>
        [
            Block(new(0, 0, 6), new(6, 0.8f, 2)), Block(new(8, 0, 6), new(4, 1.3f, 3)), Block(new(0, 0, 18), new(12, 9, 8)),
            Block(new(0, 8.8f, 18), new(13, 0.3f, 9)),
            Block(new(-16, 0, 10), new(6, 25, 6)), Block(new(14, 1.5f, 0), new(4, 0.4f, 4)), Block(new(0, 0, -14), new(40, 6, 1)), water,
        ]);
        var (play, hero, moves) = (stage.Play, stage.Hero, stage.Hero.Get<AnimationController>());
        moves.UseSuperFly = moves.UseRopeWhileFlying = true;
        var random = new RandomSource(seed);
        var held = new HashSet<Key>();
        // Half a minute makes 1800 pictures. At a chance of 0.11 a key changes in about 200 of
        // them.
        for (int frame = 0; frame < 60 * 30; frame++)
        {
            if (random.Chance(0.11f))
            {
                var key = random.Pick(keys);
                // Drawing a key that is already down lets it go, so the keys are held for random
                // times and in any mixture.
                if (held.Remove(key)) play.Release(key);
                else
                {
                    held.Add(key);
                    play.Hold(key);
                }
            }
            play.World.Input.ReportMouse(default, new(random.Between(-20, 21), random.Between(-6, 7)));
            play.Advance(Step);
        }
        // Nothing may stay down, or an old key would spoil the walk at the end.
        foreach (var key in held) play.Release(key);
        if (stage.Player.IsFlying) Press(play, Key.V);
        // Time for a fall, a throw or a death to pass before he is judged.
        play.Advance(14);
        if (moves.IsWallClimbing) Press(play, Key.Space);
        play.Advance(3);
        var start = hero.Transform.Position;
        // Two directions one after the other, so that a wall on one side does not look like a
        // state that holds him.
        play.Hold(Key.S);
        play.Advance(1.5f);
        play.Release(Key.S);
        play.Hold(Key.A);
        play.Advance(1.5f);
        Assert.True(Vector3.Distance(start, hero.Transform.Position) > 0.7f, $"{moves.CurAnimState}, {moves.MainAnimator.State()} at {start}");
    }
}
