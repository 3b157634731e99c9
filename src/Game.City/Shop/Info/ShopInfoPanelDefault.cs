using RooftopRedline.Engine.Ui;

namespace Game.Shop;

/// <summary>With the sign of the thing, and small print that slides in when somebody asks for it.</summary>
public class ShopInfoPanelDefault : ShopInfoPanel
{
    public Icon m_Icon = null!;
    public Element m_FullInfoPanel = null!;
    public Element m_More = null!, m_Arrow = null!;         // what is pressed for it, and the arrow in there, which turns
    public Text? m_FullInfoText;                            // those who have no labels of their own there
    public float m_AnimationTime = 0.3f;                    // seconds

    const float Aside = 50;                                 // from where it slides in

    bool m_ExpandFullInfo;

    public override void ShowInfo(GameItem item)
    {
        Expand(false, 0);
        base.ShowInfo(item);
        m_Icon.Sign = item.ShopVariables.ItemIcon;
        if (m_FullInfoText == null) return;
        Write(m_FullInfoText, string.Join('\n', FullInfo(item)));
        m_More.IsShown = m_FullInfoText.Value != "";
    }

    public override void Hide()
    {
        base.Hide();
        Expand(false, 0);
    }

    /// <summary>Line by line; whoever has nothing to add shows no arrow.</summary>
    protected virtual IEnumerable<string> FullInfo(GameItem item)
        => item is GameItemPack pack
        ? pack.PackedItems.Select(static thing => Fact(thing.ShopVariables.Name, $"{thing.ShopVariables.PerStackAmount}")) : [];

    public void ShowFullInfoToggle() => Expand(!m_ExpandFullInfo, m_AnimationTime);

    void Expand(bool isExpanded, float seconds)
    {
        m_ExpandFullInfo = isExpanded;
        float share = isExpanded ? 1 : 0;
        m_FullInfoPanel.IsTouchable = isExpanded;
        m_FullInfoPanel.Play(Motion.Alpha, null, share, seconds).Play(Motion.Across, null, (1 - share) * Aside, seconds);
        m_Arrow.Play(Motion.Angle, null, share * 180, seconds);
    }
}
