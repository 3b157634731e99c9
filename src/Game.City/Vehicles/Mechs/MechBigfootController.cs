namespace VantorGames.Mech;

/// <summary>On two legs it turns on the spot, by a quarter or a half.</summary>
public sealed class MechBigfootController : MechController
{
    const float turnBackInputValue = -0.8f;

    public Sound? toSideRotation, toBackRotation;

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        MechControlPanel.Instance.EnableToSideRotationButtons();
    }

    protected override void Footsteps()
    {
        if (timerForSpecialSound <= 0 && (inputs.right90 || inputs.left90)) Say(toSideRotation);
        if (timerForSpecialSound <= 0 && inputs.move.Y <= turnBackInputValue) Say(toBackRotation);
        base.Footsteps();
    }
}
