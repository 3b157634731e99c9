namespace Game.Cars;

/// <summary>Names what the drive does when the car comes here, and when it leaves.</summary>
public sealed class InteractiveTrigger : Component
{
    public string voidEnterName = "", voidExitName = "";
}
