/// <summary>Something that covers a part of the body.</summary>
public sealed class GameItemClothes : GameItemSkin
{
    public string SkinMesh = "";                            // the cut
    public Colour[] SkinMaterials = [];                     // from the largest part to the smallest
    public GameItemAccessory[] RelatedAccesories = [];      // put on and taken off together with it
    public bool HideByDefault;                              // in place of nothing at all
}
