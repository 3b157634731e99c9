using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the keys do. On the game's own buttons they stand as well.</summary>
public sealed class KeysPage : Row
{
    const int Longest = 13;                 // lines of a column, headings included

    public static readonly KeyTable Always = new("Always")
    {
        { "Map", Key.M }, { "Pause, back", Key.Escape }, { "Choose", Key.Enter }, { "Turn the page", Key.Q, Key.E }, { "Photograph", Key.F12 },
    };

    /// <param name="tables">All there are, if none is named.</param>
    public KeysPage(params KeyTable[] tables) : base(96)
    {
        Aside = 0;
        Column? column = null;
        int length = 0;
        foreach (var table in tables.Length > 0 ? tables : AllKeys.List)
        {
            if (column == null || length + table.Count >= Longest) (column, length) = (new Column(6).Growing(), 0);
            else column.Add(new Space(40));
            if (length == 0) Add(column);
            length += table.Count + 1;
            column.Add(new Text(table.Heading, TextStyle.Heading), new Space(14));
            foreach (var (action, keys, words) in table) column.Add(Line(action, keys, words));
        }
    }

    static Row Line(string action, Key[] keys, string words)
    {
        var line = new Row(8) { new Text(action, TextStyle.Body).Growing() }.High(56);
        foreach (var key in keys) line.Add(new KeyCap(key, 36));
        if (words != "") line.Add(new Element { new Text(words, TextStyle.SmallStrong).Centre() }.On(Skin.Key).Padded(new(12, 0, 12, 2)).High(36));
        return line;
    }
}
