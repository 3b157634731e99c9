/*
 * Puts the hero into LastDrivableVehicle and takes him out again, changing inVehicle along with
 * it. The two blending methods bring a body and its bones towards a sample pose, with tic as the
 * share of the way from the present pose.
 */
namespace Game.Character;

public sealed partial class PlayerInteractionsManager
{
    Transform? characterHips = null, driverHips = null;

    public Transform CharacterHips => characterHips!;
    public Transform DriverHips => driverHips!;

    /// <summary>He stands at the door: now he takes the vehicle.</summary>
    public void InteractionWithVehicle()
    {
        if (!InteractionsAllowed) return;
        RemoveObstacles();
        // LastDrivableVehicle must be set by now; there is no check here.
        LastDrivableVehicle!.Drive(Player);
        inVehicle = true;
    }

    public void DieInCar()
    {
        if (inVehicle) InstantExitVehicle(false);
    }

    public DrivableVehicle InstantExitVehicle(bool isTransformer)
    {
        var vehicle = LastDrivableVehicle!;
        vehicle.controller?.StopVehicle(inMoment: true);
        vehicle.GetOut();
        inVehicle = false;
        return vehicle;
    }

    public void MoveCharacterToSitPosition(Transform character, Transform sample, float tic)
    {
        // Both must hang under the same parent before blending, so that the character is carried
        // along with the sample.
        if (character.Object.Parent != sample.Object.Parent) character.Object.SetParent(sample.Object.Parent);
        character.Place(Blend.Linear(character.Position, sample.Position, tic), Blend.Round(character.Rotation, sample.Rotation, tic));
    }

    /// <summary>Bones are matched by their names.</summary>
    public void TweakingSkeleton(Transform character, Transform sample, float tic)
    {
        character.Rotation = Blend.Round(character.Rotation, sample.Rotation, tic);
        // The parent is turned before its children, because turning it later would carry them out
        // of their blended pose. A bone without a namesake in the sample is skipped with its whole
        // branch.
        foreach (var bone in character.Object.Children)
            if (sample.Object.Child(bone.Name) is { } other) TweakingSkeleton(bone.Transform, other.Transform, tic);
    }
}
