namespace RooftopRedline.Content;

/// <summary>What all cars to own wear in common, so that one brush paints whichever is shown.</summary>
static class CarPaint
{
    public static readonly (string Own, string Shared)[] Shared =
    [
        ("paint_main", "CarMaterials/carpaint_main"), ("paint_hood", "CarMaterials/carpaint_hood"), ("paint_roof", "CarMaterials/carpaint_roof"),
        ("paint_spoiler", "CarMaterials/carpaint_spoiler"), ("windows_front", "CarMaterials/carpaint_windows"),
        ("windows_side", "CarMaterials/carpaint_windows_sideback"), ("rim", "CarMaterials/rim"), ("caliper", "CarMaterials/caliper"),
        ("tire_side", "CarMaterials/tire_side"),
    ];

    public static MovingModel Wear(MovingModel model)
    {
        foreach (var (own, shared) in Shared) model.Wear(own, World.Current.Graphics.Materials[shared]);
        return model;
    }
}
