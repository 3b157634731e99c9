using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Nobody loses what he has bought: the map shows where he has left it, and once it is wrecked, sunk or gone, another one waits for him at the garage.
/// </summary>
sealed class OwnVehicle(ControlableObjectRespawner garage) : Component
{
    const float LooksEvery = 1, ComesAfter = 10;        // seconds
    const float Away = 12;                              // metres from its place

    readonly SceneObject mark = new("Own vehicle", isOn: false)
    {
        new MarkForMiniMap
        {
            IconImage = CityMarks.OwnVehicle, ArrowImage = CityMarks.OwnVehicle, Color = Palette.Teal, SortLayer = 1, FullMapArrow = false,
            NotFullMapVisibleRange = 200,
        },
    };
    float missing;                                      // seconds

    protected override void Started()
    {
        Object.Add(mark);
        Every(LooksEvery, Look);
    }

    void Look()
    {
        var vehicle = garage.GetControlledObject();
        bool isLeft = vehicle != null && !PlayerManager.Instance.Player.Object.IsWithin(vehicle);
        mark.IsOn = isLeft && Vector3.Distance(vehicle!.Transform.Position, garage.Transform.Position) > Away;
        if (mark.IsOn) mark.Transform.Position = vehicle!.Transform.Position;
        bool isLost = isLeft ? vehicle!.Get<DrivableVehicle>().DeepInWater : vehicle == null && garage.IsActive;
        missing = isLost ? missing + LooksEvery : 0;
        if (missing < ComesAfter) return;
        missing = 0;
        PoolManager.Instance.ReturnToPool(vehicle);
        GarageManager.Instance?.ResetVehicle();
    }
}
