namespace Game.Cars;

/// <summary>Puts the marker of a shop over its door.</summary>
public sealed class ShopIconSpawner : Component
{
    public string iconNameToSpawn = "";

    protected override void Created() => InstantiateIcon();

    public void InstantiateIcon() => Object.AddIcon("Misc/" + iconNameToSpawn);
}
