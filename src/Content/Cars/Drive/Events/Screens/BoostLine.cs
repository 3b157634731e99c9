using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a diamond would buy now, below the board of a run. Without one it isn't there, and its key does nothing.</summary>
sealed class BoostLine : Row
{
    public BoostLine(Element sign, Text words, Text price, Action buy) : base(12)
    {
        this.On(Skin.Glass).Padded(new(14, 10, 22, 10)).Clickable(buy, Key.V).Hidden().Named("Boost");
        Add(sign, words, new Price(price, isDiamonds: true, onGlass: true), new KeyCap(Key.V));
    }

    protected override void Frame()
    {
        bool canPay = Saved.Int(SavedKeys.Diamond) > 0;
        (Alpha, Key) = (canPay ? 1 : 0, canPay ? Key.V : Key.None);
    }

    public static Text Words(string words = "") => new(words, TextStyle.Strong);
}
