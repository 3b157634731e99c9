namespace Game.Cars;

/// <summary>A diamond. Once taken it never comes back.</summary>
public sealed class DiamondProperties : Component
{
    public string diamondID = "";

    protected override void Created()
    {
        if (Saved.Int(SavedKeys.DiamondCollected(diamondID)) != 1) return;
        Object.IsOn = false;                // at once, or a car that begins there would take it anew
        Object.Destroy();
    }
}
