namespace Game.Items;

/// <summary>Anything that the player can buy, be given or put to use. Saved games know it by its number.</summary>
public class GameItem : Component
{
    public int ID;
    public ItemsTypes Type;
    public ShopVariables ShopVariables = new();

    public virtual bool CanBeBought => true;
    public virtual bool CanBeEquiped => true;

    /// <summary>The registry has found it, perhaps for the second time.</summary>
    public virtual void Init() { }

    /// <summary>The player looks at it in the shop.</summary>
    public virtual void UpdateItem() { }

    public virtual void OnBuy() { }

    /// <summary>Whether it is the item for a weapon, a kind of rounds, a model.</summary>
    public virtual bool SameParametrWithOther(object[] parametrs) => false;
}
