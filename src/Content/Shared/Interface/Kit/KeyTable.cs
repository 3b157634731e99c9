using System.Collections;

namespace RooftopRedline.Content;

/// <summary>What the keys do in one situation, for the settings. It stands beside the buttons that bear these keys.</summary>
public sealed class KeyTable(string heading, PadLayout? layout = null) : IEnumerable<(string Action, Key[] Keys, string Words, string OnPad)>
{
    readonly List<(string Action, Key[] Keys, string Words, string OnPad)> lines = [];

    PadLayout? pad;

    public string Heading => heading;
    public int Count => lines.Count;

    public void Add(string action, params Key[] keys) => lines.Add((action, keys, "", ""));

    /// <summary>For what is no key, nor a button of the gamepad.</summary>
    public void Add(string action, string words, string onPad = "") => lines.Add((action, [], words, onPad));

    /// <summary>What a gamepad does here: of a button's keys the first that this table has.</summary>
    public PadLayout Pad => pad ??= Narrow(layout ?? PadLayout.Menu);

    public bool IsOnPad(Key key) => Pad.ButtonOf(key) != PadButtons.None || Gamepad.WayOf(key) != Vector2.Zero;

    PadLayout Narrow(PadLayout whole)
    {
        var (narrow, all) = (new PadLayout(), lines.SelectMany(static line => line.Keys).ToArray());
        foreach (var (button, keys) in whole)
            if (Array.Find(keys, all.Contains) is var key and not Key.None) narrow.Add(button, key);
        foreach (var (_, keys, _, _) in lines)     // what has no button to itself takes turns on one
            if (!keys.Any(key => narrow.ButtonOf(key) != PadButtons.None || Gamepad.WayOf(key) != Vector2.Zero))
                foreach (var key in keys)
                    if (whole.ButtonOf(key) is var button and not PadButtons.None) narrow.Add(button, key);
        return narrow;
    }

    public IEnumerator<(string Action, Key[] Keys, string Words, string OnPad)> GetEnumerator() => lines.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => lines.GetEnumerator();
}
