using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>What the player still lacks to buy the chosen thing.</summary>
public sealed class ShopInfoRequirementPanel : Component
{
    public required Element m_Panel, m_VIPObject, m_LvlObject, m_SeparatorObject;       // the last one between the others
    public required Text m_VIPText, m_LvlText;

    const float Time = 0.25f;                               // seconds
    const float Above = 50;                                 // units from where it comes down

    public void ShowItemRequirement(GameItem item, bool isAvailable)
    {
        var terms = item.ShopVariables;
        bool vipLow = !isAvailable && PlayerInfoManager.VipLevel < terms.VipLvl, levelLow = !isAvailable && PlayerInfoManager.Level < terms.playerLvl;
        float share = vipLow || levelLow ? 1 : 0;
        m_Panel.IsTouchable = share > 0;
        m_Panel.Play(Motion.Alpha, null, share, Time).Play(Motion.Up, null, (1 - share) * Above, Time);
        if (!vipLow && !levelLow) return;                   // it fades out as it was
        (m_VIPObject.IsShown, m_LvlObject.IsShown, m_SeparatorObject.IsShown) = (vipLow, levelLow, vipLow && levelLow);
        m_VIPText.Value = $"VIP - {terms.VipLvl}";
        m_LvlText.Value = $"LVL - {terms.playerLvl}";
    }

    public void JumpToVIP() => ShopManager.Instance!.ActivateVipPanel(true);
    public void JumpToExp() => ShopManager.Instance!.ActivateLevelPanel(true);
}
