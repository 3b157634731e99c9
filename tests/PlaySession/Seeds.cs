using System.Globalization;

namespace RooftopRedline.Testing;

/// <summary>Of players who do anything. SEED=1000 SEEDS=60 before the test command sends in sixty others; each does the same again.</summary>
public static class Seeds
{
    public static readonly int First = Read("SEED") ?? 0;

    /// <param name="usual">How many, if nobody asks for more.</param>
    public static IEnumerable<object[]> Of(int usual) => Enumerable.Range(First + 1, Read("SEEDS") ?? usual).Select(static seed => new object[] { seed });

    static int? Read(string name) => Environment.GetEnvironmentVariable(name) is { } number ? int.Parse(number, CultureInfo.InvariantCulture) : null;
}
