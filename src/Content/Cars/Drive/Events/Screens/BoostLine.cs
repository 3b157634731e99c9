using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a diamond would buy now, below the board of a run. Nobody is told of it on his first day, or without a diamond.</summary>
sealed class BoostLine : Row
{
    public BoostLine(Element sign, Text words, Text price, Action buy) : base(12)
    {
        this.On(Skin.Glass).Padded(new(14, 10, 22, 10)).Clickable(buy, Key.V).Hidden().Named("Boost");
        Add(sign, words, new Price(price, isGems: true, onGlass: true), new KeyCap(Key.V));
    }

    protected override void Frame() => Alpha = Saved.Int(SavedKeys.Diamond) > 0 && !TimeManager.IsFirstDay ? 1 : 0;

    public static Text Words(string words = "") => new(words, TextStyle.Strong);
}
