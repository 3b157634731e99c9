namespace Game.Cars;

/// <summary>Tyres for the rims that are on the car: the higher they are, the smaller is the rim within.</summary>
public sealed partial class MainGarageManager
{
    public SceneObject[] showingTires = [];

    const string TireScreen = "TYRES";

    public void OpenTires()
    {
        if (showingTires.Length == 0)
            showingTires = [.. World.Assets.FindAll<Template>("Wheels/Tires/Standard").Select(static tire => tire.Prototype)];
        TheManager.GetCurrentCarValues(false);
        OpenWheels(TireScreen, showingTires, TheManager.currentTireSizeID);
    }

    void UpdateShowingTire() => SetRimSize(ShownPart.partNo);
}
