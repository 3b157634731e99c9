namespace Game.Demos.Tests;

public sealed class AnythingGoesTests(ITestOutputHelper output)
{
    static readonly int From = int.Parse(System.Environment.GetEnvironmentVariable("SEED") ?? "0");
    const int Players = 4;
    const float Minutes = 4;                // each; all together take less than a minute

    /// <summary>Both games, everything allowed. Whoever breaks them prints what he has done.</summary>
    [Fact]
    public void NobodyBreaksTheGame()
        => Parallel.For(From, From + Players, seed =>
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
                if (done.Count > 40) done.Dequeue();
            }
        });
}
