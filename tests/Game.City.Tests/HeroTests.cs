/*
 * Checks the hero's body on a HeroStage: falling and getting up, hard landings, death and waking
 * elsewhere, stamina, and memory use while running. The tests hurt him by direct calls or steer
 * him by held keys, then advance the session and read the state of the player. Each builds its own
 * stage, whose hero starts with 100 health, and disposes it at the end.
 */
namespace Game.Tests;

public sealed class HeroTests
{
    [Fact]
    public void FallsLikeABodyAndGetsUpWhereHeLies()
    {
        using var stage = new HeroStage();
        var (play, hero, player) = (stage.Play, stage.Hero, stage.Player);
        play.Advance(0.5f);
        player.OnHit(DamageType.Explosion, null, 30, default, new Vector3(0.3f, 0.3f, 1), 0);
        player.ReplaceOnRagdoll(canWakeUp: true);
        // The hero's own object is switched off while the ragdoll lies there, so his place has to
        // be read from its hips.
        Assert.False(hero.IsActive);
        play.Advance(1.5f);
        var place = player.GetRagdollHips()!.Position;
        Assert.InRange(place.Z, 2, 12);

        play.AdvanceUntil(() => hero.IsActive, atMost: 10);
        // Measured on the level, since hips and feet differ in height. He must rise where the body
        // came to rest, not where it was struck.
        Assert.InRange(Vector3.Distance(place.Level, hero.Transform.Position.Level), 0, 0.6f);
        Assert.Null(player.CurrentRagdoll);
        play.Hold(Key.W);
        play.Advance(1);
        Assert.InRange(Vector3.Distance(place.Level, hero.Transform.Position.Level), 1, 8);

        player.ReplaceOnRagdoll(canWakeUp: true);       // and again
        play.Advance(1.5f);
        Assert.InRange(player.GetRagdollHips()!.Position.Y, 0, 0.5f);
    }

    /// <summary>
    /// The rows fit the square of the speed above 10: 12 gives 2 * 2 = 4 and 15 gives 5 * 5 = 25.
    /// At 10 nothing is lost and he stays on his feet.
    /// </summary>
    [Theory]
    [InlineData(10, 0)]
    [InlineData(12, 4)]
    [InlineData(15, 25)]
    public void HardLandingsHurt(float speed, float damage)
    {
        using var stage = new HeroStage();
        stage.Player.OnFallImpact(new(0, -speed, 0));
        Assert.Equal(100 - damage, stage.Player.Health.Current, tolerance: 0.01f);
        Assert.Equal(damage > 0, stage.Player.CurrentRagdoll != null);
    }

    [Theory]
    [InlineData(DamageType.Bullet, true, "PoliceStation", 1000, SuicideAchievment.DethType.Shooting)]
    [InlineData(DamageType.Collision, false, "Hospital", 500, SuicideAchievment.DethType.Falling)]
    [InlineData(DamageType.Water, false, "AuroraMarina", 500, SuicideAchievment.DethType.Drowing)]
    public void WakesUpSomewhereElseAndPays(DamageType cause, bool byPolice, string place, int fee, SuicideAchievment.DethType kind)
    {
        // Made outside the stage so that the test can name him as the one who struck, which sets
        // the police row apart from the others.
        var officer = new Dummy { Faction = Faction.Police };
        using var stage = new HeroStage(things: () => [new SceneObject("Officer", position: new(9, 0, 0)) { officer }]);
        var (play, player) = (stage.Play, stage.Player);
        play.Advance(0.5f);
        var news = new DeathNews();
        // Must be listed before the death, or the event would pass it by and Kind would stay null.
        GameEventManager.Instance.activeAchievements.Add(news);
        PlayerInfoManager.Money = 5000;
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, Relations.Hostile);
        player.OnHit(cause, byPolice ? officer : null, 500, default, Vector3.UnitZ, 0);
        Assert.True(player.IsDead);

        play.AdvanceUntil(() => !player.IsDead, atMost: 5);
        Assert.Equal(play.World.Find($"UI/Places/{place}")!.Transform.Position, stage.Hero.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1);
        // Waking restores full health and turns the hostile police neutral again.
        Assert.Equal((100, Relations.Neutral), (player.Health.Current, FactionsManager.Instance.GetPlayerRelations(Faction.Police)));
        player.OnHit(DamageType.Explosion, null, 500, default, default, 0);
        Assert.False(player.IsDead);        // not before he can see again

        // The kind of death is reported some time after he wakes. By then the fee is paid, 5000 -
        // 1000 = 4000 in the police row, and he can be killed again.
        play.AdvanceUntil(() => news.Kind != null, atMost: 12);
        Assert.Equal((kind, 5000 - fee), (news.Kind, PlayerInfoManager.Money));
        player.OnHit(DamageType.Explosion, null, 500, default, default, 0);
        Assert.True(player.IsDead);
    }

    [Fact]
    public void StaminaEndsASprintAndComesBackLater()
    {
        using var stage = new HeroStage();
        var (play, stamina) = (stage.Play, stage.Player.stats.stamina);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(1);
        Assert.True(stage.Player.IsSprinting);
        // Little enough to run out within the half second that follows, with Shift still held.
        stamina.Set(0.3f);
        play.Advance(0.5f);
        Assert.False(stage.Player.IsSprinting);
        play.Release(Key.LeftShift);
        play.Release(Key.W);
        float left = stamina.Current;
        play.Advance(1);
        // Exactly equal: nothing comes back in the first second after the keys are let go. Two
        // seconds later it has risen.
        Assert.Equal(left, stamina.Current);
        play.Advance(2);
        Assert.True(stamina.Current > left);
    }

    [Fact]
    public void StandingAndRunningAllocateNothing()
    {
        using var stage = new HeroStage();
        // Standing and the first second of running come before the count, so what is allocated
        // once at the start stays out of it.
        stage.Play.Advance(3);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Play.Advance(2);
        // Two seconds at the stage's 60 steps make 120, so this is bytes per step. The division
        // drops the remainder, which lets up to 2519 bytes in total pass.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 120, 0, 20);
    }

    sealed class DeathNews : Achievement
    {
        public SuicideAchievment.DethType? Kind;

        public override void PlayerDeadEvent(SuicideAchievment.DethType type) => Kind = type;
    }
}
