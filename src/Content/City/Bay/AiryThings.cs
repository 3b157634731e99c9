namespace RooftopRedline.Content;

/// <summary>
/// Crowns, cloth, balconies, boats, containers, signs and what stands on roofs: no wall keeps the camera on this side of them, so they vanish when they are in its
/// way. So does whatever can be knocked over.
/// </summary>
static class AiryThings
{
    static readonly string[] onWalls = ["awning", "balcony", "porch", "cooler"];
    static readonly string[] strung = ["festoon", "bunting", "line"];

    static readonly string[] names =
    [
        "tree_", "palm", "pine_", "cypress", "pergola", "crown_fins", "cable_post", "aerial", "billboard", "roof_sign", "chimney", "vent", "stairs_hut",
        "water_tank", "air_unit", "air_plant", "solar_panels", "greenhouse", "deck_chairs", "telescope", "blade_", "balustrade", "metro_roof", "metro_sign",
        "bandstand", "container", "sail_boat", "motor_boat", "fishing_boat", .. onWalls, .. strung,
    ];

    public static bool Include(Mesh piece) => PieceKind.Begins(piece, names);
    public static bool HangsOnWall(Mesh piece) => PieceKind.Begins(piece, onWalls);

    /// <summary>From house to house: what has posts of its own stands over people who walk below.</summary>
    public static bool HangsAcross(Mesh piece) => PieceKind.Begins(piece, strung) && !piece.Name.EndsWith("_posts", StringComparison.Ordinal);
}
