/*
 * Plays short scenes with the hero on a HeroStage and checks his flight, which the key V both
 * begins and ends: speed, heading, landing, and what it leaves behind. Each test lets some time
 * pass first, sends keys through the PlaySession, lets time pass again and then reads
 * AnimationController, Body or Player. The order counts, since a key takes effect as Advance runs
 * the world.
 */
using static Game.Tests.HeroStage;

namespace Game.Tests;

/// <summary>Flying without a line.</summary>
public sealed class SuperFlightTests
{
    [Fact]
    public void WhoCannotFlyYetIsToldWhereHeLearnsIt()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(1);
        Press(stage.Play, Key.V);
        stage.Play.Advance(0.1f);
        Assert.True(stage.Play.Find<HandsNews>().Alpha > 0.5f);
    }

    [Fact]
    public void FliesWhereTheCameraLooks()
    {
        using var stage = new HeroStage(height: 30);
        var (play, moves, body) = (stage.Play, stage.Hero.Get<AnimationController>(), stage.Hero.Get<Body>());
        moves.UseSuperFly = true;
        play.Advance(0.5f);
        Press(play, Key.V);
        play.Advance(1);
        Assert.True(moves.IsSuperFlying);
        stage.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, 180);        // he looks at us
        var wisps = play.Find<VFXTriggerableOnFly>().ParticleSystems[0];
        Assert.True(wisps.IsEmitting);
        foreach (var (keys, speed) in ((Key[], float)[])[([Key.W], 8), ([Key.S], 4), ([Key.D], 4), ([Key.W, Key.LeftShift], 30)])
        {
            foreach (var key in keys) play.Hold(key);
            play.Advance(1);
            // Each speed has one second to settle, starting from that of the case before: with W
            // and Shift he must get from about 4 to between 27 and 30.3.
            Assert.InRange(body.Velocity.Length(), speed * 0.9f, speed * 1.01f);
            if (keys is [Key.W]) Assert.InRange(moves.MainAnimator.Posture.Ahead, 0.4f, 0.9f);          // he flies, and doesn't stand there
            // Above 0.7 the two are less than about 46 degrees apart. He was turned to face the
            // eye before the loop, so he has to come round, and S or D mustn't turn him away
            // again.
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
        moves.SetCollisionInvulStatus(true);
        moves.SetExplosionInvulStatus(true);
        play.Advance(0.5f);
        Press(play, Key.V);
        play.AdvanceUntil(() => moves.IsSuperFlying, atMost: 0.2f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        // Fast flight lays the capsule along Z and protects him fully. Each ending starts from
        // there, so that it has both to undo.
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
            // From here the controller in play is hers, so the waits ask PlayerManager.Instance
            // and not moves, which is still his.
            PlayerManager.Instance.SwitchPlayer(StandIns.Grandmother);
            play.AdvanceUntil(static () => PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 4);
            play.Advance(0.5f);
            Press(play, Key.Space);         // her controls are those for the ground
            play.AdvanceUntil(static () => !PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 0.2f);
            PlayerManager.Instance.ResetPlayer();
        }
        play.AdvanceUntil(() => player is { IsActive: true, Dead: false }, atMost: 20);
        play.Advance(1.2f);                 // until the key for flight counts again
        // Pressed on foot, V would start him flying again, so it is kept for endings after which
        // he is in the air.
        if (player.IsFlying) Press(play, Key.V);
        play.AdvanceUntil(() => moves.AnimOnGround && !player.IsFlying, atMost: 10);
        Assert.False(player.RDCollInvul || player.RDExpInvul);
        Assert.Equal(Axis.Y, stage.Hero.Get<CapsuleCollider>().Axis);
    }
}
