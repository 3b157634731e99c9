using System.Globalization;

namespace Game.Demos.Tests;

public sealed class AnythingGoesTests(ITestOutputHelper output)
{
    const int Players = 4, Told = 40;           // acts before the end
    const float Minutes = 3;                    // each; all together take less than one

    /// <summary>Others can be sent in by SEED=40 before the test command.</summary>
    static readonly int first = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "0", CultureInfo.InvariantCulture);

    /// <summary>Both games, everything allowed. Whoever breaks them tells what he has done.</summary>
    [Fact]
    public void NobodyBreaksTheGame()
        => Parallel.For(first, first + Players, seed =>
        {
            var done = new Queue<string>();
            using var player = new ClumsyPlayer(seed, Note);
            try
            {
                player.Go(Minutes);
            }
            catch
            {
                output.WriteLine($"Seed {seed}: {string.Join(", ", done)}");
                throw;
            }

            void Note(string act)
            {
                done.Enqueue(act);
                if (done.Count > Told) done.Dequeue();
            }
        });
}
