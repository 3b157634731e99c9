using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the keys do, and where they lie. On the game's own buttons they stand as well.</summary>
public sealed class KeysPage : Column
{
    const int Longest = 13;                 // lines of a column, headings included
    const int Letters = 4, Narrowest = 30;  // as wide as a key, and as a column
    const float Line = 50, Cap = 36;

    /// <summary>The button that only leads back out of menus does something else in the game.</summary>
    static readonly PadLayout everywhere = new()
    {
        { PadButtons.Start, Key.Escape }, { PadButtons.Back, Key.M }, { PadButtons.South, Key.Enter },
        { PadButtons.LeftShoulder, Key.Q }, { PadButtons.RightShoulder, Key.E },
    };

    public static readonly KeyTable Always = new("Always", everywhere)
    {
        { "Map", Key.M }, { "Pause, back", Key.Escape }, { "Choose", Key.Enter }, { "Turn the page", Key.Q, Key.E }, { "Photograph", Key.F12 }, { "Full screen", "Alt + Enter" },
    };

    readonly KeyTable[] tables;
    readonly Text said = new("Press a key to move it.", ink: Palette.AsphaltLight);
    readonly Panel waiting = new Panel("Waiting").Hidden();         // keeps all keys to itself
    readonly List<Element> ofBoard = [], ofPad = [];                // nothing to whoever holds a gamepad, and to whoever doesn't
    KeyButton? asked;
    Key pressed;

    /// <param name="tables">All there are, if none is named.</param>
    public KeysPage(params KeyTable[] tables) : base(20)
    {
        this.tables = tables.Length > 0 ? tables : AllKeys.List;
        var reset = new Button("Put all keys back", Reset, "reset").Named("Reset");
        waiting.Back = Forget;
        waiting.Add(new Element("Keep") { new BackButton() }.Fill().Clickable(Forget));
        var moving = new Row(20) { said.Growing(), reset };
        ofBoard.Add(moving);
        Add(Columns(), moving, waiting);
        Add(new OfBoard([.. ofBoard]) { OfPad = [.. ofPad] });
    }

    Row Columns()
    {
        var row = new Row(48) { Aside = 0 };
        Column? column = null;
        int length = 0, width = 0;
        foreach (var table in tables)
        {
            if (column == null || length + table.Count >= Longest) (column, length, width) = (new Column(0), 0, Narrowest);
            else column.Add(new Space(30));
            if (length == 0) row.Add(column);
            length += table.Count + 1;
            column.Add(new Text(table.Heading, TextStyle.Heading), new Space(10));
            foreach (var (action, keys, words, onPad) in table)
            {
                column.Add(LineOf(table, action, keys, words, onPad));
                width = Math.Max(width, action.Length + words.Length + Letters * keys.Length);
            }
            column.Growing(width);
        }
        return row;
    }

    Row LineOf(KeyTable table, string action, Key[] keys, string words, string onPad)
    {
        var line = new Row(8) { new Text(action, TextStyle.Body).Growing() }.High(Line);
        foreach (var key in keys)
        {
            Element cap = CanMove(key) ? new KeyButton(key, Cap, table.Pad, Ask) : new KeyCap(key, Cap) { Layout = table.Pad };
            if (!table.IsOnPad(key)) ofBoard.Add(cap);
            line.Add(cap);
        }
        if (onPad == "" && !keys.Any(table.IsOnPad)) ofBoard.Add(line);
        if (words != "") Say(new(words, height: Cap), ofBoard);
        if (onPad != "") Say(new(onPad, isOfPad: true, Cap), ofPad);
        return line;

        void Say(NamedCap cap, List<Element> to)
        {
            line.Add(cap);
            to.Add(cap);
        }
    }

    /// <summary>Without these nobody would find his way back.</summary>
    static bool CanMove(Key key) => key is not (Key.Escape or Key.Enter or (>= Key.Up and <= Key.Right) or >= Key.MouseLeft);

    // ---- a new place ---------------------------------------------------------------------------------------------------

    protected override void Enabled() => World.Input.KeyChanged += Hear;

    protected override void Disabled()
    {
        World.Input.KeyChanged -= Hear;
        Forget();
    }

    void Ask(KeyButton button)
    {
        if (Screen.Hand == Hand.Pad) return;                        // its buttons stay where they are
        (asked, pressed) = (button, Key.None);
        button.IsWaiting = waiting.IsShown = true;
    }

    void Forget()
    {
        asked?.IsWaiting = false;
        asked = null;
        waiting.IsShown = false;
    }

    /// <summary>It counts when it is let go: whoever hits a wrong one presses another before.</summary>
    void Hear(KeyChange change)
    {
        if (asked is not { } button) return;
        if (change.IsDown) pressed = change.Key;
        else if (change.Key == pressed && CanMove(pressed)) Move(button.Means, pressed);
    }

    void Move(Key meant, Key other)
    {
        var keys = World.Input.Keys;
        string name = KeyCap.Words(keys.PlaceOf(other));
        keys.Move(meant, keys.PlaceOf(other));
        ControlSettings.Save();
        Forget();
        string? before = other == meant ? null : ActionOf(other);
        said.Value = before == null ? $"{name} it is." : $"{name} was \"{before}\". They have changed places.";
    }

    string? ActionOf(Key key)
    {
        foreach (var table in tables)
            foreach (var (action, keys, _, _) in table)
                if (keys.Contains(key)) return action;
        return null;
    }

    void Reset()
    {
        World.Input.Keys.Reset();
        ControlSettings.Save();
        said.Value = "All keys lie where they lay.";
    }
}
