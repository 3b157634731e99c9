using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelSkin : ShopInfoPanel
{
    public required Template m_StatViewPrefab;              // with a `StatView`
    public required Element m_StatViewHolder;
    public required StatIconList m_StatDefenitions;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        m_StatViewHolder.Object.Empty();
        if (item is not GameItemSkin skin) return;
        foreach (var attribute in skin.StatAttributes)
        {
            var view = m_StatViewPrefab.Build();
            view.Get<StatView>().Show(m_StatDefenitions.GetDefinition(attribute.StatType), attribute.GetStatValue);
            m_StatViewHolder.Add(view);
        }
    }
}
