/*
 * Drives one play session through a metro trip with the keys alone and leaves numbered pictures
 * and a log of times and positions for somebody to look at. It asserts nothing about the trip, so
 * a wrong picture shows only to whoever opens it. Snap and Tell share the session and read the
 * managers anew at each call.
 */
namespace Game.Tests;

public sealed class MetroLook(ITestOutputHelper output)
{
    [Fact]
    public void Pictures()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        foreach (var line in play.Log) if (line.Level == LogLevel.Error) output.WriteLine(line.Text);
        int shot = 0;
        // The number counts on across the names, so the files sort in the order they were taken:
        // m_00_street, m_01_down, m_02_down, m_03_map.
        void Snap(string name) => play.Capture($"/tmp/missions/m_{shot++:00}_{name}.png");
        void Tell(string what) => output.WriteLine($"{play.Clock.GameTime:0.0} {what} {PlayerManager.Instance.Player.Transform.Position:0.0} in {MetroManager.Instance.InMetro} at {MetroManager.Instance.CurrentMetro?.Object} {play.World.Find("UI")!.Get<MenuPanelManager>().GetCurrentPanel()?.Object}");
        var metro = MetroManager.Instance;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(metro.Metros[0].Transform.ToWorld(new(0, 0.3f, 5)), Rotations.About(Vector3.UnitY, 180));
        play.Advance(1.5f);
        Tell("street");
        Snap("street");
        play.Tap(Key.E);
        for (int i = 0; i < 5; i++) { play.Advance(0.5f); Tell("down"); if (i is 1 or 3) Snap("down"); }
        play.Advance(0.5f);
        Snap("map");
        Tell("map");
        play.Tap(Key.Right);
        play.Advance(0.6f);
        Snap("chosen");
        output.WriteLine($"{metro.TerminusMetro?.Object}");
        play.Tap(Key.Enter);
        // Fourteen half seconds make seven seconds of ride.
        for (int i = 0; i < 14; i++) { play.Advance(0.5f); Tell("ride"); if (i is 1 or 3 or 5 or 6 or 7 or 9 or 11) Snap("ride"); }
        Snap("there");
        foreach (var line in play.Log) if (line.Level != LogLevel.Message) output.WriteLine(line.Text);
    }
}
