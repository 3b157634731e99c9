/*
 * Flies a helicopter by held keys and checks its climb, lean, weapons, landing and wreck, and what
 * becomes of the hero who leaves it. Board parks the machine and seats him, and Climb goes on from
 * there to a height of 20 metres, where nearly all the tests begin. The test class is built anew
 * for each case, so each has its own stage, which Dispose closes. Game time passes only while the
 * session is advanced, so a held key works until its release, however many checks come between.
 * Where a test ends on AdvanceUntil, reaching the condition in time is what it checks.
 */
namespace Game.Tests;

/// <summary>The hero and a helicopter on an empty plain.</summary>
public sealed class FlyingTests : IDisposable
{
    /// <summary>
    /// The tower's near face is at z = 148 and its top at y = 80, so whoever flies straight ahead
    /// from the height that Climb reaches runs into it.
    /// </summary>
    readonly HeroStage stage = new(things: ()
        => [new("Tower", position: new(0, 20, 150), layer: Layers.SimpleStaticObject) { new BoxCollider(60, 120, 4) }]);

    PlaySession Play => stage.Play;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose() => stage.Dispose();

    DrivableHelicopter Board()
    {
        var helicopter = HeroStage.Park<DrivableHelicopter>(Fleet.CeilingFan, x: 4);
        // Gives the parked machine a second to settle before he is put into it.
        Play.Advance(seconds: 1);
        Riding.InstantEnterVehicle(helicopter, false);
        return helicopter;
    }

