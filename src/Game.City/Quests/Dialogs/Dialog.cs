namespace Game.DialogSystem;

/// <summary>Some lines, each said by somebody. Quests bring them as JSON text with these names.</summary>
public sealed class Dialog
{
    public string DialogName = "";          // one that waits already isn't said twice
    public bool SaveDialog;
    public bool Claps;                      // the hero applauds whoever speaks, and needs no telephone
    public bool Signals;                    // with the first line the hero waves to somebody far away, with the second one sees that
    public float[] Sees = [];               // from where to where one looks while the first line is said, x, y, z each
    public DialogReplica[] Replics = [];

    public bool ShowsSight(int line) => Sees.Length > 0 && line == (Signals ? 1 : 0);

    /// <summary>It comes from outside, so anything may be missing.</summary>
    public bool HasWords => Replics?.Any(static line => !string.IsNullOrEmpty(line?.Replica)) == true;

    public sealed class DialogReplica
    {
        public string Actor = "", Replica = "";
    }
}
