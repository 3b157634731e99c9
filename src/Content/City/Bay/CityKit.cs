namespace RooftopRedline.Content;

/// <summary>What all cells of the city are built from. Other threads build them, and have no world to ask.</summary>
sealed class CityKit(CityMap city, PropFamilies families)
{
    readonly PieceKind[] kinds = PieceKind.Of(city);

    public readonly CityMap City = city;
    public readonly PropFamilies Families = families;
    public readonly CityHouses Houses = new(city);

    /// <summary>By the number of a dress: what a house paints in its own colours, and what its shop sells.</summary>
    public readonly (string Material, Colour Colour)[][] Dresses = [.. city.Dresses.Chunk(CityMap.OwnMaterials.Length).Select(Mix)];
    public readonly byte[] Wares = Trades.OfHouses(city);

    public PieceKind KindOf(in Placement thing) => kinds[thing.Piece];
    public Mesh MeshOf(in Placement thing) => City.Pieces[thing.Piece];

    static (string, Colour)[] Mix(uint[] colours) => [.. CityMap.OwnMaterials.Zip(colours.Select(Colour.FromHex))];
}
