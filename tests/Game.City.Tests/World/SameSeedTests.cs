/*
 * Plays the same game twice, once in this process after another world has run and once in a fresh
 * process, and compares the two diaries line by line. The fresh process is this same test program,
 * told to run only WriteDownTheGame, which gets its orders through two environment variables and
 * answers through a file. Both sides go through Play, so whatever is changed there changes for
 * both.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Game.Tests;

/// <summary>The same seed and the same keys give the same game, bit for bit, in every process and after any other world.</summary>
public sealed class SameSeedTests
{
    /// <summary>
    /// Names of the environment variables that carry the path of the answer file and the kind of
    /// game to the other process.
    /// </summary>
    const string Answer = "ROOFTOP_GAME_TO", Kind = "ROOFTOP_GAME_KIND";

    [Theory]
    [InlineData(nameof(Walk))]
    [InlineData(nameof(Story))]
    public void TheSameSeedIsTheSameGame(string kind)
    {
        // Another seed is played and closed first, so that anything it leaves behind in static
        // state would show as a difference.
        using (var other = PlaySession.Open("Game", seed: 3)) other.Advance(5);
        var later = Play(kind);
        Assert.Equal(PlayInAFreshProcess(kind), later);
    }

    /// <summary>What the other process runs.</summary>
    [Fact(Explicit = true)]
    public void WriteDownTheGame()
        => File.WriteAllLines(Environment.GetEnvironmentVariable(Answer) ?? throw new InvalidOperationException($"{Answer} names no file."),
            Play(Environment.GetEnvironmentVariable(Kind)!));

    static List<string> PlayInAFreshProcess(string kind)
    {
        string file = Path.GetTempFileName();
        try
        {
            string method = $"{typeof(SameSeedTests).FullName}.{nameof(WriteDownTheGame)}";
            // The two variables are added to the environment that the new process inherits and do
            // not replace it.
            var start = new ProcessStartInfo(Environment.ProcessPath!, ["-explicit", "only", "-method", method])
            {
                Environment = { [Answer] = file, [Kind] = kind },
                RedirectStandardOutput = true,
            };
            using var process = Process.Start(start)!;
            // The output is read to its end before waiting. A child that fills the pipe would
            // otherwise stop and wait for a reader, while this side waits for it to exit.
            string said = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            Assert.True(process.ExitCode == 0, said);
            return [.. File.ReadAllLines(file)];
        }
        finally
        {
            File.Delete(file);
        }
    }

    static List<string> Play(string kind)
    {
        var diary = new Diary();
        using var play = PlaySession.Open("Game", seed: 7, isNewcomer: kind == nameof(Story));
        play.World.Add(new SceneObject("Diary") { diary });
        if (kind == nameof(Story)) Story(play);
        else Walk(play);
        return diary.Seconds;
    }

    static void Walk(PlaySession play)
    {
        // W is held from second 2 to the end, A from 20 to 22, and Space is tapped at 3, 10, 17
        // and so on up to 59.
        for (int second = 0; second < 60; second++)
        {
            if (second == 2) play.Hold(Key.W);
            if (second == 20) play.Hold(Key.A);
            if (second == 22) play.Release(Key.A);
            if (second % 7 == 3) play.Tap(Key.Space);
            play.Advance(1);
        }
    }

    /// <summary>Cars are taken, people thrown out of them, crowds come and fight. Where he gets stuck, he does so every time.</summary>
    static void Story(PlaySession play)
    {
        play.Advance(4);
        // Getting stuck after a minute of game time still leaves a diary long enough to compare. A
        // timeout before that is let through and fails the test.
        try
        {
            for (var player = new StoryPlayer(play); play.Clock.GameTime < 120; player.FinishMarked()) player.TakeNext();
        }
        catch (TimeoutException) when (play.Clock.GameTime > 60) { }
    }

    /// <summary>A line for each second: how many bodies there are, and the sum of all that is known about them.</summary>
    sealed class Diary : Component
    {
        public readonly List<string> Seconds = [];

        protected override void Late()
        {
            // Writes one line when game time reaches the number of lines so far: the first at
            // once, the sixth at 5 seconds.
            if (Clock.GameTime < Seconds.Count) return;
            var bodies = World.FindAll<Body>();
            var state = new List<float>();
            foreach (var body in bodies)
            {
                var (place, turn, speed) = (body.Transform.Position, body.Transform.Rotation, body.Velocity);
                // Ten numbers for each body, in the order that FindAll gives them, so a different
                // order changes the sum as well.
                state.AddRange([place.X, place.Y, place.Z, turn.X, turn.Y, turn.Z, turn.W, speed.X, speed.Y, speed.Z]);
            }
            // The sum is taken over the raw bytes of the floats, so even a difference in the last
            // bit shows.
            byte[] sum = MD5.HashData(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(state)));
            // Drawing a number uses up one step of the world's random sequence, the same in both
            // runs. It reveals a sequence that has gone apart before any body has moved
            // differently.
            Seconds.Add($"{Seconds.Count}: {bodies.Count} bodies {Convert.ToHexString(sum)}, next chance {World.Random.Below(0, 1_000_000)}");
        }
    }
}
