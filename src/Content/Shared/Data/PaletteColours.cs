using System.Globalization;
using System.Text.Json;

namespace RooftopRedline.Content;

/// <summary>The colours of the whole world by the names that artists and designers use.</summary>
public static class PaletteColours
{
    static readonly PerWorld<Dictionary<string, Colour>> known = new(static ()
        => JsonSerializer.Deserialize<Dictionary<string, string>>(World.Current.Assets.Get<string>("Config/palette"))!
            .ToDictionary(static entry => entry.Key, static entry => Colour.FromHex(uint.Parse(entry.Value.AsSpan(1), NumberStyles.HexNumber))));

    public static Colour? Find(string name) => known.Value.TryGetValue(name, out var colour) ? colour : null;
}
