namespace Game.Demos.Tests;

public sealed class AnythingGoesTests(ITestOutputHelper output)
{
    const int Players = 4, Told = 40;           // acts before the end
    const int Troubles = 12;                    // for each
    const float Minutes = 3;                    // each; all together take less than one

    /// <summary>Both games, everything allowed. Whoever breaks them tells what he has done.</summary>
    [Fact]
    public void NobodyBreaksTheGame() => SendIn((seed, tell) =>
    {
        using var player = new ClumsyPlayer(seed, tell);
        player.Go(Minutes);
    });

    /// <summary>Whatever he is just doing in the city, trouble may come.</summary>
    [Fact]
    public void NoMomentIsTooBadForTrouble() => SendIn((seed, tell) =>
    {
        using var player = new Brawler(seed, tell);
        player.Go(Troubles);
    });

    void SendIn(Action<int, Action<string>> play)
        => Parallel.For(Seeds.First, Seeds.First + Players, seed =>
        {
            var done = new Queue<string>();
            try
            {
                play(seed, Note);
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
