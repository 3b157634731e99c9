/*
 * Fights one of four bosses by a simulated player and writes the course of the duel to the test
 * output, for a person to read. Environment variables choose the duel, the weapon and whether the
 * hero heals at great speed. Duel itself asserts nothing; its result is the log, with a closing
 * line of time, health and damage.
 */
using Game.Mission.Boss;

namespace Game.Tests;

public sealed class FightLook(ITestOutputHelper output)
{
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Duel(int number)
    {
        // M lists the wanted numbers: "02" runs duels 0 and 2 and the others return at once.
        // Unset, it lets them all run.
        if (Environment.GetEnvironmentVariable("M") is { } only && !only.Contains($"{number}")) return;
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        bool gun = Environment.GetEnvironmentVariable("GUN") != null;
        ShopManager.Instance!.Give(ItemsManager.Instance.GetItem(Arms.NumberOf(gun ? Guns.Gull9 : Blades.Bat))!, onBuy: false);
        if (gun) for (int i = 0; i < 8; i++) AmmoManager.Instance!.AddAmmo(AmmoTypes.mm9);
        PlayerManager.Instance.WeaponController.ChooseSlot(gun ? 2 : 1);
        play.Advance(0.5f);
        output.WriteLine($"{PlayerManager.Instance.WeaponController.CurrentWeapon}");
        var player = new MissionPlayer(play);
        player.GoTo(number);
        play.Tap(Key.Enter);
        double next = 0;
        float last = 100;
        var hero = PlayerManager.Instance.Player;
        if (Environment.GetEnvironmentVariable("IMMORTAL") != null) hero.Health.RegenPerSecond = 1000;
        float lost = 0;
        float time = player.Fight(atMost: 300, seen: () =>
        {
            var boss = MissionServices.Manager.m_Variables.m_CurrentBoss!;
            // Compares with the health at the previous call, so a fall from 100 to 93 adds 7 to
            // the loss. Drops of half a point or less are neither logged nor summed.
            if (hero.Health.Current < last - 0.5f) { lost += last - hero.Health.Current; output.WriteLine($"{play.Clock.GameTime:0.0} hurt {last:0} -> {hero.Health.Current:0} by {hero.LastDamageType} in {boss.m_StateController.currentState} boss {boss.Transform.Position - Arenas.Middle:0.0} hero {hero.Transform.Position - Arenas.Middle:0.0}"); }
            last = hero.Health.Current;
            if (play.Clock.GameTime < next) return;
            // Spaces the status lines at least ten seconds of game time apart, while hits above
            // are reported as they come.
            next = play.Clock.GameTime + 10;
            output.WriteLine($"{play.Clock.GameTime:0.0} {boss.m_StateController.currentState} {boss.GetHpStatus():P0} at {boss.Transform.Position - Arenas.Middle:0.0} hero {hero.Transform.Position - Arenas.Middle:0.0}");
        });
        output.WriteLine($"=== {number}: {time:0} s, hero {hero.Health.Current:0}, lost {lost:0}, boss {MissionServices.Manager.m_Variables.m_CurrentBoss!.GetHpStatus():P0}");
    }
}
