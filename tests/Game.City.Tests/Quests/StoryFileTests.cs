/*
 * Checks the story's JSON files in three ways: a spoilt line must be reported and cost one quest,
 * the recipe in the documentation must work, and quests that name a time must play then. The first
 * two tests go through Read, which feeds a StoryReader from a lookup function and gathers the
 * quest nodes it builds. That lets a test swap one file's text in memory while the rest still
 * comes from the assets of an open PlaySession. The third test skips the reader and looks at the
 * raw JSON of the entries, which Entries cuts out of a file.
 */
using System.Text.Json;

namespace Game.Tests;

/// <summary>Slips of the pen in the files of the story.</summary>
public sealed class StoryFileTests
{
    /// <summary>Each is named with its line, and keeps only its own quest away. What follows that one hangs below the quest before.</summary>
    [Theory]
    [InlineData("quests", "\"Node\": \"CollectItemTaskNode\"", "\"Node\": \"ColectItemTaskNode\"", "ColectItemTaskNode", "NetsAndKnots")]
    [InlineData("quests", "\"StartDialog\": \"salt_start\"", "\"StartDialog\": \"salt_strat\"", "salt_strat", "SaltInTheAir")]
    [InlineData("quests", "\"NextTask\": \"UnderTheBell\"", "\"NextTask\": \"UnderTheBel\"", "UnderTheBel", "TheBellThatLies")]
    [InlineData("quests", "\"Follows\": \"CatOnTheRoof\"", "\"Follows\": \"DogOnTheRoof\"", "DogOnTheRoof", "OverTheCanal")]
    [InlineData("quests", "\"MMMark\": \"Main\"", "\"MMMark\": \"Man\"", "Man", "UpIsShorter")]
    [InlineData("quests", "\"VehicleType\": \"Tank\"", "\"VehicleType\": \"Tanker\"", "Tanker", "AFishTank")]
    [InlineData("quests", "\"Name\": \"OverTheCanal\"", "\"Name\": \"CatOnTheRoof\"", "another quest", "OverTheCanal")]
    [InlineData("quests", "\"TimerValue\": 115", "\"TimerValu\": 115", "TimerValu", "SaltInTheAir")]
    [InlineData("Dialogs/chapter2", "\"Replics\": [", "\"Replics\": null, \"Old\": [", "", null)]
    public void ASlipIsNamedAndKeepsOnlyItsQuestAway(string file, string right, string wrong, string named, string? quest)
    {
        using var play = PlaySession.Open(static () => [new("Nothing")]);
        string text = play.World.Assets.Get<string>("Story/" + file);
        // The first occurrence counts, both for the edit and for the line number that the message
        // has to give. A row's text must match the file to the letter, blanks included, since
        // slicing with the -1 of a failed search throws.
        int place = text.IndexOf(right, StringComparison.Ordinal), line = text[..place].Count(static letter => letter == '\n') + 1;
        // The unspoilt story gives the count to compare with. Its faults go into a list that
        // nobody reads.
        int all = Read(play.World.Assets.Find<string>, []).Count;
        string slip = text[..place] + wrong + text[(place + right.Length)..];
        var faults = new List<string>();
        // The reader sees the spoilt text under this one name, and the real assets under the
        // others.
        var quests = Read(name => name == "Story/" + file ? slip : play.World.Assets.Find<string>(name), faults);
        // The slip has to come first in the list. Further faults may follow it without failing the
        // test.
        Assert.StartsWith($"assets/Story/{file}.json, line {line}:", faults[0]);
        Assert.Contains(named, faults[0]);
        // For the dialog row the quest is null, which is no quest's name, so there the count below
        // is what shows that a quest was lost.
        Assert.DoesNotContain(quest, quests.Select(static node => node.Object.Name));
        // Exactly one quest is missing, so those that followed the lost one must still have been
        // built.
        Assert.Equal(all - 1, quests.Count);
    }

