namespace Game.DialogSystem;

/// <summary>Some lines, each said by somebody. Quests bring them as JSON text with these names.</summary>
public sealed class Dialog
{
    public string DialogName = "";          // one that waits already isn't said twice
    public bool SaveDialog;
    public bool Claps;                      // the hero applauds whoever speaks, and needs no telephone
    public bool Signals;                    // with the first line the hero waves to somebody far away
    public bool WithoutPhone;               // whoever speaks calls from nearby
    public bool CanWait;                    // a call on his way, which he takes when he has stopped
    public bool SendsOn;                    // it tells him where to go: whoever has run most of that way before he could hear it isn't told
    public float[] Sees = [];               // from where to where one looks while a line is said, x, y, z each; six more for each line after it
    public int SeesAt;                      // which line: the first is 0
    public bool Turns;                      // what he looks through, by the mouse
    public DialogReplica[] Replics = [];

    const int Sight = 6;                    // numbers

    public bool ShowsSight(int line) => line >= SeesAt && (line - SeesAt + 1) * Sight <= Sees?.Length;

    public (Vector3 From, Vector3 To) SightAt(int line)
    {
        var sight = Sees.AsSpan((line - SeesAt) * Sight, Sight);
        return (new(sight[..3]), new(sight[3..]));
    }

    /// <summary>It comes from outside, so anything may be missing.</summary>
    public bool HasWords => Replics?.Any(static line => !string.IsNullOrEmpty(line?.Replica)) == true;

    public sealed class DialogReplica
    {
        public string Actor = "", Replica = "";
    }
}
