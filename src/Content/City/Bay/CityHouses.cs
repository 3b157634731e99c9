namespace RooftopRedline.Content;

/// <summary>The room that each house of the city takes, and what hangs on it: both give way together to whoever looks for the hero.</summary>
sealed class CityHouses
{
    const float Widest = 30;                // metres from a house's middle to what hangs on it
    const float Roof = 3.5f;                // metres, what people keep on it included

    readonly CityMap city;
    readonly StillHouse[][] ofCells;
    readonly ILookup<int, StillHouse> byNumber;

    public CityHouses(CityMap city)
    {
        this.city = city;
        ofCells = [.. city.Cells.Select(cell => Find(cell).ToArray())];
        byNumber = ofCells.SelectMany(static found => found).ToLookup(static house => house.Number);
    }

    public StillHouse[] In(int cell) => ofCells[cell];

    /// <summary>The number of the house to which a thing belongs, or 0. Wheels, cranes and masts have colours of their own, too, but no room.</summary>
    public int Of(Placement thing)
        => NumberOf(thing) is var number && byNumber[number].Any(house => Vector3.Distance(house.Middle.Level, thing.At.Level) < Widest) ? number : 0;

    /// <summary>Each house has colours of its own.</summary>
    static int NumberOf(in Placement thing) => thing.Dress == 0 ? 0 : thing.Dress % byte.MaxValue + 1;

    /// <summary>A house's roof stands in the middle of its box. What is solid of a landmark isn't all that one sees of it: porches and signs are beside that.</summary>
    IEnumerable<StillHouse> Find(CityCell cell)
    {
        var middles = cell.Placements.Where(static thing => thing.Dress > 0 && thing.Detail == Detail.Full).ToLookup(static thing => (thing.At.X, thing.At.Z));
        foreach (var box in cell.Boxes)
            if (box.IsHouse && middles[(box.Middle.X, box.Middle.Z)] is var stands && stands.Any())
                yield return WithRoof(stands.First(), box) with { Ridge = RidgeOf(stands) };
        foreach (var landmark in cell.Placements.Where(static thing => thing is { Dress: > 0, Detail: Detail.Large }))
            if (cell.Boxes.Where(box => box.IsHouse && IsStoreyOf(landmark, box)).ToArray() is [_, ..] storeys)
                yield return WithRoof(landmark, Join(storeys)) with { IsOnePiece = true };
        const float square = 0.85f;         // half the side of one that is as large as a circle, by its radius
        var towers = cell.Placements.Where(static thing => thing.Dress > 0 && thing.Detail == Detail.Large).ToLookup(static thing => (thing.At.X, thing.At.Z));
        foreach (var round in cell.Rounds)
            if (towers[(round.Middle.X, round.Middle.Z)] is var stands && stands.Any())
                yield return new(NumberOf(stands.First()), round.Middle, new(round.Below * square, round.Height / 2, round.Below * square), Quaternion.Identity)
                {
                    IsOnePiece = round.Middle.Y - round.Height / 2 <= stands.First().At.Y,           // its doors stand around its foot
                };
    }

    static StillHouse WithRoof(in Placement thing, in SolidBox body)
        => new(NumberOf(thing), body.Middle + Vector3.UnitY * Roof / 2, (body.Size + Vector3.UnitY * Roof) / 2, Rotations.About(Vector3.UnitY, body.Yaw));

    /// <summary>What stands on one another, as in a bell tower.</summary>
    static SolidBox Join(SolidBox[] storeys)
    {
        float low = storeys.Min(static box => box.Middle.Y - box.Size.Y / 2), high = storeys.Max(static box => box.Middle.Y + box.Size.Y / 2);
        return storeys[0] with { Middle = storeys[0].Middle with { Y = (low + high) / 2 }, Size = storeys[0].Size with { Y = high - low } };
    }

    bool IsStoreyOf(in Placement landmark, in SolidBox box)
    {
        const float most = 0.5f, beside = 4, low = 2;           // share of what one sees; metres
        var seen = city.Pieces[landmark.Piece].Bounds.Size * most;
        return Vector3.Distance(box.Middle.Level, landmark.At.Level) < beside && box.Size.X > seen.X && box.Size.Z > seen.Z && box.Size.Y > low;
    }

    float RidgeOf(IEnumerable<Placement> pieces)
        => pieces.Where(thing => city.Pieces[thing.Piece].Name.StartsWith("roof_tiled", StringComparison.Ordinal))
            .Select(thing => thing.At.Y + city.Pieces[thing.Piece].Bounds.High.Y).DefaultIfEmpty(float.NegativeInfinity).Max();
}
