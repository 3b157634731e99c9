/*
 * Goes through the first four missions and measures the boss of each as it wakes, is hurt and
 * treads, then the music and the whole mix. Each mission gets a new session with the same seed, so
 * nothing carries over from the one before. Within a mission the order is fixed: the boss is read
 * only once the mission is playing, and the filter is changed before each case.
 */
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>The old machines in their halls.</summary>
static class Machines
{
    static MissionManager Missions => MissionServices.Manager;

    public static void Hear(Ear ear)
    {
        for (int mission = 0; mission < 4; mission++)
        {
            using var play = PlaySession.Open("Game", seed: 5);
            play.Advance(1);
            var hero = PlayerManager.Instance.Player;
            var player = new MissionPlayer(play);
            player.GoTo(mission);
            ear.Only = "_wake";
            ear.Hear(Missions.m_MissionsConfigs.m_Details[mission].missionId + " wakes", -14, () =>
            {
                play.Tap(Key.Enter);
                play.AdvanceUntil(static () => Missions.State() == MissionState.Playing, atMost: 6);
                play.Advance(4);
            });
            // The hero stands about for over half a minute from here on, and must outlive it for
            // the later cases.
            hero.Immortal = true;
            var boss = Missions.m_Variables.m_CurrentBoss!;
            ear.Only = "_hurt";
            ear.Hear("   is hurt", -18, () =>
            {
                // Strikes the boss directly for 5, so the cry does not depend on aim or on a
                // weapon.
                boss.m_HitEntity.OnHit(DamageType.Bullet, hero, 5, boss.Transform.Position + Vector3.UnitY * 2, Vector3.UnitZ, 0);
                play.Advance(2);
            });
            ear.Only = "_step";
            ear.Hear("   treads", -15, () => play.Advance(12));
            ear.Only = "Music/";
            play.Advance(1);
            ear.HearAll("   music", -21, () => play.Advance(12));
            ear.Only = "";
            ear.HearAll("   all of it", -16, () => play.Advance(12));
        }
    }
}
