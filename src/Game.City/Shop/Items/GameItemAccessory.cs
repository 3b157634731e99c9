namespace Game.Items;

/// <summary>Something that is put on the body and keeps its own shape.</summary>
public class GameItemAccessory : GameItemSkin
{
    public Template? ModelPrefab;

    public override bool SameParametrWithOther(object[] parametrs) => parametrs[0] == ModelPrefab;
}
