/*
 * Plays a fixed minute of the city twice, once here after another world has run and once in a
 * process of its own, and compares the two line by line. Play presses the same keys at the same
 * seconds and lets Look boil each second down to one line of text. The other process runs
 * WriteDownTheGame, which hands its lines back through a temporary file named in an environment
 * variable.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Game.Tests;

/// <summary>The same seed and the same keys give the same game, bit for bit, in every process and after any other world.</summary>
public sealed class SameSeedTests
{
    const int Seconds = 60;
    const string Answer = "ROOFTOP_GAME_TO";

    [Fact]
    public void TheSameSeedIsTheSameGame()
    {
        // Another seed runs first and is closed, so that anything it left behind in static state
        // would show as a difference.
        using (var other = PlaySession.Open("Game", seed: 3)) other.Advance(5);
        var later = Play();
        Assert.Equal(PlayInAFreshProcess(), later);
    }

    /// <summary>What the other process runs.</summary>
    [Fact(Explicit = true)]
    public void WriteDownTheGame()
        => File.WriteAllLines(Environment.GetEnvironmentVariable(Answer) ?? throw new InvalidOperationException($"{Answer} names no file."), Play());

    static string[] PlayInAFreshProcess()
    {
        string file = Path.GetTempFileName();
        try
        {
            string method = $"{typeof(SameSeedTests).FullName}.{nameof(WriteDownTheGame)}";
            // The same test program is started again and told to run just the explicit test, which
            // an ordinary run passes over.
            var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", method])
            {
                Environment = { [Answer] = file },
                RedirectStandardOutput = true,
            };
            using var process = Process.Start(start)!;
            // Read to the end before waiting: a process that fills the pipe while nobody reads
            // would never exit.
            string said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            Assert.True(process.ExitCode == 0, said);
            return File.ReadAllLines(file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>A line for each second: how many bodies there are, and the sum of all that is known about them.</summary>
    static string[] Play()
    {
        using var play = PlaySession.Open("Game", seed: 7);
        var lines = new string[Seconds];
        for (int second = 0; second < Seconds; second++)
        {
            if (second == 2) play.Hold(Key.W);
            if (second == 20) play.Hold(Key.A);
            if (second == 22) play.Release(Key.A);
            // He leaps at seconds 3, 10, 17 and so on up to 59.
            if (second % 7 == 3) play.Tap(Key.Space);
            play.Advance(1);
            lines[second] = $"{second}: {Look(play)}";
        }
        return lines;
    }

    static string Look(PlaySession play)
    {
        var bodies = play.FindAll<Body>();
        var state = new List<float>();
        foreach (var body in bodies)
        {
            var (place, turn, speed) = (body.Transform.Position, body.Transform.Rotation, body.Velocity);
            state.AddRange([place.X, place.Y, place.Z, turn.X, turn.Y, turn.Z, turn.W, speed.X, speed.Y, speed.Z]);
        }
        // The raw bits of the floats are summed, so even a difference in the last digit shows, and
        // so does another order of the bodies.
        byte[] sum = MD5.HashData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(state)));
        // The draw moves the random numbers on by one in both games alike, and shows a drift that
        // no body has felt yet.
        return $"{bodies.Count} bodies {Convert.ToHexString(sum)}, next chance {play.World.Random.Below(0, 1_000_000)}";
    }
}
