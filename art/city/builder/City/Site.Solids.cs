namespace RooftopRedline.Art;

/// <summary>What bodies feel of all that is placed.</summary>
public sealed partial class Site
{
    const float Broad = 20, Small = 0.6f, Loose = 6;            // square metres; what covers more than the last never falls over
    const float Foot = 1.1f, Step = 0.2f, Head = 2.2f, Tower = 10;               // metres
    const float Stake = 0.38f, Tip = 0.95f;                 // metres from a cypress's middle to its solid sides, and what of it is thinner and lower than his waist

    readonly Dictionary<string, float> blocks = [];
    readonly Dictionary<string, (List<(Vector3 Low, Vector3 High)> Boxes, Vector3[] Heaps)> bulks = [];

    /// <summary>
    /// What stands fast is as solid as it looks, by several boxes; what can fall over has one, and so has a tree. Trees, lamps and parasols only block
    /// with their stem, huts and tanks as high as they are.
    /// </summary>
    public void Solid(string piece, Vector3 at, float facing, float scale = 1, int thing = -1)
    {
        var model = Kit.Piece(piece);
        if (piece is "ramp" or "gravel" or "rock" or "rock_large")
        {
            AddSlopes(model.Triangles.ToArray().Select(corner => model.Corners[corner].Position), at, facing, scale);
            return;
        }
        var stem = model.Corners.ToArray().Where(v => v.Position.Y < Foot).ToArray();
        if (stem.Length == 0) return;
        var (low, high) = (stem.Aggregate(new Vector3(99), (a, v) => Vector3.Min(a, v.Position)),
            stem.Aggregate(new Vector3(-99), (a, v) => Vector3.Max(a, v.Position)));
        float area = (high.X - low.X) * (high.Z - low.Z);
        if (piece == "cypress")
        {
            // Whoever runs at it brushes its leaves, and whoever has climbed it or comes down on it stands in its top, not in the air beside it.
            float half = Stake * scale;
            AddBox(at, facing, new(-half, 0, -half), new(half, model.Bounds.High.Y * scale - Tip, half), isHouse: false, thing);
            return;
        }
        bool isPlant = piece.StartsWith("bush", StringComparison.Ordinal);
        if (area > Broad && model.Bounds.High.Y > Tower)
        {
            // One walks between its legs. They may lean, so each is only as high as somebody who runs into it.
            foreach (var shape in Shapes.Faces(model))
                if (shape.Where(static corner => corner.Y < Foot).ToArray() is { Length: > 0 } foot && shape.Max(static corner => corner.Y) is > Step and var up)
                    AddBox(at, facing, foot.Aggregate(Vector3.Min) with { Y = 0 } * scale, foot.Aggregate(Vector3.Max) with { Y = Math.Min(up, Head) } * scale,
                        isHouse: false);
            return;
        }
        if (isPlant || area > Small && (thing < 0 || area * scale * scale > Loose))
        {
            if (!bulks.TryGetValue(piece, out var bulk))
            {
                var shapes = Shapes.Faces(model).ToLookup(IsHeap);
                bulks[piece] = bulk = (Bulk.Of([.. shapes[false]], isPlant ? 0 : 5), [.. shapes[true].SelectMany(static heap => heap)]);
            }
            foreach (var box in bulk.Boxes) AddBox(at, facing, box.Low * scale, box.High * scale, isHouse: false, isPlant ? thing : -1);
            AddSlopes(bulk.Heaps, at, facing, scale);
            return;
        }
        var top = high.X - low.X < 1 && high.Z - low.Z < 1 ? model.Bounds.High.Y
            : Math.Max(Math.Min(model.Bounds.High.Y, Math.Max(high.Y, 1)), HeightOfBlock(piece, area));
        AddBox(at, facing, new Vector3(low.X, Math.Max(low.Y, 0), low.Z) * scale, (high with { Y = top }) * scale, isHouse: false, thing);
    }

    /// <summary>Broad, high, and nowhere upright: one walks up on it.</summary>
    static bool IsHeap(Vector3[] shape)
    {
        const float upright = 0.3f;                         // of a normal
        var size = shape.Aggregate(Vector3.Max) - shape.Aggregate(Vector3.Min);
        return size.X * size.Z > Broad && size.Y > Head
            && shape.Chunk(3).All(face => Vector3.Cross(face[1] - face[0], face[2] - face[0]) is var normal && normal.Y > upright * normal.Length());
    }

    void AddSlopes(IEnumerable<Vector3> corners, Vector3 at, float facing, float scale)
    {
        foreach (var face in Placed(corners, at, facing, scale).Chunk(3))
            if (Vector3.Cross(face[1] - face[0], face[2] - face[0]).Y > 0) AddSlope(face);
    }

