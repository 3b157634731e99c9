namespace RooftopRedline.Content;

/// <summary>Something that a newcomer may try, and how one sees that he has.</summary>
public sealed record Lesson(string Words, Func<bool> IsDone, params Key[] Keys)
{
    public (string Words, Key[] Keys)? Also { get; init; }         // a second thing, with keys of its own
    public string Icon { get; init; } = "money";    // where no key does it
    public float ReadingTime { get; init; } = 14;   // seconds until it goes by itself
    public Func<bool> IsPossible { get; init; } = static () => true;
}
