/*
 * Takes pictures of one mission from the way to its hatch to the first twenty seconds of its
 * fight, and logs how long opening and entering took. It asserts nothing about the fight. Look
 * steers the view by mouse while the held key walks him forward, so both have to run together
 * until the window pauses the game.
 */
namespace Game.Tests;

public sealed class MissionLook(ITestOutputHelper output)
{
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Pictures(int number)
    {
        // M holds the digits of the missions to run: "02" lets 0 and 2 through. The others return
        // at once and count as passed; without M all four run.
        if (Environment.GetEnvironmentVariable("M") is { } only && !only.Contains($"{number}")) return;
        var watch = System.Diagnostics.Stopwatch.StartNew();
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        output.WriteLine($"opened {watch.ElapsedMilliseconds} ms");
        var missions = MissionServices.Manager;
        foreach (var line in play.Log) if (line.Level == LogLevel.Error) output.WriteLine(line.Text);
        var place = missions.m_Variables.m_Missions[number].startPointTrigger.Transform.Position;
        int shot = 0;
        void Snap(string name) => play.Capture($"/tmp/missions/{number}_{shot++:00}_{name}.png");
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + new Vector3(0, 0.2f, -8));
        play.Advance(2);
        void Look(Vector3 goal)
        {
            var eye = CameraManager.Instance.CorvaneCamera!.Transform.Forward;
            float aside = Angles.Between(Angles.Heading(eye), Angles.Heading(goal - PlayerManager.Instance.Player.Transform.Position));
            // Three counts for each degree, at most 30 for each report: from 10 degrees off he
            // turns at full speed, and nearer he slows down instead of swinging past.
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside * 3, -30, 30), 0));
        }
        for (int i = 0; i < 60; i++) { Look(place); play.Advance(1 / 60f); }
        Snap("hatch");
        play.Hold(Key.W);
        // The condition also steers, because it is asked again while he walks.
        play.AdvanceUntil(() => { Look(place); return GameplayUtils.OnPause; }, 6);
        play.Release(Key.W);
        play.Advance(0.6f);
        Snap("offer");
        watch.Restart();
        play.Tap(Key.Enter);
        output.WriteLine($"arena {watch.ElapsedMilliseconds} ms");
        play.Advance(0.9f);
        Snap("wait");
        for (int i = 0; i < 24; i++)
        {
            play.Advance(0.8f);
            var boss = missions.m_Variables.m_CurrentBoss;
            // Boss fields stay blank while there is no machine.
            output.WriteLine($"{play.Clock.GameTime:0.0} hero {PlayerManager.Instance.Player.Transform.Position - Arenas.Middle:0.0} {PlayerManager.Instance.Player.Health.Current:0} boss {boss?.Transform.Position - Arenas.Middle:0.0} {boss?.m_StateController.currentState} {missions.State()}");
            if (i is 1 or 3 or 5 or 7 or 9 or 10 or 11 or 12 or 13 or 15 or 17 or 19 or 23) Snap("fight");
        }
        foreach (var line in play.Log) if (line.Level != LogLevel.Message) output.WriteLine(line.Text);
    }
}
