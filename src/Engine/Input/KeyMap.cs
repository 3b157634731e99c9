namespace RooftopRedline.Engine;

/// <summary>Where the player finds the game's keys: each in its own place, until he lets two of them change places.</summary>
public sealed class KeyMap
{
    readonly Dictionary<Key, Key> meanings = [];            // by the key on the board, of those that have moved

    public Action? Changed;

    public Key MeaningOf(Key onBoard) => meanings.GetValueOrDefault(onBoard, onBoard);

    public Key PlaceOf(Key meant)
    {
        foreach (var (place, meaning) in meanings)
            if (meaning == meant) return place;
        return meant;
    }

    /// <summary>From now on this key of the board does it. What it did until now is done by the one before.</summary>
    public void Move(Key meant, Key onBoard)
    {
        (meanings[PlaceOf(meant)], meanings[onBoard]) = (MeaningOf(onBoard), meant);
        Changed.Raise();
    }

    public void Reset()
    {
        meanings.Clear();
        Changed.Raise();
    }

    /// <summary>For a saved game: "R:T T:R". One that nobody can read moves nothing.</summary>
    public string Moves
    {
        get => string.Join(' ', meanings.Where(static move => move.Key != move.Value).Select(static move => $"{move.Key}:{move.Value}"));
        set
        {
            meanings.Clear();
            foreach (string move in value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (move.Split(':') is [var place, var meaning] && Enum.TryParse(place, out Key onBoard) && Enum.TryParse(meaning, out Key meant))
                    meanings[onBoard] = meant;
            if (!meanings.Keys.ToHashSet().SetEquals(meanings.Values)) meanings.Clear();        // or some would have no key at all
            Changed.Raise();
        }
    }
}
