namespace Game.Items;

/// <summary>How the shop shows and sells an item.</summary>
public sealed class ShopVariables
{
    public bool isDivision;                 // a shelf, which holds the items below its object
    public bool HideInShop;
    public int price;
    public bool gemPrice;                   // in gems, not in money
    public bool InstantEquip;
    public string Name = "", ItemIcon = "", Description = "";
    public int MaxAmount = 1;               // 0 for as many as one likes
    public int PerStackAmount = 1;          // for one purchase
    public int playerLvl = 1, VipLvl;       // needed to buy the first one
}
