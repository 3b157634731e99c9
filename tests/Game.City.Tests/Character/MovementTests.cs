/*
 * Moves the hero over, under and against obstacles and checks that he ends up where he should,
 * with body and pose in order. Each test sets up its own HeroStage, lets it settle, drives it with
 * keys or by placing him, and then looks at his position, his animation state or his collider.
 * Several first wait with AdvanceUntil for a certain moment, such as the middle of a climb, and
 * only then do what is being tested. Positions are in metres, and with the view unturned W takes
 * him towards greater Z.
 */
using RooftopRedline.Engine.Animation;
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>What holds for every way in which the hero moves.</summary>
public sealed class MovementTests
{
    const float Step = 1 / 60f;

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
        // The ball of each foot is worked out from its ankle bone, the end of the leg.
        int[] ankles = [pose.Skeleton.LeftLeg.End, pose.Skeleton.RightLeg.End];
        var before = new Vector3[2];
        var (hips, speed) = (Seen(0), Vector3.Zero);
        float slid = 0, jerk = 0;
        // Nine seconds, frame by frame. The script is sorted by time, and next points to the first
        // entry not yet played.
        for (int frame = 0, next = 0; frame < 60 * 9; frame++)
        {
            // A loop and not a single test, so that entries due in the same frame are all played
            // before time moves on.
            for (; next < script.Length && script[next].Item1 <= frame * Step; next++)
                if (script[next].Item3) play.Hold(script[next].Item2);
                else play.Release(script[next].Item2);
            play.Advance(Step);
            for (int side = 0; side < 2; side++)
            {
                var ball = Vector3.Transform(pose.Point(ankles[side], pose.Skeleton.Ball(ankles[side])), Drawn());
                // A foot counts as planted when its ball is below 8 mm in this picture and in the
                // last. Only then is its level movement a slide; a foot that swings may travel
                // freely.
                if (ball.Y < 0.008f && before[side].Y < 0.008f) slid += (ball - before[side]).Level.Length();
                before[side] = ball;
            }
            var now = (Seen(0) - hips) / Step;
            // The change of the hips' velocity between two pictures. The first three are left out,
            // because the speed starts from zero and has nothing real to be compared with.
            if (frame > 2) jerk = Math.Max(jerk, (now - speed).Length());
            (hips, speed) = (Seen(0), now);
        }
        Assert.InRange(slid, 0, 1.1f);      // metres, in some thirty steps
        Assert.InRange(jerk, 0, 1.5f);      // metres per second from one picture to the next

