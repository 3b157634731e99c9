namespace Game.Cars;

/// <summary>The lamps of a car, each group a switch.</summary>
public sealed class LensFlaresArray : Component
{
    public SceneObject brakelights = null!, headlights = null!, reverselights = null!, indicators = null!, backlights = null!;
}
