namespace Game.Items;

/// <summary>Anything that the player can buy, be given or put to use. Saved games know it by its number.</summary>
public class GameItem : Component
{
    public int ID;                                          // 0 means an empty slot everywhere
    public ItemsTypes Type;
    public ShopVariables ShopVariables = new();
    public PreviewVariables PreviewVariables = new();

    public virtual bool CanBeBought => true;
    public virtual bool CanBeEquiped => true;

    /// <summary>The registry has found it, perhaps for the second time.</summary>
    public virtual void Init() { }

    /// <summary>The player looks at it in the shop.</summary>
    public virtual void UpdateItem() { }

    /// <summary>The player has received it, paid for or not.</summary>
    public virtual void OnBuy() { }

    public virtual void OnEquip() { }
    public virtual void OnUnequip() { }

    /// <summary>
    /// This hero wears it, carries it or has it ready; also after each start of the game. An effect of its own begins here. Somebody else may stand in
    /// for him meanwhile.
    /// </summary>
    public virtual void OnEquip(Player hero) => OnEquip();

    /// <summary>He has put it away.</summary>
    public virtual void OnUnequip(Player hero) => OnUnequip();

    /// <summary>Whether it is the item for a weapon, a kind of rounds, a model.</summary>
    public virtual bool SameParametrWithOther(object[] parametrs) => false;
}
