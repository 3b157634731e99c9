/*
 * Holds a weighted mix of templates, draws one at random and blends several mixes into one.
 * Blending adds up the percentages of each template and scales the sums to a hundred; the blend by
 * distance first weights copies by their shares, then goes the same way.
 */
namespace Game.Traffic;

/// <summary>Who is seen how often.</summary>
public sealed class PrefabDistribution
{
    public sealed record Chance(Template Prefab, float Percent);

    const float Rare = 0.1f;                // percent; less isn't worth a pool

    public List<Chance> Chances = [];

    /// <summary>
    /// With 60 and 40, a draw of 75 passes the first, leaves 15 and takes the second. The last
    /// entry catches what rounding leaves over; an empty list throws.
    /// </summary>
    public Template GetRandomPrefab()
    {
        float drawn = World.Current.Random.Between(0, Chances.Sum(static chance => chance.Percent));
        foreach (var chance in Chances)
        {
            if (drawn < chance.Percent) return chance.Prefab;
            drawn -= chance.Percent;
        }
        return Chances[^1].Prefab;
    }

    /// <summary>To a hundred in all.</summary>
    public PrefabDistribution Normalize()
    {
        // Changes this very object, so a mix that others still use has to be copied first. A sum
        // of zero leaves it as it is.
        float sum = Chances.Sum(static chance => chance.Percent);
        if (sum > 0) Chances = Chances.ConvertAll(chance => chance with { Percent = MathF.Round(100 * chance.Percent / sum, 2) });
        return this;
    }

    public static PrefabDistribution AverageDistribution(IEnumerable<PrefabDistribution> distributions)
    {
        var sums = new OrderedDictionary<Template, float>();
        foreach (var chance in distributions.SelectMany(static mix => mix.Chances))
            sums[chance.Prefab] = sums.GetValueOrDefault(chance.Prefab) + chance.Percent;
        return new PrefabDistribution { Chances = [.. sums.Select(static pair => new Chance(pair.Key, pair.Value))] }.Normalize();
    }

    /// <summary>The nearer a mix, the more it counts.</summary>
    public static PrefabDistribution AverageDistanceDistribution(IReadOnlyList<(PrefabDistribution Mix, float Distance)> distances)
    {
        float weights = distances.Sum(static pair => 1 / pair.Distance);
        return AverageDistribution(distances.Select(pair =>
        {
            // Distances of 1 and 3 give shares of 0.75 and 0.25; a distance of zero would give
            // NaN.
            float share = 1 / pair.Distance / weights;
            var copy = new PrefabDistribution { Chances = [.. pair.Mix.Chances] }.Normalize();
            copy.Chances = copy.Chances.ConvertAll(chance
                => chance with { Percent = chance.Percent * share is var percent and >= Rare ? percent : 0 });
            return copy;
        }));
    }
}
