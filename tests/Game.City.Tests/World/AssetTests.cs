/*
 * Holds what the artists deliver against what the code expects. One test loads the files of the
 * game's asset folder through a World, one checks that models written by ReadyModels.Write read
 * like the files they came from, and one searches the source code for quoted asset paths that lead
 * nowhere. The first and last share one AssetFolder, while the second works on copies in a
 * temporary folder. The search needs the source tree at the place where it was compiled, since it
 * finds it from the path that the compiler records.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

/// <summary>What the artists deliver, and what the code asks them for.</summary>
public class AssetTests
{
    static readonly AssetFolder files = GameAssets.Open();

    [Fact]
    public void EveryAssetCanBeRead()
    {
        using var world = new World(new Surroundings { Assets = files });
        foreach (string file in files.Paths)
        {
            // Assets are asked for by path without extension, so "Sounds/a.ogg" is loaded as
            // "Sounds/a".
            string path = file[..^Path.GetExtension(file).Length];
            // The arm for clips must stand before the general one for .glb, which would otherwise
            // load clips as a Mesh. Here "is var" matches whatever comes and only gives the result
            // a name. A kind of file not listed passes unread.
            bool isGood = Path.GetExtension(file) switch
            {
                ".glb" when path.Contains("/clips_") => world.Assets.Get<ClipSet>(path) is var clips
                    && clips.Names.All(name => clips[name].Length > 0),
                ".glb" => world.Assets.Get<Mesh>(path).Bounds.Size.Length() > 0.01f,
                ".ogg" => world.Assets.Get<Sound>(path).Length > 0.01f,
                ".png" => world.Assets.Find<Texture>(path) != null,
                ".ttf" => world.Assets.Find<Typeface>(path) != null,
                ".txt" or ".json" => world.Assets.Get<string>(path).Length > 0,
                _ => true,
            };
            Assert.True(isGood, file);
        }
    }

    /// <summary>What the build has unpacked is the same as the files themselves, and a file that has changed since counts.</summary>
    [Fact]
    public void PreparedModelsAreLikeTheirFiles()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            File.Copy(Path.Combine(GameAssets.Folder, "People/artist.glb"), Path.Combine(folder, "person.glb"));
            File.Copy(Path.Combine(GameAssets.Folder, "People/clips_fight.glb"), Path.Combine(folder, "clips.glb"));
            // Read before anything is prepared, so these lines come from the .glb files
            // themselves.
            string[] before = Read();
            ReadyModels.Write(folder, into: folder);
            Assert.Equal(before, Read());
            // The prepared data made from the person still lies in the folder while the file
            // beside it now holds a table. If the old data were still used, the first line would
            // stay the same and the next check would fail.
            File.Copy(Path.Combine(GameAssets.Folder, "City/cafe_table.glb"), Path.Combine(folder, "person.glb"), overwrite: true);
            Assert.NotEqual(before[0], Read()[0]);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        // Puts the mesh and the clips into lines of text that can be compared. Each call opens a
        // new World over a new AssetFolder, so no reading goes through the objects of an earlier
        // one.
        string[] Read()
        {
            using var world = new World(new Surroundings { Assets = new AssetFolder(folder) });
            var lines = new List<string>();
            // Painted is used only to visit the parts: the callback notes what it is given and
            // hands the colour back unchanged.
            world.Assets.Get<Mesh>("person").Painted("", (part, place, colour) =>
            {
                lines.Add($"{part} {place} {colour}");
                return colour;
            });
            var clips = world.Assets.Get<ClipSet>("clips");
            lines.AddRange(clips.Names.Select(name => clips[name])
                .Select(static clip => $"{clip.Name} {clip.Length} {string.Join(' ', clip.Turns.ToArray())}"));
            return [.. lines];
        }
    }

    /// <summary>A name may be the beginning of several: "Sounds/engine_v8" for its three loops, "Cars/" + model.</summary>
    [Fact]
    public void EveryNameInTheCodeLeadsToAnAsset()
    {
        using var play = PlaySession.Open(new SceneObject("Nothing"));           // in which code names its templates
        // A name in the code may mean a file or a template, so both go into one set. The folders
        // in CarObjects.Later are built here to learn the names of their templates.
        var paths = files.Paths.Select(static file => file[..^Path.GetExtension(file).Length])
            .Concat(CarObjects.List.Concat(CarObjects.Later.SelectMany(static folder => folder.Build())).Select(static template => template.Name)).ToHashSet();
        // The pattern looks only at strings that begin with one of these first folders, so that
        // other text with a slash is not taken for an asset.
        string folders = string.Join('|', paths.Select(static path => path.Split('/')[0]).Distinct());
        // A material is made by its name, and a template that is only looked for may be absent.
        var name = new Regex($"(?<!Materials\\[|Find<Template>\\()\"((?:{folders})/[^\"{{]*)([\"{{])");
        // A name that ends at its quote is whole: it must be a path itself, or be followed in one
        // by "_" or "/". So "Sounds/eng" is not excused by "Sounds/engine_v8_low". A name that
        // breaks off at "{", or ends in "/" or "_", is finished at run time, and any path that
        // begins with it will do.
        var wrong = from room in Directory.EnumerateDirectories(Source)
                    where !Path.GetFileName(room).StartsWith("Engine")
                    from file in Directory.EnumerateFiles(room, "*.cs", SearchOption.AllDirectories)
                    from Match match in name.Matches(File.ReadAllText(file))
                    let asked = match.Groups[1].Value
                    let isWhole = match.Groups[2].Value == "\"" && !asked.EndsWith('/') && !asked.EndsWith('_')
                    where !paths.Contains(asked) && !paths.Any(path => path.StartsWith(isWhole ? asked + "_" : asked) || path.StartsWith(asked + "/"))
                    select $"{Path.GetFileName(file)}: {asked}";
        Assert.Empty(wrong);
    }

    /// <summary>
    /// The four steps up take away the file name, World, Game.City.Tests and tests, which leaves
    /// the root that holds src. Moving this file to another depth means changing their number.
    /// </summary>
    internal static string Source { get; } = Path.GetFullPath(Path.Combine(Here(), "../../../../src"));

    /// <summary>
    /// Must be called without an argument, for only then does the compiler fill in the path of the
    /// calling file.
    /// </summary>
    static string Here([CallerFilePath] string file = "") => file;
}
