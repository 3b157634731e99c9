namespace RooftopRedline.Engine;

/// <summary>Templates that are asked for by a path, such as "Wheels/Rims/030". Always in the order of their names.</summary>
public sealed class Templates(IEnumerable<Template> all)
{
    readonly SortedDictionary<string, Template> byPath = new(all.ToDictionary(static template => template.Name), StringComparer.Ordinal);

    /// <summary>Nothing for an unknown path, since what is stored may name things that are gone.</summary>
    public Template? Find(string path) => byPath.GetValueOrDefault(path);

    /// <summary>All whose path begins so: "CarPrefabs/".</summary>
    public IEnumerable<Template> Below(string folder)
        => byPath.Where(entry => entry.Key.StartsWith(folder, StringComparison.Ordinal)).Select(static entry => entry.Value);
}
