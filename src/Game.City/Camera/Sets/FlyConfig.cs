namespace Game.Character;

/// <summary>The numbers of the camera behind a hero on his rope or wings. Its pitch is that of the flight.</summary>
public sealed class FlyConfig : ChaseConfig
{
    protected override void BuildSets() => AddChaseSets(hasOwnPitch: false, "Glide");
}
