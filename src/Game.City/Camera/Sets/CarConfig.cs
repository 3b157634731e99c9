namespace Game.Character;

/// <summary>The numbers of the camera behind everything that is driven.</summary>
public sealed class CarConfig : ChaseConfig
{
    protected override void BuildSets() => AddChaseSets(hasOwnPitch: true, "Bike", "Tank", "Helicopter");
}
