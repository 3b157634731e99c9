using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An amount with its coin or diamond.</summary>
public sealed class Price : Row
{
    public readonly Text Amount;

    /// <summary>The words may change later: a label of the game's own can be shown here.</summary>
    public Price(Text amount, bool isDiamonds = false, bool onGlass = false) : base(9)
    {
        Amount = amount;
        var ink = (isDiamonds, onGlass) switch { (true, true) => Palette.Sky, (true, _) => Palette.Sea, (_, true) => Palette.Amber, _ => Palette.Ochre };
        Add(new Icon(isDiamonds ? "diamond" : "money", MathF.Round(amount.Style.Size * 1.2f), ink), amount);
    }

    public Price(int amount, bool isDiamonds = false, bool onGlass = false) : this(new Text($"{amount:N0}", TextStyle.Strong), isDiamonds, onGlass) { }
}
