using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Money and gems; amounts count when they change.</summary>
public sealed class Wallet : Row
{
    readonly Counter money = new(0, TextStyle.Amount), gems = new(0, TextStyle.Amount);

    public Wallet(bool onGlass = false) : base(28)
    {
        Add(new Row(10) { new Icon("money", 34, onGlass ? Palette.Amber : Palette.Ochre), money });
        Add(new Row(10) { new Icon("gem", 34, onGlass ? Palette.Sky : Palette.Sea), gems });
    }

    protected override void Frame() => (money.Amount, gems.Amount) = (PlayerInfoManager.Money, PlayerInfoManager.Gems);
}
