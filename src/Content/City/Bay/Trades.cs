namespace RooftopRedline.Content;

/// <summary>What the shops of the city sell. It comes with their signs, and is seen on the shelves behind their windows.</summary>
static class Trades
{
    /// <summary>Numbered from 1, in the order of `rooms.glsl`.</summary>
    static readonly string[] all =
    [
        "bakery", "books", "flora", "vinyl", "barber", "gelato", "toys", "fruit", "tailor", "noodles", "tea", "bikes", "pizza", "hats", "maps", "fish",
    ];

    /// <summary>For each dress that of its house, or 0.</summary>
    public static byte[] OfHouses(CityMap city)
    {
        byte[] ofPieces = [.. city.Pieces.Select(static piece => (byte)(Array.FindIndex(all, trade => piece.Name == "goods_" + trade || piece.Name == "corner_" + trade) + 1))];
        byte[] ofHouses = new byte[city.Dresses.Length / CityMap.OwnMaterials.Length];
        foreach (var cell in city.Cells)
            foreach (ref readonly var thing in cell.Placements.AsSpan())
                if (ofPieces[thing.Piece] is > 0 and var trade) ofHouses[thing.Dress] = trade;
        return ofHouses;
    }
}
