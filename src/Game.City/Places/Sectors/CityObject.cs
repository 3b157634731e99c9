namespace Game.GlobalComponent;

/// <summary>Comes and goes with the cell of the city in which it stands.</summary>
public sealed class CityObject : Component
{
    public Vector3 Middle;                  // as seen from the object: what is merged from many things stands around it
}
