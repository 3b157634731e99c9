/// <summary>Several things for one price.</summary>
public sealed class GameItemPack : GameItem
{
    public GameItem[] PackedItems = [];                     // given in this order

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == PackedItems;
}
