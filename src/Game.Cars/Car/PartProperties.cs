namespace Game.Cars;

/// <summary>A part that one can choose: a rim, a tyre, a hood.</summary>
public sealed class PartProperties : Component
{
    public string partNo = "", name = "";
    public int price;
}
