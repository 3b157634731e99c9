/*
 * Plays the hero's rope through from key press to outcome, in small worlds built of blocks or, for
 * one long random test, in the whole game scene. A test sets up walls, roofs or water, lets
 * simulated time run, presses the key for the throw, and then reads the hero's position, velocity
 * and animation state. Nothing moves unless the play session is advanced, so the order of key
 * presses and waits is part of what is tested. Several tests end on AdvanceUntil without an
 * assertion: there the time limit is itself the check.
 */
using System.Globalization;
using RooftopRedline.Engine.Navigation;
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>The line: what it holds to, and where it takes him.</summary>
public sealed class RopeTests
{
    /// <summary>
    /// Tries both outcomes of one key in one world: a loose crate in the way is drawn to him, and
    /// once it is gone the same throw carries him to the wall behind it.
    /// </summary>
    [Fact]
    public void TheRopeTakesHimToWallsAndBringsHimLooseThings()
    {
        // A block is placed by the middle of its foot and then given its size. So the roof under
        // him ends at height 10, and the wall at z 41, 2 thick, shows him its face at z 40.
        const float roof = 10;
        using var stage = new HeroStage(roof, things: () => [Block(new(0, 0, 20), new(3, 14, 3), Layers.BigDynamic), Block(default, new(6, roof, 6)),
            Block(new(0, 0, 41), new(60, 40, 2))]);
        // The blocks are looked up by name, and what is found here must be the crate, which is
        // listed first among the things.
        var (play, moves, crate) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Play.World.Find("Block")!);
        crate.Add(new Body { Mass = 1200 });
        play.Advance(1);
        Press(play, Key.R);
        play.Advance(0.52f);
        // He stands at z 0 and the crate at z 20, so a negative speed along z means that it comes
        // towards him. The check falls 0.52 s after the press, while it is still on its way.
        Assert.InRange(crate.Get<Body>().Velocity.Z, -24, -18);

