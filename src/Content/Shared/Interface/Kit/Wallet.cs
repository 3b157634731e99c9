using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Money and gems; amounts count when they change. Over a running game they are written in few letters, where one buys to the coin.
/// </summary>
public sealed class Wallet : Row
{
    readonly Counter? money, gems;

    public Wallet(bool onGlass = false) : base(28)
    {
        if (!onGlass) (money, gems) = (new(0, TextStyle.Amount), new(0, TextStyle.Amount));
        Add(new Row(10) { new Icon("money", 34, onGlass ? Palette.Amber : Palette.Ochre), money ?? Short(PlayerInfoType.Money) });
        Add(new Row(10) { new Icon("gem", 34, Palette.Rose), gems ?? Short(PlayerInfoType.Gems) });
    }

    static Text Short(PlayerInfoType type)
    {
        var amount = new Text("", TextStyle.Amount).Named(type.ToString());
        amount.Add(new PlayerIntInfoDisplay { InfoType = type, TextLink = amount });
        return amount;
    }

    /// <summary>Whoever opens the shop hasn't earned anything just now.</summary>
    protected override void Enabled()
    {
        money?.Show(PlayerInfoManager.Money);
        gems?.Show(PlayerInfoManager.Gems);
    }

    protected override void Frame()
    {
        money?.Amount = PlayerInfoManager.Money;
        gems?.Amount = PlayerInfoManager.Gems;
    }
}
