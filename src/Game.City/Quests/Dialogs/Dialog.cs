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
    public float[] Sees = [];               // from where to where one looks while a line is said, x, y, z each
    public int SeesAt;                      // which line: the first is 0
    public bool Turns;                      // what he looks through, by the mouse
    public DialogReplica[] Replics = [];

    public bool ShowsSight(int line) => Sees is { Length: 6 } && line == SeesAt;

    /// <summary>It comes from outside, so anything may be missing.</summary>
    public bool HasWords => Replics?.Any(static line => !string.IsNullOrEmpty(line?.Replica)) == true;

    public sealed class DialogReplica
    {
        public string Actor = "", Replica = "";
    }
}