        // With the crate out of the line the next throw meets the wall behind it. The second that
        // follows lets the first throw run out.
        crate.DestroyNow();
        play.Advance(1);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        play.Advance(0.4f);
        // A climber hangs 0.4 before the face of the wall, so 40 - 0.4 = 39.6. The same distance
        // returns wherever a test checks his place on a wall.
        Assert.Equal(39.6f, stage.Hero.Transform.Position.Z, tolerance: 0.2f);
        Assert.True(moves.IsWallClimbing);
        Press(play, Key.Space);
        play.Advance(0.3f);
        Assert.False(moves.IsWallClimbing);
        // Space throws him back off the wall: after 0.3 s he has left the face, but has not gone
        // more than half of the way back.
        Assert.InRange(stage.Hero.Transform.Position.Z, 20, 39);
    }

    /// <summary>He takes aim, has seen enough, and wants to flee. For half a second his key was dead.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverAimsOrHasJustAimedThrowsIt(bool stillAims)
    {
        using var stage = new HeroStage(10, things: () => [Block(default, new(6, 10, 6)), Block(new(0, 0, 41), new(60, 40, 2))]);
        var play = stage.Play;
        stage.Draw(Guns.Gull9);
        play.Hold(Key.MouseRight);
        play.Advance(1);
        // The throw follows 0.1 s after the button is let go, well within the half second in which
        // the key used to be dead. In the other case the button stays down through the throw.
        if (!stillAims) play.Release(Key.MouseRight);
        play.Advance(0.1f);
        Press(play, Key.R);
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsWallClimbing, atMost: 6);
    }

    /// <summary>He let go of the line, and fell the whole house down.</summary>
    [Fact]
    public void WhoeverPressesTheKeyForALeapJustBeforeTheWallHoldsItNevertheless()
    {
        using var stage = new HeroStage(10, things: () => [Block(default, new(6, 10, 6)), Block(new(0, 0, 41), new(60, 40, 2))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        Press(play, Key.R);
        // The face is at z 40, so Space comes less than 10 m before it, while he still flies.
        play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 30, atMost: 6);
        play.Tap(Key.Space);
        float height = stage.Hero.Transform.Position.Y;
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 0.8f);
        // His height at the tap is the measure: had the leap cost him his hold, he would be far
        // below it by the time he touched the wall.
        Assert.Equal(height, stage.Hero.Transform.Position.Y, tolerance: 1.2f);
    }

    /// <summary>He was carried forty metres past his goal, or drifted on for half of that. Whoever throws it crouching still holds that key.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoeverLetsGoOfTheLineComesDownThere(bool crouches)
    {
        // The wall's face is at z 91, more than 50 m beyond the goal, so whoever doesn't come down
        // when he lets go lands or hangs far outside the range from 40 to 50.
        const float goal = 40, near = 10;
        using var stage = new HeroStage(14, things: () => [Block(default, new(6, 14, 6)), Block(new(0, 0, 96), new(60, 60, 10))]);
        var (play, place) = (stage.Play, stage.Hero.Transform);
        play.Advance(1);
        // In the second case the key is already down when the rope is thrown, and that alone must
        // not make him let go.
        play.Press(Key.C, crouches);
        Press(play, Key.R);
        play.AdvanceUntil(() => place.Position.Z > goal, atMost: 6);
        // A key that is held can't be pressed anew. It is let go for 0.05 s first, so that the
        // next press counts as a fresh one in both cases.
        play.Release(Key.C);
        play.Advance(0.05f);
        Press(play, Key.C);
        play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 4);
        Assert.InRange(place.Position.Z, goal, goal + near);
    }

    /// <summary>He used to turn to where the first wall had been, and fell off the second.</summary>
    [Fact]
    public void TheRopeTakesHimFromWallToWall()
    {
        // The two walls meet in a corner: one has its face at z 30, the other at x 40, and reaches
        // from z -40 to z 40.
        using var stage = new HeroStage(10, things: () =>
            [Block(default, new(6, 10, 6)), Block(new(0, 0, 31), new(80, 40, 2)), Block(new(41, 0, 0), new(2, 40, 80))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 6);
        play.Advance(1);
        // He hangs on the first wall for a second before he looks round, so the second throw
        // starts from a settled hold and not from the end of the flight.
        play.AdvanceUntil(LooksAway, atMost: 3);
        Press(play, Key.R);
        // He is still climbing the first wall when the key is pressed, so the state alone would be
        // true at once. Only x above 38 shows that he has come to the second.
        play.AdvanceUntil(() => moves.IsWallClimbing && stage.Hero.Transform.Position.X > 38, atMost: 6);
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
        Assert.Equal(39.6f, stage.Hero.Transform.Position.X, tolerance: 0.2f);

        // Turns the view a little each time it is asked, and is true once the heading is within 2
        // degrees of 125. Heading 0 looks along z and 90 along x, so from (0, 29.6) a look at 125
        // meets the second wall near z 1.6: 40 m aside and 28 m back. AdvanceUntil must go on
        // asking it, as the question itself moves the mouse.
        bool LooksAway()
        {
            float aside = Angles.Between(Angles.Heading(play.World.Graphics.MainCamera!.Transform.Forward), 125);
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
            return MathF.Abs(aside) < 2;
        }
    }

    /// <summary>He lands, somebody speaks, time stands, and so did the line, in the middle of the picture.</summary>
    [Fact]
    public void NoLineHangsInTheAirWhileSomebodySpeaks()
    {
        using var stage = new HeroStage();
        var (play, rope) = (stage.Play, stage.Play.World.Find<RopeNamespace.Rope>()!);
        play.Advance(0.5f);
        Press(play, Key.R);
        // The line has to be out before the talk begins, or the last check would pass without any
        // line having been there to put away.
        play.AdvanceUntil(() => rope.RopeEnabled, atMost: 1);
        DialogManager.Instance.StartDialog(new Dialog { Replics = [new() { Actor = "Amparo", Replica = "I heard a scream." }] });
        play.AdvanceUntil(() => DialogManager.IsSpeaking, atMost: 3);
        play.Advance(0.1f);
        Assert.False(rope.RopeEnabled);
    }

    /// <summary>He threw it as he fell, and then pressed other keys to get up: that throw came seconds later, from nowhere.</summary>
    [Fact]
    public void NoThrowOfLongAgoPullsHimAwayWhenHeIsUpAgain()
    {
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 20), new(60, 60, 12))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        play.Advance(0.1f);
        // The throw is asked for while the ragdoll lies there, which is when it can't be carried
        // out.
        play.Tap(Key.R);
        while (stage.Player.CurrentRagdoll != null)
        {
            // He gets up by tapping Space, with 0.2 s between the taps, so time passes between the
            // throw and the moment when the ragdoll is gone.
            play.Tap(Key.Space);
            play.Advance(0.2f);
        }
        play.Advance(1);
        // A negative time stands for no throw. He has a wall before him at z 14, so a throw kept
        // from before would have had something to hold to.
        Assert.True(moves.RopeThrownAt < 0);
    }

    /// <summary>He leaps over a parapet and throws at once: nothing happened, and nobody said why.</summary>
    [Theory, InlineData(0.2f), InlineData(0.9f)]
    public void AThrowOnTheWayOverAParapetComesAsSoonAsHeIsOver(float after)
    {
        const float roof = 14;
        // The roof ends at z 2, and the parapet stands on its last 0.3 m, from z 1.7 to z 2, one
        // metre high. Beyond the gap the wall begins at z 30.
        using var stage = new HeroStage(roof, things: () =>
            [Block(new(0, 0, -8), new(30, roof, 20)), Block(new(0, roof, 1.85f), new(30, 1, 0.3f)), Block(new(0, 0, 35), new(60, 30, 10))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        play.Hold(Key.W);
        play.Advance(1.2f);
        play.Tap(Key.Space);
        play.Advance(after);
        // Makes sure that the key really comes in the middle of the climb, early in one case and
        // late in the other. If his run or his leap gets other timings, this fails before the rope
        // is tried.
        Assert.Equal(AnimState.Obstacle, moves.CurAnimState);
        play.Tap(Key.R);
        // The key was only tapped, so the throw must have been remembered until he was over.
        play.AdvanceUntil(() => moves.IsRopeFlying, atMost: 1.2f);
    }

    /// <summary>Palms and lamps stand in many a way. Whoever struck one fell beside it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.25f)]
    [InlineData(-0.5f)]
    public void ThePostsOnHisWayDoNotEndTheFlight(float aside)
    {
        const float roof = 10;
        // The post is 0.6 wide. At 0 and 0.25 it stands across the middle of his way; at -0.5 it
        // covers x -0.8 to -0.2, so that the middle is free and only his own width can touch it.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(6, roof, 6)), Block(new(0, 0, 41), new(60, 40, 2)),
            Block(new(aside, 0, 18), new(0.6f, 30, 0.6f), Layers.ComplexStaticObject)]);
        var moves = stage.Hero.Get<AnimationController>();
        stage.Play.Advance(1);
        Press(stage.Play, Key.R);
        stage.Play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 5);
        stage.Play.Advance(0.5f);
        // A post could be climbed as well, so z above 39 is needed to tell the wall at z 40 from
        // the post at z 18.
        Assert.True(moves.IsWallClimbing && stage.Hero.Transform.Position.Z > 39);
    }

    /// <summary>Who only brushed a house front on his way used to fall down beside it.</summary>
    [Theory, InlineData(60), InlineData(-65)]
    public void AWallOnHisWayHoldsHimAtAnySlant(float slant)
    {
        using var stage = new HeroStage(height: 20, things: () => [Block(default, new(6, 20, 6)), Block(new(0, 0, 61), new(60, 60, 2))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(1);
        Press(play, Key.R);
        // The house is set up only when he is on his way, so the hook is already bound for the
        // wall at z 60 and what he meets 7 m ahead is a surprise.
        play.AdvanceUntil(() => place.Position.Z > 8, atMost: 3);
        play.World.Add(new SceneObject("House", new(0, 0, place.Position.Z + 7), new(0, slant, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(30, 80, 2) });
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 2);
        play.Release(Key.W);
        // The height is taken when he is caught. A second later, without any key held, he may have
        // moved 1.5 m at most, so a slow slide down the slanted wall fails too.
        float height = place.Position.Y;
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
        Assert.Equal(height, place.Position.Y, tolerance: 1.5f);
    }

    /// <summary>He stopped in the air beside it, and fell into the street.</summary>
    [Theory, InlineData(0.1f), InlineData(0.2f), InlineData(0.3f), InlineData(0.5f)]
    public void WhoeverBrushesAParapetOnHisWayGetsOntoItsRoof(float deep)
    {
        const float front = 30, depth = 12, thick = 0.35f;
        using var stage = new HeroStage(height: 40, things: () => [Block(default, new(6, 40, 6)), Block(new(0, 0, 81), new(60, 34, 2))]);
        var (play, place, body) = (stage.Play, stage.Hero.Transform, stage.Hero.Get<Body>());
        play.Advance(0.5f);
        Press(play, Key.R);
        play.AdvanceUntil(() => place.Position.Z > 8, atMost: 3);
        // Draws his present path on as a straight line to the far edge of the roof, and puts the
        // top of the parapet a little above it. If he were at z 8 and height 39, with speeds of -3
        // down and 30 ahead, he would reach z 42 at 39 - 0.1 * 34 = 35.6, and with 0.1 added the
        // top would be 35.7. So his feet would strike it just below its rim.
        float end = front + depth, top = place.Position.Y + body.Velocity.Y / body.Velocity.Z * (end - place.Position.Z) + deep;
        play.World.Add(Block(new(0, 0, front + depth / 2), new(20, top - 1, depth)));
        // The parapet takes the last 0.35 m of the roof, whose floor lies 1 m below the top. He
        // has to clear the rim or come down behind it.
        play.World.Add(Block(new(0, top - 1, end - thick / 2), new(20, 1, thick)));
        play.AdvanceUntil(() => place.Position.Z > end - 2, atMost: 3);
        play.Advance(2);
        // The floor is at top - 1, so whoever got onto the roof passes, and whoever fell into the
        // street is far below.
        Assert.True(place.Position.Y > top - 3);
    }

    /// <summary>From outside and from aside. He slid down it, or climbed straight up and lost it.</summary>
    [Theory, InlineData(0), InlineData(90)]
    public void ASlantedBeamHoldsHimAndLeadsHimUp(float facing)
    {
        const float high = 20, lean = 20, hook = 7.5f;
        // The direction along the beam once it has been turned, needed to place it by a point on
        // its axis instead of by its middle.
        var up = Vector3.Transform(Vector3.UnitY, Rotations.FromAngles(new(lean, facing, 0)));
        // Moves the middle along the axis from height 7.5 to height 10, half the beam's length.
        // With a lean of 20 degrees that shifts it 2.5 * tan 20 = 0.91 m aside. Whichever way it
        // leans, the axis therefore crosses the point 20 m before him at height 7.5.
        var middle = new Vector3(0, hook, 20) + up * (high / 2 - hook) / up.Y;
        using var stage = new HeroStage(height: 6, things: () => [Block(default, new(6, 6, 6)), new("Beam", middle, new(lean, facing, 0), layer: Layers.SimpleStaticObject)
        {
            new BoxCollider(1.1f, high, 1.1f),
        }]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(1);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.Advance(0.3f);
        float height = place.Position.Y;
        play.Advance(1);
        Assert.True(moves.IsWallClimbing);
        // Holding on comes first: without a key he may neither slide nor rise by more than 0.2 m
        // in a second. Only then does he climb.
        Assert.Equal(height, place.Position.Y, tolerance: 0.2f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => place.Position.Y > height + 6, atMost: 4);
        // Climbing 6 m along a leaning beam moves him aside as well, so he must have followed it
        // to be still on it.
        Assert.True(moves.IsWallClimbing);
    }

    /// <summary>Not over the parapet, and down into the street behind, nor up to his knees into the ground.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void TheRopeBringsHimToTheFootOfAWall(float high)
    {
        const float roof = 10;
        // The platform reaches to z 20, and the wall stands on it from z 19.625 to z 19.975.
        // Behind it there is almost nothing to stand on.
        using var stage = new HeroStage(roof, things: () => [Block(default, new(30, roof, 40)), Block(new(0, roof, 19.8f), new(30, high, 0.35f))]);
        var (play, moves, place) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Transform);
        play.Advance(1);
        play.AdvanceUntil(() =>
        {
            var eye = play.World.Graphics.MainCamera!.Transform;
            // What is still missing, in radians, between his view and a point on the wall 0.6
            // above the roof. From an eye at height 12 and z -4, looking level, it is atan(1.4 /
            // 23.6), about 3.4 degrees. Looking down makes Forward.Y negative, so the sum goes to
            // zero as the view sinks to the point.
            float down = MathF.Atan2(eye.Position.Y - roof - 0.6f, 19.6f - eye.Position.Z) + MathF.Asin(eye.Forward.Y);
            play.World.Input.ReportMouse(default, new(0, Math.Clamp(down * Angles.ToDegrees, -30, 30)));
            // At some 23 m, 0.004 radians are less than 10 cm on the wall, which keeps the aim on
            // the lowest part of a parapet only 1 m high.
            return MathF.Abs(down) < 0.004f;
        }, atMost: 3);
        Press(play, Key.R);
        // No time is advanced in between: when Press returns, the flight must already have begun.
        Assert.True(moves.IsRopeFlying);
        play.AdvanceUntil(() => place.Position.Z > 19, atMost: 4);
        // Before the low wall he also pushes on, which must not carry him over it. Before the high
        // one the key stays up.
        play.Press(Key.W, high < 2);
        play.Advance(1.5f);
        Assert.InRange(place.Position.Y, roof - 0.1f, roof + 0.2f);
        Assert.True(moves.AnimOnGround);
    }

    /// <summary>He flew up past its roof, dived to the foot of its wall, and sat there.</summary>
    [Theory]
    [InlineData(2.5f, 1)]
    [InlineData(2.5f, 2.5f)]
    [InlineData(1.9f, 3)]
    [InlineData(3.2f, 6)]
    public void TheRopeTakesHimOntoALowRoofCloseBeforeHim(float high, float away)
    {
        // The near face of the block is just at the given distance, as half of its depth is added
        // to it: with 1 the block stands from z 1 to z 4.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, away + 1.5f), new(3, high, 3))]);
        stage.Play.Advance(1);
        Press(stage.Play, Key.R);
        stage.Play.Advance(1.5f);
        // His position is that of his feet, so it equals the height of the block only when he
        // stands on top of it.
        Assert.Equal(high, stage.Hero.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>
    /// Compares the time that the message names with the time that his stamina really needs to come
    /// back.
    /// </summary>
    [Fact]
    public void WhoHasNoBreathForTheRopeIsToldHowLongToRest()
    {
        using var stage = new HeroStage();
        var stamina = stage.Player.stats.stamina;
        stage.Play.Advance(1);
        stamina.SetAmount(-stamina.Current);
        stage.Play.Advance(0.1f);
        Press(stage.Play, Key.R);
        stage.Play.Advance(0.1f);
        var news = stage.Play.Find<HandsNews>();
        Assert.True(news.Alpha > 0.5f);
        // The number is the last word but one of the message, so a text that ended in "4 seconds"
        // would give 4. Whoever rewords the message must keep it there.
        int seconds = int.Parse(news.Object.FindBelow<RooftopRedline.Engine.Ui.Text>()!.Value.Split(' ')[^2], CultureInfo.InvariantCulture);
        // He must still be short of breath 1.5 s before the time named, and have enough when it is
        // over: the number may be a little too high, but not too low. It has to be at least 2, or
        // this step would be negative.
        stage.Play.Advance(seconds - 1.5f);
        Assert.False(stamina.Current >= stage.Player.StaminaPerJump);
        stage.Play.Advance(1.5f);
        Assert.True(stamina.Current >= stage.Player.StaminaPerJump);
    }

    /// <summary>He looks at the street that comes nearer, and the hook finds the house above it.</summary>
    [Fact]
    public void WhoFallsIsSavedByHisRope()
    {
        // There is no block beneath him, so he starts in the empty air at 70 and falls at once.
        using var stage = new HeroStage(height: 70, things: static () => [Block(new(0, 0, 81), new(60, 90, 2))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -10, atMost: 2);
        for (int glance = 0; glance < 10; glance++)
        {
            play.World.Input.ReportMouse(default, new(0, 100));
            play.Advance(0.03f);
        }
        // Shows that the glances worked: he looks at least 44 degrees down, where there is only
        // the street, before he throws.
        Assert.InRange(play.World.Graphics.MainCamera!.Transform.Forward.Y, -1, -0.7f);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        Assert.True(stage.Player.Health.Current > 0);
    }

    /// <summary>Whoever falls presses again and again, and looks anywhere.</summary>
    [Fact]
    public void ALineThatHoldsIsNotGivenUpForNothing()
    {
        using var stage = new HeroStage(height: 70, things: static () => [Block(new(0, 0, 91), new(60, 90, 2))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -10, atMost: 2);
        Press(play, Key.R);
        for (int glance = 0; glance < 10; glance++)
        {
            // Turns his view away from the wall ahead after the throw, so each later press is
            // aimed at something else than what the line holds to.
            play.World.Input.ReportMouse(default, new(100, 0));
            play.Advance(0.03f);
        }
        for (int press = 0; press < 6; press++)
        {
            Press(play, Key.R);
            play.Advance(0.2f);
        }
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        play.Advance(1);
        // Now he hangs on the wall, and looks behind him and 40 degrees down.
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
        // The value given is the distance to the near face. Half the width is added on the same
        // side: -1.2 gives a middle of -4.2, and the block reaches from -7.2 to -1.2.
        float side = aside + MathF.CopySign(3, aside);
        using var stage = new HeroStage(height: 80, things: () => [Block(new(side, 0, 0), new(6, 90, 40))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.3f);
        // The flag is set before UpdateOnFallImpact is called, here and in the other tests that
        // call it. Keep that order.
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -14, atMost: 3);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        play.Advance(0.5f);
        // Full health is asked for and not merely survival, so neither the fall nor the blow
        // against the wall may cost him anything.
        Assert.True(moves.IsWallClimbing && stage.Player.Health.Current == stage.Player.Health.Max);
    }

    /// <summary>
    /// He reads it, turns his head and presses. Early in a fall the hook came back empty, or brought him a car; the wall that he reached struck him, and the
    /// street did before the line pulled.
    /// </summary>
    [Fact]
    public void WhateverTheWarningOfAFallPromisesTheLineHolds()
    {
        const int falls = 16, tries = 2000;
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        // All chance comes from this one seeded source, so the same falls return in every run. A
        // draw added or taken away changes all the falls after it.
        var (hero, moves, random, queries) = (PlayerManager.Instance.Player, PlayerManager.Instance.AnimationController, new Random(5), play.World.Physics.Queries);
        (moves.useRope, moves.useSuperheroLandings) = (true, false);
        hero.UpdateOnFallImpact();
        bool hasMissed = false;
        moves.RopeMissed += _ => hasMissed = true;
        int told = 0;
        for (int i = 0; i < tries && told < falls; i++)
        {
            // A try without a fitting place is used up but not told, which is why there are many
            // more tries than falls.
            if (FindPlace() is not { } place) continue;
            (Quaternion heading, float reads) = (Rotations.About(Vector3.UnitY, random.Next(360)), random.NextSingle() * 0.5f);
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, heading);
            CameraManager.Instance.CutTo(heading);
            // The speed is meant relative to where he looks: -4 to 3 aside, 2 down and 0 to 7
            // ahead, as the upper limit of Next is not reached.
            hero.Object.Get<Body>().Velocity = Vector3.Transform(new(random.Next(-4, 4), -2, random.Next(8)), heading);
            // Breath is filled up for each fall, as a throw refused for want of it would say
            // nothing about the wall.
            hero.stats.stamina.Set(hero.stats.stamina.Max);
            play.Press(Key.W, told % 2 == 0);
            // Waits for the warning one picture at a time, for a second at most. A fall in which
            // it doesn't come is left out, as nothing was promised.
            for (int picture = 0; picture < 60 && !hero.HasWallForHisLine; picture++) play.Advance(1 / 60f);
            if (hero.HasWallForHisLine)
            {
                // While he reads, for up to half a second, his view is jerked about, so the
                // promise has to hold from wherever he looks in the end.
                for (float time = 0; time < reads; time += 0.05f)
                {
                    play.World.Input.ReportMouse(default, new(random.Next(-100, 100), random.Next(-30, 60)));
                    play.Advance(0.05f);
                }
                // Cleared just before the press, so that only a miss of this throw counts.
                hasMissed = false;
                // He may have landed or caught a wall while he read, and then there is nothing
                // left to throw for.
                if (!moves.AnimOnGround && !moves.IsWallClimbing) play.Tap(Key.R);
                // Ends with whatever comes first: a miss, a wall, or the ground. While the rope
                // carries him, touching the ground is not yet the end.
                play.AdvanceUntil(() => hasMissed || moves.IsWallClimbing || moves is { AnimOnGround: true, IsRopeFlying: false }, atMost: 6);
                play.Advance(0.2f);
                Assert.True(!hasMissed && hero.Health.Current == hero.Health.Max, $"from {place}, {reads:0.00} s after he was told");
                told++;
            }
            play.Release(Key.W);
        }
        // Without this the test would also pass if the warning never came.
        Assert.Equal(falls, told);

        // In a street, a few steps from a house.
        Vector3? FindPlace()
        {
            const float sky = 120, highest = 40, near = 15;         // metres
            var above = new Vector3(random.Next(-250, 250), sky, random.Next(-300, 200));
            // Looks straight down from 120 m, and takes only a street: whatever lies higher than 6
            // m counts as a roof, and water is refused.
            if (!queries.Ray(above, -Vector3.UnitY, 2 * sky, out var street, Layers.Surface) || street.Point.Y > 6 || street.Collider.Layer == Layers.Water) return null;
            var place = street.Point + Vector3.UnitY * random.Next(15, (int)highest);
            // He starts 15 to 39 m up, and the house is looked for 8 m below that, in one random
            // direction and within 15 m. So the wall stands where his fall will bring him, not
            // only where it begins.
            return queries.Sweep(place - Vector3.UnitY * 8, 1, Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, random.Next(360))), near, out _, Layers.Mask(Layers.SimpleStaticObject))
                ? place : null;
        }
    }

    /// <summary>A roof has come below him while he read that the line would catch him, and then it only told him to rest.</summary>
    [Fact]
    public void WhatWasPromisedAMomentAgoIsKeptWithHisLastBreath()
    {
        // The first block is a wall 1.2 m beside him, which brings the promise. The second has its
        // roof at height 60 and begins at z 20.
        using var stage = new HeroStage(height: 80, things: static () => [Block(new(4.2f, 0, 0), new(6, 90, 40)), Block(new(0, 0, 40), new(60, 60, 40))]);
        var (play, moves, hero) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Player);
        play.Advance(0.3f);
        moves.useSuperheroLandings = false;
        hero.UpdateOnFallImpact();
        hero.stats.stamina.Set(0);
        // The promise has to be made before he is moved, as it is what must outlast the change.
        play.AdvanceUntil(() => hero.HasWallForHisLine, atMost: 3);
        (stage.Hero.Transform.Position, stage.Hero.Get<Body>().Velocity) = (new(0, 67, 25), new(0, -3, 0));
        play.Advance(0.1f);
        // He is now about 7 m above the roof, so the fall is no longer deep, and he has no breath.
        // Only the promise of a moment ago can still allow the throw.
        Assert.False(hero.FallsDeep);
        Press(play, Key.R);
        Assert.True(moves.RopeThrownAt > 0);
    }

    /// <summary>He has leapt far, and looks into the sky. The roof that he comes from only saves whoever has no time for another throw.</summary>
    [Theory]
    [InlineData(true, 10, false)]
    [InlineData(false, 10, false)]
    [InlineData(false, 28, true)]
    public void WhoFallsIsPulledOnAndNotBack(bool hasHouseAhead, float speed, bool goesBack)
    {
        // The house behind him has its face at z -9, the other stands far ahead and to the right.
        // The cast gives the first list a type, which the conditional expression can't find by
        // itself.
        using var stage = new HeroStage(height: 80, things: () => [Block(new(0, 0, -12), new(40, 90, 6)), .. hasHouseAhead ? (SceneObject[])[Block(new(50, 0, 60), new(40, 40, 6))] : []]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.3f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -speed, atMost: 4);
        Press(play, Key.R);
        play.Advance(0.5f);
        // Two answers in one: whether he flies, and whether he is drawn back. In the second case
        // both are false: slow, and with only the house behind him, he gets no line at all.
        Assert.Equal((hasHouseAhead || goesBack, goesBack), (moves.IsRopeFlying, stage.Hero.Get<Body>().Velocity.Z < -3));
    }

    /// <summary>
    /// He falls past a house, and looks at one across the street. Whoever only wants to be saved was carried off there, far past his goal; whoever pushes on to
    /// it, or turns to another one, means that.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 4, 5)]
    [InlineData(true, 0, 0, 60)]
    [InlineData(false, -60, -50, 30)]
    public void InABadFallTheNextWallHoldsHimUnlessHeAimsAtAnother(bool pushesOn, float looks, float east, float north)
    {
        // Besides the house behind him there is one close to his right from x 5, one ahead from z
        // 61, and one to the left from x -51. A look at -60 degrees meets the last near z 29, as
        // 51 / tan 60 = 29.4, which is the goal of the third case.
        using var stage = new HeroStage(height: 80, things: () =>
        [
            Block(new(0, 0, -12), new(40, 90, 6)), Block(new(8, 0, 10), new(6, 90, 30)), Block(new(0, 0, 64), new(60, 90, 6)), Block(new(-54, 0, 30), new(6, 90, 50)),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.3f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -10, atMost: 4);
        play.Press(Key.W, pushesOn);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, looks));
        play.Advance(0.3f);
        // Read before the press: the place shown to him and the place that the hook goes to may
        // lie 2 m apart at most.
        var shown = moves.RopeTarget!.Value.Place;
        Press(play, Key.R);
        Assert.InRange(Vector3.Distance(shown, moves.Rope!.target), 0, 2);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 5);
        // Height is left out, as he goes on falling while the line draws him. Within 12 m only one
        // of the walls can be meant.
        Assert.InRange(Vector3.Distance(stage.Hero.Transform.Position.Level, new(east, 0, north)), 0, 12);
    }

    /// <summary>The wall that has saved him is behind the view and gives way to it: he hung in the air. It stays where he turns it to look for his next goal.</summary>
    [Theory, InlineData(false, 110), InlineData(true, 20)]
    public void WhoHasCaughtAWallInHisFallSeesItSoon(bool looksAbout, float heading)
    {
        using var stage = new HeroStage(height: 80, things: () => [Block(new(0, 0, -12), new(40, 90, 6))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(0.3f);
        moves.useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        // At this speed the house behind him is the one that saves him, although he looks away
        // from it.
        play.AdvanceUntil(() => stage.Hero.Get<Body>().Velocity.Y < -28, atMost: 4);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.Advance(0.5f);
        // Half a second after the catch the view must still be where it was, so it doesn't jump
        // round with him.
        Assert.Equal(0, Angles.Heading(CameraManager.Instance.Ahead), tolerance: 2);
        // The mouse is moved only in the second case, until the view stands at 20 degrees.
        while (looksAbout && Angles.Heading(CameraManager.Instance.Ahead) < 20)
        {
            play.World.Input.ReportMouse(default, new(5, 0));
            play.Advance(1 / 60f);
        }
        play.Advance(4);
        Assert.True(moves.IsWallClimbing);
        // Left alone, the view swings round to 110 degrees, to whichever side, hence the absolute
        // value. Where he has turned it himself, it is still at 20 after four seconds.
        Assert.Equal(heading, MathF.Abs(Angles.Heading(CameraManager.Instance.Ahead)), tolerance: 4);
    }

    /// <summary>With a rock at his back the eye stands beside him, and the line flew past the house under the crosshair. The view stays on that.</summary>
    [Fact]
    public void TheLineGoesWhereOneSeesTheCrosshair()
    {
        // The rock ends 0.6 behind him, so the eye has no room at his back. Walls on three sides
        // make sure that the hook finds something whichever way it goes.
        using var stage = new HeroStage(things: () =>
            [Block(new(0, 0, -5.6f), new(60, 30, 10), Layers.Terrain), Block(new(0, 0, 45), new(90, 60, 10)), Block(new(40, 0, 15), new(10, 60, 50)), Block(new(-40, 0, 15), new(10, 60, 50))]);
        var (play, eye) = (stage.Play, CameraManager.Instance.CorvaneCamera!);
        play.Advance(2);
        // A condition for the rest: eye and look must differ by more than 15 degrees, or a hook
        // thrown along the wrong one would pass unnoticed.
        Assert.True(Rotations.Between(CameraManager.Instance.Look, eye.Transform.Rotation) > 15);
        // The ray through the middle of the picture is taken before the press, because the view
        // may move once he flies.
        var (from, way) = eye.Ray(play.World.Screen.Size / 2);
        Press(play, Key.R);
        var hook = stage.Hero.Get<AnimationController>().Rope!.target;
        Assert.InRange(Rotations.Between(Rotations.Looking(way)!.Value, Rotations.Looking(hook - from)!.Value), 0, 4);
        play.Advance(1);
        Assert.InRange(Angles.Between(Angles.Heading(eye.Transform.Forward), Angles.Heading(way)), -5, 5);
    }

    /// <summary>One press, and he is out of the harbour.</summary>
    [Fact]
    public void TheRopePullsASwimmerOutOfTheWater()
    {
        // The box of water hangs below its object, so the surface is at height 6 and the bottom at
        // 0. He starts at 4.5, under the surface.
        using var stage = new HeroStage(height: 4.5f, things: () =>
        [
            new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, 35), new(40, 30, 6)),
        ]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Advance(1);
        Assert.True(stage.Player.IsSwiming);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsWallClimbing && stage.Hero.Transform.Position.Z > 28, atMost: 4);
    }

    /// <summary>Close to the quay the line has hardly anywhere to pull him.</summary>
    [Theory]
    [InlineData(0.9f)]
    [InlineData(1.6f)]
    [InlineData(3)]
    public void AtAQuayTheRopeLeavesNobodyInTheWater(float away)
    {
        // The quay begins at the given distance and is 9 high, 3 m above the water.
        using var stage = new HeroStage(height: 4.5f, things: () =>
        [
            new("Sea", position: new(0, 6, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } },
            Block(new(0, 0, away + 3), new(40, 9, 6), Layers.Terrain),
        ]);
        var play = stage.Play;
        play.Advance(1);
        Press(play, Key.R);
        play.Advance(1.5f);
        play.Hold(Key.W);
        // Above 8.9 he is on top of the quay. It doesn't matter whether the rope or his own
        // climbing got him there.
        play.AdvanceUntil(() => stage.Hero.Transform.Position.Y > 8.9f, atMost: 6);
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
        // Set up after the throw, so he is caught at z 19 by a wall that the hook wasn't meant
        // for.
        play.World.Add(Block(new(0, 0, 20), new(40, 40, 2)));
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 3);
        Press(play, Key.C);
        play.AdvanceUntil(() => body.Velocity.Y < -5, atMost: 3);
    }

    /// <summary>It used to root him to the spot while he pulled at what can't come.</summary>
    [Fact]
    public void AnAwningBeforeAWallIsNothingToPullAt()
    {
        // The awning is tilted by 45 degrees, so it reaches from about z 16.5 to z 23.5 and hides
        // the wall behind it, whose face is at z 28.
        using var stage = new HeroStage(things: () =>
        [
            new("Awning", new(0, 2, 20), new(-45, 0, 0), layer: Layers.ComplexStaticObject) { new BoxCollider(8, 0.1f, 10) },
            Block(new(0, 0, 30), new(40, 30, 4)),
        ]);
        stage.Play.Advance(0.5f);
        Press(stage.Play, Key.R);
        // He must have left his place as well: the state of flying alone could also hold for
        // somebody who is rooted to the spot.
        stage.Play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsRopeFlying && stage.Hero.Transform.Position.Z > 3, atMost: 2);
    }

    /// <summary>It used to go on to the wall within it, and he came out on the roof.</summary>
    [Fact]
    public void NoLineGoesThroughACeiling()
    {
        const float ceiling = 8, thick = 2, away = 20;
        // The ceiling fills the heights from 8 to 10 up to z 20, where the wall begins. The wall
        // is just as high as the ceiling's upper side.
        using var stage = new HeroStage(things: () => [Block(new(0, ceiling, 0), new(60, thick, 2 * away)), Block(new(0, 0, away + 1), new(60, ceiling + thick, 2))]);
        var play = stage.Play;
        play.Advance(0.5f);
        play.AdvanceUntil(() =>
        {
            var eye = play.World.Graphics.MainCamera!.Transform;
            // Aims at the wall 0.3 below the upper side of the ceiling, a point that can only be
            // reached through it. From an eye at height 2 and z -4 that is about 18 degrees up,
            // and the look meets the ceiling's underside near z 15. The mouse gets the opposite
            // sign, as a positive value lowers the view.
            float up = MathF.Atan2(ceiling + thick - 0.3f - eye.Position.Y, away - eye.Position.Z) - MathF.Asin(eye.Forward.Y);
            play.World.Input.ReportMouse(default, new(0, Math.Clamp(-up * Angles.ToDegrees, -30, 30)));
            return MathF.Abs(up) < 0.004f;
        }, atMost: 3);
        Assert.False(stage.Hero.Get<AnimationController>().RopeHasTarget);
    }

    /// <summary>
    /// A person is neither a wall nor a crate: the one who is hit goes out of use, and a ragdoll
    /// lies near the hero instead.
    /// </summary>
    [Fact]
    public void TheRopeThrowsSomebodyOverAtHisFeet()
    {
        using var stage = new HeroStage(things: () =>
        [
            new("Ways") { new NavigationSurface(AgentKind.People, 60) },
            HeroStage.NoStreets(),
        ]);
        var play = stage.Play;
        play.Advance(0.5f);
        // He stands 13 m away and 0.4 m beside the middle, so the hook doesn't need to be aimed
        // exactly.
        var student = PoolManager.Instance.GetFromPool(CityPeople.TemplateOf("Student"), new(0.4f, 0, 13), Quaternion.Identity);
        play.Advance(0.5f);
        Press(play, Key.R);
        play.AdvanceUntil(() => !student.IsActive, atMost: 1);
        play.Advance(1.5f);
        Assert.InRange(play.Find<RagdollStatus>().Transform.Position.Z, -2, 6);
    }

    /// <summary>Its key did nothing up there, and said nothing.</summary>
    [Fact]
    public void WhoeverThrowsWhileHeGetsOverAParapetFliesAsSoonAsHeIsUp()
    {
        const float front = 2;
        using var stage = new HeroStage(things: static () => [Block(new(0, 0, front + 2), new(6, 1.2f, 4)), Block(new(0, 0, 25), new(60, 60, 4))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        // Puts him 1.5 m before the low block, near enough for Space to take him up onto it.
        stage.Hero.Transform.Position = new(0, 0, front - 1.5f);
        play.Advance(0.5f);
        play.Hold(Key.Space);
        play.AdvanceUntil(() => moves.CurAnimState == AnimState.Obstacle, atMost: 2);
        play.Release(Key.Space);
        Press(play, Key.R);
        play.AdvanceUntil(() => moves.IsRopeFlying, atMost: 2);
    }

    /// <summary>What is solid of it is higher than its roof, and the taxi came flying.</summary>
    [Theory, InlineData(0, true), InlineData(5, false)]
    public void WhoeverAimsPastATaxisRoofMeansTheHouseBehindIt(float down, bool isHouse)
    {
        using var stage = new HeroStage(things: static () => [Block(new(0, 0, 40), new(60, 20, 10))]);
        // The taxi stands across his view, 12 m away, with the house wall at z 35 behind it.
        PoolManager.Instance.GetFromPool<DrivableVehicle>(Fleet.TemplateOf(CityCars.Taxi), new(0.8f, 0, 12), Rotations.About(Vector3.UnitY, 90));
        stage.Play.Advance(0.5f);
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(down, 0, 0)));
        stage.Play.Advance(1);
        // RopeWouldHold tells the house from the taxi. Looking level he sees past its roof; 5
        // degrees lower the aim sinks by about 1 m over 12 m, and the taxi is meant.
        Assert.Equal(isHouse, stage.Hero.Get<AnimationController>().RopeWouldHold);
    }

    /// <summary>The line let him go and caught him in the same place: it looked as if its key did nothing.</summary>
    [Fact]
    public void WhoeverThrowsAtTheWallInHisHandsHoldsOnAndIsToldWhy()
    {
        using var stage = new HeroStage(things: static () => [Block(new(0, 0, 4), new(20, 40, 4))]);
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.Hold(Key.W);
        play.AdvanceUntil(() => moves.IsWallClimbing && stage.Hero.Transform.Position.Y > 5, atMost: 6);
        play.Release(Key.W);
        play.Advance(1.2f);
        RopeMiss? miss = null;
        moves.RopeMissed += why => miss = why;
        // He has a wall right before him, yet it is no target, as it is the one that he holds.
        Assert.False(moves.RopeHasTarget);
        Press(play, Key.R);
        // Asked every 0.05 s for a whole second, because a hold that is lost and found again would
        // not show at the end.
        for (int i = 0; i < 20; i++)
        {
            play.Advance(0.05f);
            Assert.True(moves.IsWallClimbing);
        }
        // If no miss was reported at all, the left side is null and the check fails, so silence
        // isn't enough.
        Assert.Equal(MissReason.InHisHands, miss?.Reason);
    }
}
