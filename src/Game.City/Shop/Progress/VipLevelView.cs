using RooftopRedline.Engine.Ui;

namespace Game.UI;

/// <summary>One step of a ladder, of levels or of memberships, and what it brings.</summary>
public sealed class VipLevelView : Component
{
    public required Element Card, m_UnlockedItemsHolder, m_UnlockedItemsContent;
    public required Text m_VipLevelLabel, m_MoneyBonusLabel, m_ExpBonusLabel;

    /// <summary>The signs of what can be bought from then on.</summary>
    public void ShowUnlocked(Func<ShopVariables, bool> isUnlocked, Template signTemplate, int most = int.MaxValue)
    {
        List<GameItem> unlocked = [.. from item in ItemsManager.Instance.Items.Values
                                      where item.ShopVariables is { isDivision: false, HideInShop: false } && isUnlocked(item.ShopVariables)
                                      select item];
        m_UnlockedItemsHolder.IsShown = unlocked.Count > 0;
        m_UnlockedItemsContent.Object.Empty();
        foreach (var item in unlocked.Take(most))
        {
            var sign = signTemplate.Build();
            sign.Get<Icon>().Sign = item.ShopVariables.ItemIcon;
            m_UnlockedItemsContent.Add(sign);
        }
        if (unlocked.Count > most) m_UnlockedItemsContent.Add(new Text($"+{unlocked.Count - most}", TextStyle.Strong));
    }
}
