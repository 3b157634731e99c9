namespace Game.Character;

/// <summary>What a sensor finds below and around it.</summary>
public struct SurfaceStatePack
{
    public bool AboveGround, AboveWater, InWater;
}
