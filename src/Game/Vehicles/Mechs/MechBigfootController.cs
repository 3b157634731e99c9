namespace VantorGames.Mech;

/// <summary>On two legs it turns on the spot, by a quarter or a half.</summary>
public sealed class MechBigfootController : MechController
{
    const float turnBackInputValue = -0.8f;

    public Sound? toSideRotation, toBackRotation;

    float headingBefore, heading, shownHeading;         // degrees: after the last step but one, after the last, and in the last picture

    public override void Init(DrivableVehicle drivableVehicle)
    {
        base.Init(drivableVehicle);
        headingBefore = heading = shownHeading = Front;
        MechControlPanel.Instance.EnableToSideRotationButtons();
    }

    float Front => Angles.Heading(-drivableMech.Transform.Forward);

    protected override void Step()
    {
        if (IsInitialized) (headingBefore, heading) = (heading, Front);
        base.Step();
    }

    /// <summary>The view goes along, unless the mech turns to where one looks already.</summary>
    protected override void Frame()
    {
        if (!IsInitialized) return;
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        float now = Angles.Blend(headingBefore, heading, Clock.ShareOfStep), turn = Angles.Between(shownHeading, now);
        if (turn * Angles.Between(Angles.Heading(eye.Forward), now) > 0) eye.Rotation = Rotations.About(Vector3.UnitY, turn) * eye.Rotation;
        shownHeading = now;
    }

    protected override void Footsteps()
    {
        if (timerForSpecialSound <= 0 && (inputs.right90 || inputs.left90)) Say(toSideRotation);
        if (timerForSpecialSound <= 0 && inputs.move.Y <= turnBackInputValue) Say(toBackRotation);
        base.Footsteps();
    }
}
