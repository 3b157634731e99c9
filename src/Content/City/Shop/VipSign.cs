using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How much of a regular he is, once he is one.</summary>
sealed class VipSign : Row
{
    readonly Text level = new("", TextStyle.Strong);

    public VipSign() : base(10)
    {
        this.On(Skin.Row).Padded(20, 8);
        Add(new Icon("crown", 26, Palette.Ochre), level);
        Add(new PlayerIntInfoDisplay { InfoType = PlayerInfoType.VipLvL, TextLink = level, m_Prefix = "VIP " });
    }

    protected override void Frame() => Alpha = PlayerInfoManager.VipLevel > 0 ? 1 : 0;
}
