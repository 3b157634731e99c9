using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The player's membership.</summary>
sealed class VipSign : Row
{
    readonly Text level = new("", TextStyle.Strong);

    public VipSign() : base(10)
    {
        this.On(Skin.Row).Padded(20, 8);
        Add(new Icon("crown", 26, Palette.Ochre), level);
        Add(new PlayerIntInfoDisplay { InfoType = PlayerInfoType.VipLvL, TextLink = level, m_Prefix = "VIP " });
    }
}
