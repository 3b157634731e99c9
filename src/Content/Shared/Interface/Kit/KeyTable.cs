using System.Collections;

namespace RooftopRedline.Content;

/// <summary>What the keys do in one situation, for the settings. It stands beside the buttons that bear these keys.</summary>
public sealed class KeyTable(string heading) : IEnumerable<(string Action, Key[] Keys, string Words)>
{
    readonly List<(string Action, Key[] Keys, string Words)> lines = [];

    public string Heading => heading;
    public int Count => lines.Count;

    public void Add(string action, params Key[] keys) => lines.Add((action, keys, ""));

    /// <summary>For what is no key.</summary>
    public void Add(string action, string words) => lines.Add((action, [], words));

    public IEnumerator<(string Action, Key[] Keys, string Words)> GetEnumerator() => lines.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => lines.GetEnumerator();
}