    /// <summary>How high those parts are that stand on the ground and cover most of it. A hut has no corners between floor and roof.</summary>
    float HeightOfBlock(string piece, float area)
    {
        if (blocks.TryGetValue(piece, out var known)) return known;
        return blocks[piece] = Shapes.Of(Kit.Piece(piece))
            .Where(part => part.Low.Y < 0.5f && part.High - part.Low is var size && size.X * size.Z > area * 0.6f)
            .Select(part => part.High.Y).DefaultIfEmpty().Max();
    }

    /// <summary>A box given by its corners in the thing's own axes.</summary>
    public void AddBox(Vector3 at, float facing, Vector3 low, Vector3 high, bool isHouse = true, int thing = -1)
    {
        var middle = (low + high) / 2;
        var flat = Beside(new Vector2(at.X, at.Z), facing, middle.X, middle.Z);
        boxes[GroundBuilder.CellOf(thing < 0 ? flat : new Vector2(at.X, at.Z))].Add(new SolidBox(new Vector3(flat.X, at.Y + middle.Y, flat.Y),
            high - low, facing, isHouse, thing));
    }

    /// <summary>Something slanted to walk on. Such a face is solid from one side only, so it always looks up.</summary>
    public void AddSlope(ReadOnlySpan<Vector3> corners)
    {
        var cell = slopes[GroundBuilder.CellOf(new Vector2(corners[0].X, corners[0].Z))];
        for (var i = 2; i < corners.Length; i++)
        {
            var (a, b, c) = (corners[0], corners[i - 1], corners[i]);
            cell.AddRange(Vector3.Cross(b - a, c - a).Y > 0 ? [a, b, c] : [a, c, b]);
        }
    }

    /// <summary>The floor of a balcony, or the top of a porch: its broadest level face.</summary>
    public void AddLedge(string piece, Vector3 at, float facing)
    {
        const float level = 0.99f, grain = 20;          // of a normal; heights are one within 5 cm
        var floor = Faces(Kit.Piece(piece), at, facing).Chunk(3)
            .Select(static face => (Face: face, Normal: Vector3.Cross(face[1] - face[0], face[2] - face[0])))
            .Where(face => face.Normal.Y > level * face.Normal.Length())
            .GroupBy(static face => MathF.Round(face.Face[0].Y * grain))
            .MaxBy(static faces => faces.Sum(static face => face.Normal.Y))!;
        foreach (var face in floor) ledges[GroundBuilder.CellOf(new Vector2(at.X, at.Z))].AddRange(face.Face);
    }

    /// <summary>A round tower, by shapes of its own: one to climb, ring by ring, and one on which nobody climbs.</summary>
    public void AddRound(string piece, Vector3 at, float facing)
    {
        smooth[GroundBuilder.CellOf(new Vector2(at.X, at.Z))].AddRange(Faces(Kit.Read(piece + "_smooth"), at, facing));
        AddRings(Kit.Read(piece + "_solid").Corners.ToArray().Select(static corner => corner.Position), at, facing);
    }

    /// <summary>Something round, by its corners around the place.</summary>
    public void AddRings(IEnumerable<Vector3> corners, Vector3 at, float facing)
    {
        const float seam = 0.02f;               // metres into the next ring: a hand feels nothing exactly between two
        int cell = GroundBuilder.CellOf(new Vector2(at.X, at.Z));
        var rings = (from corner in corners
                     group corner by MathF.Round(corner.Y, 2) into ring
                     orderby ring.Key
                     let radii = ring.Select(static p => new Vector2(p.X, p.Z).Length())
                     select (Height: ring.Key, Below: radii.Max(), Above: radii.Min())).ToArray();       // they differ on a ledge
        foreach (var (low, high) in rings.Zip(rings.Skip(1)))
            rounds[cell].Add(new SolidRound(at + Vector3.UnitY * (low.Height + high.Height) / 2, low.Above, high.Below,
                high.Height - low.Height + 2 * seam, facing));
    }

    static IEnumerable<Vector3> Faces(Mesh shape, Vector3 at, float facing)
        => Placed(shape.Triangles.ToArray().Select(corner => shape.Corners[corner].Position), at, facing);

    static IEnumerable<Vector3> Placed(IEnumerable<Vector3> corners, Vector3 at, float facing, float scale = 1)
        => from corner in corners
           let place = corner * scale
           let flat = Beside(new Vector2(at.X, at.Z), facing, place.X, place.Z)
           select new Vector3(flat.X, at.Y + place.Y, flat.Y);
}
