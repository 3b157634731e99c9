namespace RooftopRedline.Content;

/// <summary>What a piece's name tells of it. The city has fifty thousand things, and each would ask again.</summary>
sealed class PieceKind(Mesh piece, bool isTrimming, bool isLoose)
{
    /// <summary>It has no plain twin, such as signs and whatever stands on roofs.</summary>
    public readonly bool IsTrimming = isTrimming;

    /// <summary>No wall keeps the camera on this side of it.</summary>
    public readonly bool IsAiry = isLoose || AiryThings.Include(piece);

    public readonly bool IsStrung = AiryThings.HangsAcross(piece), IsOverhang = AiryThings.HangsOnWall(piece) || Begins(piece, "bandstand");
    public readonly bool IsBoat = piece.Name.EndsWith("_boat", StringComparison.Ordinal);
    public readonly bool IsLine = Begins(piece, "line"), IsAwning = Begins(piece, "awning"), IsSign = Begins(piece, "roof_sign", "billboard");
    public readonly bool IsTree = Begins(piece, "tree_", "palm", "pine_", "cypress"), IsContainer = Begins(piece, "container"), IsBush = Begins(piece, "bush");
    public readonly bool IsBandstand = Begins(piece, "bandstand");
    public readonly bool IsRail = piece.Name is "rail" or "balustrade";

    /// <summary>Posts, a table and benches, which stand and fall together.</summary>
    public readonly bool IsSeating = Begins(piece, "pergola", "playground"), IsRoofGarden = Begins(piece, "roof_garden");

    /// <summary>Metres, of a market stall with its crates, and of a bandstand with its rails.</summary>
    public readonly float Counter = Begins(piece, "market_stall") ? 1.25f : Begins(piece, "bandstand") ? 1.75f : 0;

    public static PieceKind[] Of(CityMap city)
    {
        var plain = city.Cells.SelectMany(static cell => cell.Placements).Where(static thing => thing.Detail == Detail.Plain)
            .Select(thing => city.Pieces[thing.Piece].Name).ToHashSet();
        var loose = city.Cells.SelectMany(FindLoose).ToHashSet();
        return [.. city.Pieces.Select((piece, i) => new PieceKind(piece, !plain.Contains(piece.Name) && !plain.Contains(piece.Name + "_far"), loose.Contains(i)))];
    }

    /// <summary>Whatever can be knocked over, in both of its shapes.</summary>
    static IEnumerable<int> FindLoose(CityCell cell)
        => from box in cell.Boxes where box.Thing >= 0
           from look in Enumerable.Range(box.Thing, CellSolids.PropLooks) select (int)cell.Placements[look].Piece;

    public static bool Begins(Mesh piece, params string[] starts) => Array.Exists(starts, start => piece.Name.StartsWith(start, StringComparison.Ordinal));
}
