namespace Game.Vehicle;

/// <summary>The materials of a vehicle that have its colour.</summary>
static class Paint
{
    public static readonly string[] Parts = ["paint", "paint_hood", "paint_roof", "paint_spoiler"];
}
