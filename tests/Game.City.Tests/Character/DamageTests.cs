/*
 * Checks how a hit turns into lost health, death and news on a Dummy, in a scene without a hero.
 * Stand opens the session and hands back both it and the victim; the tests then hit the victim
 * directly through OnHit or Die and read its state at once, without advancing any clock. Whoever
 * calls Stand owns the session and disposes it. The test of two defences needs no session and
 * works on a Defence alone.
 */
namespace Game.Tests;

public sealed class DamageTests
{
    static (PlaySession Play, Dummy Victim) Stand(Action<Dummy>? author = null)
    {
        // The author callback runs before the session opens, so what it sets is in place when the
        // scene starts.
        var victim = new Dummy();
        author?.Invoke(victim);
        var play = PlaySession.Open(new SceneObject("Quests") { new GameEventManager() }, new SceneObject("Victim") { victim });
        return (play, victim);
    }

    [Theory]
    [InlineData(0.5f, 0, 50)]
    [InlineData(0.5f, 0.2f, 70)]
    [InlineData(0.5f, 0.7f, 100)]       // more than there is to reduce never raises the damage
    [InlineData(3, 0, 0)]               // nobody stops more than all of it
    public void DefenceStopsItsShare(float defence, float reduction, float lost)
    {
        var (play, victim) = Stand();
        using (play)
        {
            (victim.Health.Max, victim.Health.Current) = (1000, 500);
            victim.Defence.SetValue(DamageType.Bullet, defence);
            // The reduction is taken off the defence, and the rest is held between 0 and 1: 0.5 -
            // 0.2 stops 0.3 of 100, so 70 are lost; 0.5 - 0.7 counts as 0, and 3 as 1.
            victim.OnHit(DamageType.Bullet, null, 100, default, default, reduction);
            Assert.Equal(500 - lost, victim.Health.Current, tolerance: 0.01f);
        }
    }

    [Fact]
    public void ADeathIsToldOnceAndInOrder()
    {
        var (play, victim) = Stand();
        using (play)
        {
            var news = new List<string>();
            victim.OnHitEvent += _ => news.Add("hit");
            victim.DiedEvent += () => news.Add("died");
            victim.DamageEvent += (damage, _) => news.Add($"damage {damage}");
            victim.OnHit(DamageType.Bullet, null, 100, default, default, 0);
            // The first hit has killed him, so this one must add no news and leave LastDamageType
            // at Bullet.
            victim.OnHit(DamageType.Explosion, null, 5, default, default, 0);
            Assert.Equal(["hit", "died", "damage 100"], news);
            Assert.Equal(DamageType.Bullet, victim.LastDamageType);
            Assert.True(EntityManager.Instance.EntityWasKilled(victim));

            victim.Resurrect(registerInManager: true);
            Assert.Equal(100, victim.Health.Current);
            Assert.False(EntityManager.Instance.EntityWasKilled(victim));
        }
    }

    [Fact]
    public void ImmortalsRememberWhoHitThem()
    {
        var (play, victim) = Stand(static victim => victim.Immortal = true);
        using (play)
        {
            // Die arrives as a hit of 200: he stays alive, but owner and damage are noted.
            victim.Die(victim);
            Assert.False(victim.IsDead);
            Assert.Equal((victim, 200), (victim.LastHitOwner, victim.LastDamage));
        }
    }

    [Fact]
    public void OfTwoDefencesAgainstOneKindTheLastIsReadAndTheFirstWritten()
    {
        var defence = new Defence { defencePrimitives = [new() { DamageType = DamageType.Water, DefenceMultiplier = 0.1f },
            new() { DamageType = DamageType.Water, DefenceMultiplier = 0.4f }] };
        defence.SetValue(DamageType.Water, 0.9f);
        Assert.Equal(0.4f, defence.GetValue(DamageType.Water));
        Assert.Equal(0.9f, defence.defencePrimitives[0].DefenceMultiplier);
    }
}
