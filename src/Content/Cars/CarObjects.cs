namespace RooftopRedline.Content;

/// <summary>What the car game asks for by its path, gathered from its rooms.</summary>
static class CarObjects
{
    public static Template[] List =>
    [
        .. OwnCars.Templates,
        .. WheelParts.Templates,
        .. BodyParts.Templates,
        .. CarKit.Templates,
        Exhausts.Puff,
        .. DrivingPlaces.Templates,
        .. EventObjects.Templates,
        .. DriveMaps.Templates,
    ];
}
