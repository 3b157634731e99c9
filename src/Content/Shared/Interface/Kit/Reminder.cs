namespace RooftopRedline.Content;

/// <summary>A key that helps just now, for somebody who hasn't used it yet, or something else that he can't know.</summary>
/// <param name="Name">Under which the game remembers that he knows it.</param>
/// <param name="IsDone">Null where there is nothing to press.</param>
public sealed record Reminder(string Name, string Words, Func<bool> Helps, Func<bool>? IsDone, params Key[] Keys)
{
    public readonly Habit Habit = new(Name, enough: Most);

    /// <summary>Anything else can wait, but not this.</summary>
    public bool IsUrgent { get; init; }

    /// <summary>Whoever needs it is in no state to remember.</summary>
    public bool IsRepeated { get; init; }

    /// <summary>Nobody finds it by himself: until he has used it, each new drive names it again.</summary>
    public bool Returns { get; init; }

    /// <summary>Whoever comes back after days may have forgotten it, so it is named once in each game, though he knows it.</summary>
    public bool Refreshes { get; init; }

    /// <summary>It is still true when the moment for it has passed, so he may read it to its end.</summary>
    public bool Lingers { get; init; }

    public bool IsWanted => (IsRepeated || (Refreshes ? named == 0 : Habit.IsNew && named < Most)) && Helps();

    const int Most = 2;
    int named;

    public void Tell()
    {
        if (Returns || Refreshes) named++;
        else Habit.Practise();
    }
}
