namespace RooftopRedline.Content;

/// <summary>What waits in the garage has the colour in which the shop has shown it, whatever the street made of it before.</summary>
sealed class GaragePaint : Component
{
    public required ControlableObjectRespawner Garage;

    protected override void Step()
    {
        if (Garage.ControlledObject?.Find<DrivableVehicle>() is not { Tuning: true } vehicle) return;
        if (Fleet.ColourOf(Garage.ObjectPrefab) is { } colour && vehicle.GetVehicleColor() != colour) vehicle.Paint(colour);
    }
}
