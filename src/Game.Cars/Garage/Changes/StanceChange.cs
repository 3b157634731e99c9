/*
 * Sets how high the body stands and how far the wheels lean. Begin shows the values of
 * CarAssembly.Stance in the setter, Store saves what the setter holds, and Leave applies
 * CarAssembly.Stance to the suspension again.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>How low a car stands, and how far its wheels lean in.</summary>
public sealed class StanceChange : Change
{
    public StanceChange(MainGarageManager garage) : base(garage)
    {
        (Title, View, CloseUp) = ("TUNING STANCE", new(-140, -4.5f, 0.2f, 0, 5), new(CarPart.Wheel, 4, -0.05f));
        Help = "Height is how far the body stands above its wheels. Camber leans the wheels in at their top. Both are for the eye.";
    }

    public override Element[] Tools => [Bench.tuningStanceParent];
    public override bool IsPart => true;
    public override int Price => Career.partPrice(300);
    /// <summary>
    /// A height of 0.123 counts as 12 and a camber of 4.4 as 4, so smaller moves make no new look.
    /// </summary>
    protected override object Look => (Percent(Set.Height), MathF.Round(Set.Camber));            // centimetres and degrees, as they are shown

    TuningStanceSetter Set => Bench.tuningStanceSetter;

    protected override void Begin()
    {
        // Takes out any steering, so that it doesn't mix with the lean one is looking at.
        TheManager.kerv_controller.steerInput = 0;
        Set.Show(CarAssembly.Stance.Camber, CarAssembly.Stance.Height);
    }

    public override void Store()
    {
        Save(SavedKeys.CurrentCamberValue, Set.Camber);
        Save(SavedKeys.CurrentSuspensionHeightValue, Set.Height);
    }

    public override void Leave()
    {
        TheManager.kerv_controller.steerInput = 0;
        CarAssembly.SetSuspension(CarAssembly.Stance.Camber, CarAssembly.Stance.Height);
    }
}
