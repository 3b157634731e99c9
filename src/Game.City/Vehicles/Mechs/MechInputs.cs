namespace Game.Mech;

/// <summary>What the hero wants of his mech in one step.</summary>
public struct MechInputs
{
    public Vector3 camMove;
    public Vector2 move;                                // to the right and ahead, from -1 to 1
    public Vector3 lookPos;
    public bool right90, left90, rotate180, fire;
}
