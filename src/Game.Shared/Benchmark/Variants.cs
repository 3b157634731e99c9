namespace Game.GlobalComponent;

/// <summary>The patterns that the processor's test takes with it through every round.</summary>
public static class Variants
{
    static readonly string[] patterns =
    [
        "agggtaaa|tttaccct", "[cgt]gggtaaa|tttaccc[acg]", "a[act]ggtaaa|tttacc[agt]t", "ag[act]gtaaa|tttac[agt]ct", "agg[act]taaa|ttta[agt]cct",
        "aggg[acg]aaa|ttt[cgt]ccct", "agggt[cgt]aa|tt[acg]accct", "agggta[cgt]a|t[acg]taccct", "agggtaa[cgt]|[acg]ttaccct",
    ];

    public static string[] variantsCopy() => [.. patterns];
}