    /// <summary>Whoever writes a new quest as the page for beginners shows it finds it in the city.</summary>
    [Fact]
    public void TheRecipeForAQuestWorks()
    {
        using var play = PlaySession.Open(static () => [new("Nothing")]);
        string page = File.ReadAllText(Path.Combine(AssetTests.Source, "../docs/architecture.md"));
        // The search for the fence starts at the heading, so JSON blocks earlier on the page don't
        // matter. The fence needs a bare line feed after "json", and adding its length puts the
        // start on the entry itself.
        int recipe = page.IndexOf("```json\n", page.IndexOf("**A quest**", StringComparison.Ordinal), StringComparison.Ordinal) + "```json\n".Length;
        string entry = page[recipe..page.IndexOf("```", recipe, StringComparison.Ordinal)];
        var faults = new List<string>();
        var quests = Read(name => name == "Story/quests" ? AtTheEnd(play.World.Assets.Get<string>(name), entry) : play.World.Assets.Find<string>(name), faults);
        Assert.Empty(faults);
        // The parent in the tree shows where the new quest was hung, which a mere look for its
        // name would not.
        Assert.Equal("UpIsShorter", quests.Find(static quest => quest.Object.Name == "LostParrot")!.Object.Parent!.Name);

        // Finds the last ']' and, backwards from it, the last '}', then inserts behind that brace.
        // In {"Quests":[{"a":1}]} the bracket is at 18 and the brace at 17, so a comma and the
        // entry go in at 18, still inside the list. The quests must therefore be the last list in
        // the file.
        static string AtTheEnd(string file, string entry) => file.Insert(file.LastIndexOf('}', file.LastIndexOf(']')) + 1, "," + entry);
    }

    /// <summary>Nobody says good evening at noon: a quest whose people name a time plays at that time.</summary>
    [Theory]
    [InlineData("past nine", 8.5, 9.2)]
    [InlineData("with the milk", 5, 8)]
    [InlineData("in slippers", 6, 9)]
    [InlineData("sunbathing", 9, 18)]
    [InlineData("since noon", 12, 18)]
    [InlineData("after dark", 14, 19)]                  // later on that day
    [InlineData("closing bell", 14, 18)]
    [InlineData("last tram", 17, 24)]
    [InlineData("good evening", 18, 24)]
    [InlineData("good night to", 18, 24)]
    [InlineData("Dark already", 19.5, 24)]
    [InlineData("At night.", 20, 24)]
    [InlineData("night tram", 20, 24)]
    [InlineData("Nine o'clock. Listen", 20, 21)]
    [InlineData("Ten to twelve, real time", 23.8, 23.9)]
    public void WhoeverNamesATimeIsHeardAtThatTime(string words, float from, float to)
    {
        using var play = PlaySession.Open(static () => [new("Nothing")]);
        string[] dialogs = [.. play.World.Assets.FindAll<string>("Story/Dialogs").SelectMany(static file => Entries(file, null))];
        var quests = Entries(play.World.Assets.Get<string>("Story/quests"), "Quests").Where(Says).ToArray();
        // If the words vanish from the story, the loop below would check nothing and pass, so an
        // empty result has to fail here.
        Assert.NotEmpty(quests);
        // A quest without an hour counts as -1, which lies below the ranges above and so fails.
        // Both ends of a range are allowed.
        foreach (string quest in quests)
            Assert.InRange(JsonDocument.Parse(quest).RootElement.TryGetProperty("Hour", out var hour) ? hour.GetSingle() : -1, from, to);

        // A quest says the words if they are in its own JSON, or in a dialog whose name it
        // mentions. The name is looked for with its quotes, so that a name which merely begins
        // another one doesn't match. Capitals count.
        bool Says(string quest) => quest.Contains(words, StringComparison.Ordinal)
            || Array.Exists(dialogs, dialog => dialog.Contains(words, StringComparison.Ordinal)
                && quest.Contains($"\"{JsonDocument.Parse(dialog).RootElement.GetProperty("DialogName")}\"", StringComparison.Ordinal));
    }

    /// <summary>
    /// Gives each entry as it is written in the file. With a null list the root itself must be the
    /// array, as in the dialog files; otherwise the array is the property of that name.
    /// </summary>
    static IEnumerable<string> Entries(string file, string? list)
    {
        var whole = JsonDocument.Parse(file).RootElement;
        return (list == null ? whole : whole.GetProperty(list)).EnumerateArray().Select(static entry => entry.GetRawText());
    }

    /// <summary>
    /// Builds the story from whatever the function returns for a full asset name, and adds the
    /// reader's complaints to the faults. The function may return null for a name it doesn't have.
    /// </summary>
    static List<QwestNode> Read(Func<string, string?> file, List<string> faults)
    {
        var story = new StoryReader(name => file("Story/" + name), faults.Add).Read(static names => [.. names.Select(static _ => new MarkForMiniMap())]);
        var quests = new List<QwestNode>();
        // Quests hang below each other and may be inactive, so inactive ones have to be included
        // or the counts would be wrong.
        story.Quests.FindAllBelow(quests, alsoInactive: true);
        return quests;
    }
}