    DrivableHelicopter Climb()
    {
        var helicopter = Board();
        Play.Hold(Key.Space);
        // Waits for the height and not for a fixed time, because the rotor needs a run-up of about
        // six seconds first. On return the helicopter still has its upward speed, so tests that
        // need it at rest advance a few seconds more.
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y > 20, atMost: 40);
        Play.Release(Key.Space);
        return helicopter;
    }

    /// <summary>He hung before the border for as long as he leaned ahead, while it said that the wind turned him.</summary>
    [Fact]
    public void TheWindTurnsWhoeverFliesOutOfTheBay()
    {
        const float border = -120;
        // The box is 10 deep and its middle lies 5 behind the border, so its near face is exactly
        // at z = -120.
        Play.World.Add(new SceneObject("Border", new(0, 50, border - 5), layer: Layers.Places) { new BoxCollider(400, 200, 10) });
        var helicopter = Climb();
        CameraManager.Instance.CutTo(Rotations.Looking(-Vector3.UnitZ)!.Value);
        Play.Advance(3);
        Play.Hold(Key.W);
        Play.AdvanceUntil(() => ((HelicopterController)helicopter.controller!).IsBlownBack, atMost: 20);
        // W stays held all this time: the wind has to win against the stick. In the end the nose
        // points back towards +Z, and the machine is at least 30 metres inside the border, beyond
        // z = -90.
        Play.Advance(6);
        Assert.InRange(helicopter.Transform.Forward.Z, 0.8f, 1);
        Assert.InRange(helicopter.Transform.Position.Z, border + 30, 100);
    }

    /// <summary>It falls beside him, and he fell with his chest in its rockets, while the view jumped up to the sky.</summary>
    [Fact]
    public void WhoeverJumpsOutGetsClearOfItAndLooksOnWhereHeLooked()
    {
        var helicopter = Climb();
        Play.Hold(Key.Space);
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y > 100, atMost: 40);
        Play.Release(Key.Space);
        Play.World.Input.ReportMouse(default, new(0, 130));
        Play.Hold(Key.W);
        Play.Advance(0.9f);
        Play.Release(Key.W);
        Play.Advance(1.6f);
        var looked = CameraManager.Instance.Ahead;
        Play.Tap(Key.E);
        for (float time = 0; time < 3.2f; time += 0.1f)
        {
            Play.Advance(0.1f);
            // Measured in the helicopter's own axes, so a failure tells on which side of the
            // falling machine he was.
            var apart = helicopter.Transform.ToLocal(stage.Player.Transform.Position);
            // For the first 1.1 seconds he may still be close to it; after that he must stay more
            // than 3.5 metres from its origin.
            Assert.True(time < 1.1f || apart.Length() > 3.5f, $"{apart} after {time} s.");
            // A dot product of 0.995 allows the view to turn by less than 6 degrees. The upper
            // limit lies above 1 only because of rounding.
            Assert.InRange(Vector3.Dot(looked, CameraManager.Instance.Ahead), 0.995f, 1.01f);
        }
    }

    /// <summary>He had still been tumbling out of it, and fell on without a word.</summary>
    [Theory, InlineData(0.3f, 0), InlineData(1.5f, 0), InlineData(1.5f, 60), InlineData(2.6f, 60)]
    public void ALineThatIsThrownOnTheWayOutCatchesHim(float later, float looksDown)
    {
        var helicopter = Climb();
        Play.Hold(Key.Space);
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y > 70, atMost: 40);
        Play.Release(Key.Space);
        // The wall is added only now, because it has to stand 40 metres along z from wherever the
        // climb has ended.
        Play.World.Add(HeroStage.Block(helicopter.Transform.Position with { Y = 0, Z = helicopter.Transform.Position.Z + 40 }, new(60, 120, 4)));
        Play.Advance(1);
        Play.Tap(Key.E);
        Play.Advance(0.1f);
        CameraManager.Instance.CutTo(Rotations.FromAngles(new(looksDown, 0, 0)));
        // The 0.1 seconds before the cut are taken off, so that the throw comes exactly `later`
        // seconds after the jump.
        Play.Advance(later - 0.1f);
        HeroStage.Press(Play, Key.R);
        // The deadline stays at 3.6 seconds after the jump whenever he throws: a throw at 0.3
        // leaves 3.3 seconds, one at 2.6 leaves only 1.
        Play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsRopeFlying, atMost: 3.6f - later);
        Play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsWallClimbing, atMost: 3);
    }

    /// <summary>What had pressed it down until it stood held it there for more than a second.</summary>
    [Fact]
    public void LiftsOffAtOnceAfterALanding()
    {
        var helicopter = Climb();
        Play.Hold(Key.LeftControl);
        Play.AdvanceUntil(() => helicopter.IsGrounded, atMost: 40);
        // Two seconds on the ground with the key still down, so that the downward push has time to
        // build up as it would with a player.
        Play.Advance(2);
        Play.Release(Key.LeftControl);
        float ground = helicopter.Transform.Position.Y;
        Play.Hold(Key.Space);
        Play.Advance(0.5f);
        Assert.InRange(helicopter.Transform.Position.Y - ground, 0.2f, 2);
        Play.Advance(1.5f);
        Assert.InRange(helicopter.Transform.Position.Y - ground, 2, 30);
    }

    /// <summary>Nobody lands on a terrace that it falls past.</summary>
    [Fact]
    public void StaysWhereTheStickWasLetGo()
    {
        var helicopter = Climb();
        // The way down starts from where the way up has ended. After each release the machine
        // glides on for between 2 and 10 metres, up or down, hence the absolute value.
        foreach (var key in (Key[])[Key.Space, Key.LeftControl])
        {
            Play.Hold(key);
            Play.Advance(seconds: 2.5f);
            Play.Release(key);
            float height = helicopter.Transform.Position.Y;
            Play.Advance(seconds: 5);
            Assert.InRange(MathF.Abs(helicopter.Transform.Position.Y - height), 2, 10);
        }
    }

    [Fact]
    public void LiftsAfterItsRunUpLeansForwardShootsAndLandsAgain()
    {
        var helicopter = Board();
        Play.Hold(Key.Space);
        Play.Advance(seconds: 5.9f);
        // After 5.9 seconds of Space it must still be on the ground: the rotor is running up.
        Assert.InRange(helicopter.Transform.Position.Y, -0.1f, 0.2f);
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y > 20, atMost: 10);
        Play.Release(Key.Space);

        Play.Hold(Key.W);
        Play.Advance(seconds: 1.2f);
        Assert.InRange(helicopter.Transform.Angles.X, 25, 30.5f);
        // Only the speed along the level heading counts: with Y set to 0 and the length made 1
        // again, neither climbing nor the nose-down angle distorts it.
        Assert.InRange(Vector3.Dot(helicopter.MainRigidbody.Velocity, (helicopter.Transform.Forward with { Y = 0 }).Normalized), 5, 25);
        Play.Release(Key.W);

        Play.Hold(Key.RightShift);          // without a mouse
        Play.AdvanceUntil(() => Play.FindAll<HomingProjectile>().Any(), atMost: 3);
        Play.Release(Key.RightShift);
        // A rocket that hits nothing may vanish without an explosion, so either end will do.
        Play.AdvanceUntil(() => Play.FindAll<Explosion>().Any() || !Play.FindAll<HomingProjectile>().Any(), atMost: 11);
        Assert.Equal(Fleet.CeilingFan.Health, helicopter.GetVehicleStatus().Health.Current);        // not by its own rockets

        Play.Hold(Key.LeftControl);
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y < 4, atMost: 20);
        Play.Release(Key.LeftControl);
        Play.Advance(seconds: 8);
        Assert.True(helicopter.GetVehicleStatus().Health.Current > 0);
    }

    [Fact]
    public void HardIntoAHouseItSpinsAndBurnsAndHeGetsOutInTime()
    {
        var helicopter = Climb();
        Play.Hold(Key.W);
        // The pattern is simply false while there is no controller or one of another kind, so the
        // wait needs no null check.
        Play.AdvanceUntil(() => helicopter.controller is HelicopterController { IsSpinning: true }, atMost: 15);
        Play.Release(Key.W);
        Assert.True(helicopter.GetVehicleStatus().IsBurning);
        Play.Advance(seconds: 5);
        // The cast also needs the controller to be there still, five seconds after the crash.
        Assert.False(((HelicopterController)helicopter.controller!).IsSpinning);
        Riding.GetOutFromVehicle(false);
        Assert.Equal((false, false), (stage.Player.Dead, Riding.inVehicle));
    }

    [Fact]
    public void LeftInTheAirItHangsForAMomentAndFalls()
    {
        var helicopter = Climb();
        Play.Advance(seconds: 4);
        float height = helicopter.Transform.Position.Y;
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 2.5f);
        Assert.InRange(helicopter.Transform.Position.Y, height - 3, height + 12);
        Play.Advance(seconds: 1.5f);
        // Four seconds after he left it has tipped over: Up.Y below 0.8 means more than 36 degrees
        // from upright.
        Assert.InRange(helicopter.Transform.Up.Y, -1, 0.8f);
        // It may be switched off before it gets down to 3 metres, so that ends the wait as well.
        Play.AdvanceUntil(() => helicopter.Transform.Position.Y < 3 || !helicopter.Object.IsActive, atMost: 9);
        Assert.False(Riding.inVehicle);
        Assert.Null(helicopter.controller);
    }

    [Fact]
    public void WhoHasJumpedOutInTimeOutlivesIt()
    {
        var helicopter = Climb();
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        helicopter.GetVehicleStatus().Die();
        Assert.Equal((false, false), (helicopter.IsActive, stage.Player.Dead));
        Play.AdvanceUntil(() => stage.Player.IsActive && stage.Hero.Get<AnimationController>().AnimOnGround, atMost: 6);
    }

    [Fact]
    public void LeansByADegreeAStepAndIsPushedDownFromTheTopOfTheSky()
    {
        var helicopter = Climb();
        Play.Advance(seconds: 3);
        Play.Hold(Key.D);
        Play.Advance(seconds: 0.2f);                    // the stick is over
        float before = Lean();
        Play.Advance(seconds: 0.3f);
        // At a degree a step, 15 degrees in 0.3 seconds mean 50 steps a second. The lean then
        // stops at 30, however long D is held.
        Assert.InRange(Lean() - before, 14, 16);
        Play.Advance(seconds: 0.5f);
        Assert.Equal(30, Lean(), tolerance: 0.1f);
        Play.Release(Key.D);

        Play.Hold(Key.Space);
        // Space is still held while it is put 300 metres higher, so the fall that follows has to
        // overcome full lift.
        helicopter.Transform.Position += Vector3.UnitY * 300;
        Play.AdvanceUntil(() => helicopter.MainRigidbody.Velocity.Y < -1, atMost: 2);

        float Lean() => Angles.Between(helicopter.Transform.Angles.Z, 0);
    }

    [Fact]
    public void SunkItLiesOnTheGroundAndHeSwimsOut()
    {
        var helicopter = Climb();
        // The water is added after the climb, so the helicopter doesn't start in it. The box is 12
        // high and centred 6 below its object, so it fills y = 0 to 12.
        Play.World.Add(new SceneObject("Sea", position: new(0, 12, 0), layer: Layers.Water)
        {
            new BoxCollider(300, 12, 300) { Centre = new(0, -6, 0), IsTrigger = true },
        });
        Play.Hold(Key.LeftControl);
        Play.Advance(seconds: 12);
        Assert.InRange(helicopter.Transform.Position.Y, -0.2f, 0.4f);
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        Assert.True(!Riding.inVehicle && stage.Player.IsActive);
        // He has come up from the bottom and swims with his feet a little below the surface at 12.
        Assert.InRange(stage.Hero.Transform.Position.Y, 9, 12);
    }
}