        // Where he is drawn, which is his transform moved on by the body's DrawnShift. Measuring
        // the transform alone would miss what the eye sees.
        Matrix4x4 Drawn() => Matrix4x4.CreateFromQuaternion(hero.Transform.Rotation) with { Translation = hero.Transform.Position } * body.DrawnShift;
        Vector3 Seen(int bone) => Vector3.Transform(pose.Seen(bone).Place, Drawn());
    }

    /// <summary>He stood in the air above a bicycle's frame, and with his head in a parasol. A bench carries him.</summary>
    [Theory]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    [InlineData(false, false, 1)]
    public void WhoeverComesDownInABicycleOrUnderAParasolSlipsOff(bool isFrame, bool hasRoof, float height)
    {
        var thing = Block(Vector3.Zero, new(1.7f, 1, 0.5f), Layers.ComplexStaticObject);
        // Of the three cases only the one with neither flag, the bench, carries him at its height
        // of 1 m; from a frame or from under a roof he must reach the ground.
        thing.Add(new PseudoDynamicObject { IsFrame = isFrame, HasRoof = hasRoof });
        using var stage = new HeroStage(things: () => [thing]);
        stage.Play.Advance(0.5f);
        // Dropped from 2 m, a little off the middle but still above the block, so he can't simply
        // miss it.
        stage.Player.Transform.Position = new(0.2f, 2, 0.1f);
        stage.Play.Advance(3);
        Assert.Equal(height, stage.Player.Transform.Position.Y, tolerance: 0.1f);
    }

    /// <summary>
    /// The key is let go under a low ceiling, and he may rise only once he is out from under it.
    /// </summary>
    [Fact]
    public void StaysLowWhereHeCannotStand()
    {
        // The slab's underside is 1.25 m above the ground, and it covers the way from 1.5 to 4.5.
        using var stage = new HeroStage(things: () => [Block(new(0, 1.25f, 3), new(4, 0.3f, 3))]);
        var (play, hero, moves) = (stage.Play, stage.Hero, stage.Hero.Get<AnimationController>());
        play.Advance(0.5f);
        play.Hold(Key.C);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Transform.Position.Z > 2.5f, atMost: 6);
        // At 2.5 there are still two metres of slab ahead. W stays down, so he goes on crouching
        // without the key.
        play.Release(Key.C);
        play.Advance(0.5f);
        Assert.Equal(AnimState.Crouch, moves.CurAnimState);
        play.AdvanceUntil(() => moves.CurAnimState == AnimState.Move, atMost: 6);
        // He stands up at the slab's end, at most 0.1 m before it, and no later than 1.5 m behind
        // it.
        Assert.InRange(hero.Transform.Position.Z, 4.4f, 6);
    }

    /// <summary>On a fence his body is switched off for a moment, and it stayed so.</summary>
    [Fact]
    public void WhoeverIsThrownOverOnAFenceHasHisBodyBack()
    {
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 2.2f), new(12, 1, 2))]);
        var (play, hero, body) = (stage.Play, stage.Hero, stage.Hero.Get<CapsuleCollider>());
        play.Advance(1);
        play.Hold(Key.Space);
        // Waits for the very moment when the climb has switched the collider off; thrown over at
        // any other time he would prove nothing.
        play.AdvanceUntil(() => !body.IsOn, atMost: 2);
        play.Release(Key.Space);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        // The ragdoll stands in for him until he is active again, and only then does the state of
        // his own collider count.
        play.AdvanceUntil(() => hero.IsActive, atMost: 12);
        Assert.True(body.IsOn);
    }

    /// <summary>Stairs along a quay reach into its wall. He climbed onto their hidden part, and ran on the spot within the ground.</summary>
    [Fact]
    public void NoStepBehindAWallTakesHimThroughIt()
    {
        // The wall is 0.1 m thick around 1.2, and the step begins at 1.4, hidden behind it. Space
        // alone is held, so nothing but a climb could take him past the wall.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 1.2f), new(12, 6, 0.1f), Layers.Terrain), Block(new(0, 0, 2.4f), new(12, 0.8f, 2))]);
        stage.Play.Advance(1);
        stage.Play.Hold(Key.Space);
        stage.Play.Advance(1.5f);
        Assert.InRange(stage.Hero.Transform.Position.Z, -0.5f, 1.2f);
    }

    /// <summary>It bends him forwards: at a wall his head was in it.</summary>
    [Fact]
    public void WhoeverSquatsBeforeAWallKeepsHisHeadOutOfIt()
    {
        // The wall's face is at 3.
        using var stage = new HeroStage(things: () => [Block(new(0, 0, 4), new(12, 20, 2))]);
        var (play, head) = (stage.Play, stage.Hero.FindNamed("head")!.Transform);
        play.Advance(0.5f);
        play.Hold(Key.Space);
        play.Advance(0.5f);
        // Space is still down here, so he pushes against the wall while he squats for a leap.
        play.Hold(Key.W);
        play.Advance(2);
        Assert.InRange(stage.Hero.Transform.Position.Z, 2.6f, 3);
        // His head has to keep at least 0.2 m from the face, while his feet may stand closer.
        Assert.InRange(head.Position.Z, 2, 2.8f);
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
        // The condition also plays: in the fence's case it presses Space once he is past 1, as the
        // height of the wall alone decides the other case.
        play.AdvanceUntil(() =>
        {
            if (doing == AnimState.Obstacle && hero.Transform.Position.Z > 1) play.Hold(Key.Space);
            return moves.CurAnimState == doing;
        }, atMost: 6);
        play.Release(Key.W);
        play.Release(Key.Space);
        // A quarter of a second into the movement, so that he is taken away in the midst of it.
        play.Advance(0.25f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(goal);
        play.Advance(1.5f);
        // After one and a half seconds he must still be near the goal; if the old wall had a hold
        // on him, he would have been drawn off.
        Assert.InRange(Vector3.Distance(hero.Transform.Position, goal), 0, 0.5f);
    }

    /// <summary>Somebody presses anything for half a minute. Whatever has come of it: a moment later he can walk.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(47)]
    [InlineData(138)]
    public void NoStateHoldsHimForEver(int seed)
    {
        // A key listed more often is picked more often: W three times in sixteen, Space twice.
        Key[] keys = [Key.W, Key.W, Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Space, Key.LeftShift, Key.C, Key.R, Key.V, Key.F, Key.Q, Key.MouseLeft,
            Key.MouseRight];
        // The water's surface is at 0: the box is 8 m deep and its centre lies 4 m down.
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
        // Seeded, so that a case repeats the same presses and can be run again when it fails.
        var random = new RandomSource(seed);
        var held = new HashSet<Key>();
        for (int frame = 0; frame < 60 * 30; frame++)
        {
            // About one frame in nine, some two hundred picks in the half minute. A pick toggles
            // the key: whatever is held is released, and the other way round.
            if (random.Chance(0.11f))
            {
                var key = random.Pick(keys);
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
        foreach (var key in held) play.Release(key);
        // Flying and clinging to a wall may rightly go on without a key, so he is brought out of
        // them before the walk is tested.
        if (stage.Player.IsFlying) Press(play, Key.V);
        play.Advance(14);
        if (moves.IsWallClimbing) Press(play, Key.Space);
        play.Advance(3);
        var start = hero.Transform.Position;
        // Two directions, one after the other, so that an obstacle on one side alone doesn't fail
        // him.
        play.Hold(Key.S);
        play.Advance(1.5f);
        play.Release(Key.S);
        play.Hold(Key.A);
        play.Advance(1.5f);
        Assert.True(Vector3.Distance(start, hero.Transform.Position) > 0.7f, $"{moves.CurAnimState}, {moves.MainAnimator.State()} at {start}");
    }

    /// <summary>Below it he would stand for good.</summary>
    [Fact]
    public void NothingHeavyPressesHimThroughTheStreet()
    {
        const float street = 10;
        // The street is a slab only 0.1 m thick with its top at 10, so whoever is pressed through
        // it falls on.
        using var stage = new HeroStage(height: street, things: static () =>
            [HeroStage.NoStreets(), HeroStage.Block(new(0, street - 0.1f, 0), new(60, 0.1f, 60), Layers.Terrain)]);
        stage.Play.Advance(1);
        for (int tank = 0; tank < 3; tank++)
            HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 0).Transform.Place(new(0.3f, street + 2.2f + tank * 3, 0), Rotations.FromAngles(new(0, 0, 100)));
        stage.Play.Advance(5);
        Assert.InRange(stage.Hero.Transform.Position.Y, street - 0.3f, street + 0.3f);
    }

    /// <summary>Between two towers he saw the street, and ran on the spot.</summary>
    [Fact]
    public void GetsThroughANarrowGapBetweenHouses()
    {
        // Each house ends 0.25 m from the middle, which leaves a gap half a metre wide and two
        // metres long, from 5 to 7.
        using var stage = new HeroStage(things: static () => [Block(new(-10.25f, 0, 6), new(20, 30, 2)), Block(new(10.25f, 0, 6), new(20, 30, 2))]);
        var body = stage.Hero.Get<CapsuleCollider>();
        float breadth = body.Radius;
        stage.Play.Advance(1);
        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Transform.Position.Z > 9, atMost: 5);
        // Whatever his collider does to fit through, its radius has to be as before once he is
        // out.
        Assert.Equal(breadth, body.Radius);
    }
}
