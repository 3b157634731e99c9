using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Money and diamonds as they are stored.</summary>
sealed class DriveWallet : Row
{
    readonly Counter cash = new(0, TextStyle.Amount) { Plain = 999 }, diamonds = new(0, TextStyle.Amount);

    public DriveWallet() : base(28)
    {
        Add(new Row(10) { new Icon("money", 34, Palette.Amber), cash });
        Add(new Row(10) { new Icon("diamond", 34, Palette.Sky), diamonds });
    }

    /// <summary>It counts only what he wins before it. What a card has counted up would seem to be lost again.</summary>
    protected override void Enabled()
    {
        cash.Show(Saved.Int(SavedKeys.Cash));
        diamonds.Show(Saved.Int(SavedKeys.Diamond));
    }

    protected override void Frame() => (cash.Amount, diamonds.Amount) = (Saved.Int(SavedKeys.Cash), Saved.Int(SavedKeys.Diamond));
}
