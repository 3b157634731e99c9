namespace Game.Cars;

/// <summary>Tyres for the rims that are on the car: the higher they are, the smaller is the rim within.</summary>
public sealed class TireChange : WheelChange
{
    public TireChange(MainGarageManager garage) : base(garage)
    {
        Title = "TYRES";
        Help = "The higher the tyre, the smaller the rim in it. Grip is something else: that is among the upgrades.";
    }

    public override string Background => TheManager.currentRimID;

    protected override void Begin()
    {
        base.Begin();
        List("Wheels/Tires/Standard", TheManager.currentTireSizeID);
    }

    public override void ShowEntry()
    {
        TheManager.currentTireSizeID = Shown.partNo;
        base.ShowEntry();
    }
}
