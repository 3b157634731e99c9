/*
 * Shows what a thing to wear adds: a bar for each stat, and small print with the exact figures and
 * what it would replace. The base ShowInfo asks FullInfo for that print, so the text is written
 * before the bars are built. The bars are made from the template again for each item shown.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Shop;

public sealed class ShopInfoPanelSkin : ShopInfoPanelDefault
{
    public required Template m_StatViewPrefab;              // with a `StatView`
    public required Element m_StatViewHolder;
    public required StatIconList m_StatDefenitions;

    public override void ShowInfo(GameItem item)
    {
        base.ShowInfo(item);
        // Emptied before the type check, or the last skin's bars would stay under an item that
        // isn't one.
        m_StatViewHolder.Object.Empty();
        if (!Is(item, out GameItemSkin? skin, "Пытался показать инфо о скине для неизвестного типа предмета.")) return;
        foreach (var attribute in skin.StatAttributes)
        {
            var view = m_StatViewPrefab.Build();
            view.Get<StatView>().Show(m_StatDefenitions.GetDefinition(attribute.StatType), attribute.GetStatValue);
            m_StatViewHolder.Add(view);
        }
    }

    /// <summary>Exact figures, and what can't be worn together with it.</summary>
    protected override IEnumerable<string> FullInfo(GameItem item)
    {
        if (item is not GameItemSkin skin) yield break;
        foreach (var attribute in skin.StatAttributes)
            yield return Fact(m_StatDefenitions.GetDefinition(attribute.StatType).ShowedName, Amount(attribute));
        if (StuffManager.AlredyEquiped(item)) yield break;
        // A worn thing that is reported twice is still named once.
        foreach (var worn in StuffManager.GetSkinConflicts(item).Distinct()) yield return Fact("Takes off", worn.ShopVariables.Name);
    }

    static string Amount(StatAttribute attribute)
    {
        // These three are plain amounts, the rest are shares: 25 of Health reads +25, 0.15 of
        // another stat reads +15%.
        bool isShare = attribute.StatType is not (StatsList.Health or StatsList.HealthRegeneration or StatsList.Stamina);
        return isShare ? $"+{attribute.GetStatValue * 100:0.#}%" : $"+{attribute.GetStatValue:0.#}";
    }
}
