/*
 * Tests how the enemies of the scene Horde approach, strike, get angry and leave their corpses.
 * Each test opens its own session and moves time by hand, so the expected counts hang on the exact
 * seconds given to Advance.
 */
namespace Game.Demos.Tests;

public sealed class EnemyTests
{
    [Fact]
    public void HitsAtOnceThenEverySecondAndRunsWhenHurt()
    {
        using var play = PlaySession.Open("Horde");
        play.Advance(0.1f);
        var hero = PlayerManager.Instance.Player;
        var zombies = play.FindAll<Zombie>();
        foreach (var other in zombies.Skip(1).Cast<EnemyAI>().Concat(play.FindAll<CaveWorm>())) other.IsOn = false;
        var zombie = zombies[0];
        float began = Distance();
        play.Advance(2);
        Assert.InRange(began - Distance(), 0.5f, 2.5f);              // he walks

        zombie.Transform.Position = hero.Transform.Position + new Vector3(0, 0, 1);
        int hits = 0;
        hero.OnHitEvent += by => hits += by == zombie ? 1 : 0;
        play.Advance(1 / 60f);
        Assert.Equal(1, hits);
        play.Advance(2.5f);
        // One hit came at once, the next two after one and two seconds; at two and a half the
        // fourth isn't due.
        Assert.Equal(3, hits);

        Assert.False(zombie.Aggresive);
        zombie.OnHit(DamageType.Bullet, null, 1, default, default, 0);
        Assert.True(zombie.Aggresive);

        float Distance() => Vector3.Distance(zombie.Transform.Position, hero.Transform.Position);
    }

    [Fact]
    public void TenCorpsesStay()
    {
        using var play = PlaySession.Open("Horde");
        play.Advance(0.1f);
        EnemyAI[] all = [.. play.FindAll<Zombie>(), .. play.FindAll<CaveWorm>()];
        foreach (var enemy in all.Take(12)) enemy.Die();
        play.Advance(4.5f);
        Assert.Equal(all.Length, play.FindAll<EnemyAI>().Count);
        play.Advance(1);
        // Of 12 corpses 10 may stay. After 4.5 seconds all still lie there, after 5.5 the two too
        // many are gone, yet the display below counts all 12 as killed.
        Assert.Equal(all.Length - 2, play.FindAll<EnemyAI>().Count);
        Assert.Equal(12, ZombieHUD.Instance!.zombies + ZombieHUD.Instance.worms);
    }
}
