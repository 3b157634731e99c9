using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace RooftopRedline.Engine.Tests;

/// <summary>Pages that send somebody to a file which has moved are worse than none.</summary>
public partial class PageTests
{
    [Fact]
    public void EveryFileThatAPageNamesIsThere()
    {
        var sources = Directory.EnumerateFiles(Path.Combine(Root, "src"), "*.cs", SearchOption.AllDirectories).Select(Path.GetFileName).ToHashSet();
        string[] pages = [Path.Combine(Root, "README.md"), .. Directory.EnumerateFiles(Path.Combine(Root, "docs"), "*.md")];
        var wrong = from page in pages
                    let text = File.ReadAllText(page)
                    from name in Paths().Matches(text).Select(static match => match.Value.TrimEnd('.', '/'))
                        .Where(static path => !Path.Exists(Path.Combine(Root, path)))
                        .Concat(Sources().Matches(text).Select(static match => match.Value).Where(file => !sources.Contains(file)))
                    select $"{Path.GetFileName(page)}: {name}";
        Assert.Empty(wrong);
    }

    /// <summary>Words in capitals stand for a name.</summary>
    [GeneratedRegex(@"(?<![\w/.])(?:src|assets|art|design|docs|tests|bench)/(?![\w./-]*[A-Z]{4})[\w./-]+")]
    private static partial Regex Paths();

    [GeneratedRegex(@"(?<![\w/])[A-Z][\w.]*\.cs\b")]
    private static partial Regex Sources();

    static string Root { get; } = Path.GetFullPath(Path.Combine(Here(), "../../.."));

    static string Here([CallerFilePath] string file = "") => file;
}
