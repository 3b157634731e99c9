namespace Game.Cars;

/// <summary>A diamond. Once taken it never comes back.</summary>
public sealed class DiamondProperties : Component
{
    public string diamondID = "";

    protected override void Created()
    {
        if (Saved.Int(SavedKeys.DiamondCollected(diamondID)) == 1) Object.Destroy();
    }
}
