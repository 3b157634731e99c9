using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Makes the scene object of one cell of the city. Far shapes always stand there; the rest belongs to the things, which come on near the hero.</summary>
sealed class CellBuilder(CityKit kit, int number)
{
    public const float BlockSize = CityMap.CellSize / 2;            // metres; what is drawn in full comes and goes by these squares

    readonly CityCell cell = kit.City.Cells[number];
    readonly Vector3 corner = new Vector3(number % CityMap.Side - CityMap.Side / 2f, 0, number / CityMap.Side - CityMap.Side / 2f) * CityMap.CellSize;
    readonly SceneObject things = new("Things", layer: Layers.SimpleStaticObject), shapes = new("Shapes", layer: Layers.SimpleStaticObject);

    public SceneObject Build()
    {
        things.Add(new CityObject { Middle = corner + new Vector3(CityMap.CellSize / 2, 0, CityMap.CellSize / 2) });
        new CellSolids(kit, cell, AddBlocks()).AddTo(things);
        AddFaces();
        return new($"Cell {number}") { Ground(), shapes, things };
    }

    /// <summary>Tells where each placement went.</summary>
    (StillBlock Block, int Piece)[] AddBlocks()
    {
        var places = new (StillBlock Block, int Piece)[cell.Placements.Length];
        var lines = FindLines();
        var rooms = kit.Houses.In(number).ToLookup(static house => SquareOf(house.Middle));
        foreach (var block in Enumerable.Range(0, places.Length).GroupBy(thing => SquareOf(cell.Placements[thing].At)))
        {
            var (west, south) = (block.Key.X * BlockSize, block.Key.Z * BlockSize);
            var (low, high) = (block.Min(thing => cell.Placements[thing].At.Y), block.Max(thing => cell.Placements[thing].At.Y));
            var area = new Box(new(west, low, south), new(west + BlockSize, high, south + BlockSize));
            var sorted = block.Where(thing => !IsBoat(thing) || cell.Placements[thing].Detail != Detail.Light)
                .ToLookup(thing => IsBoat(thing) || cell.Placements[thing].Detail is Detail.Plain or Detail.Simple or Detail.Large);
            var near = new StillBlock(area, [.. sorted[false].Select(thing => Piece(cell.Placements[thing], lines[thing]))]);
            var far = new StillBlock(area, [.. sorted[true].Select(thing => Piece(cell.Placements[thing], lines[thing]))]) { Near = near, Rooms = [.. rooms[block.Key]] };
            foreach (var (piece, thing) in sorted[false].Index()) places[thing] = (near, piece);
            foreach (var (piece, thing) in sorted[true].Index()) places[thing] = (far, piece);
            things.Add(near);
            shapes.Add(far);
        }
        return places;

        static (float X, float Z) SquareOf(Vector3 place) => (MathF.Floor(place.X / BlockSize), MathF.Floor(place.Z / BlockSize));

        // On open water nothing hides them, and one would see them come.
        bool IsBoat(int thing) => kit.KindOf(cell.Placements[thing]).IsBoat;
    }

    StillPiece Piece(in Placement thing, Vector3? line)
    {
        var kind = kit.KindOf(thing);
        var detail = kind.IsBoat ? Detail.Large : thing.Detail == Detail.Full && kind.IsTrimming ? Detail.Trimming : thing.Detail;
        return new(kit.MeshOf(thing), detail, thing.Matrix)
        {
            Height = thing.Height, Paints = thing.Dress == 0 ? null : kit.Dresses[thing.Dress], House = kit.Houses.Of(thing), Wares = kit.Wares[thing.Dress],
            GivesWay = kind.IsAiry, Counter = kind.Counter, IsStrung = kind.IsStrung, IsOverhang = kind.IsOverhang, Line = line,
        };
    }

    /// <summary>For each placement the first piece of its line, if it belongs to one. They follow each other from house to house.</summary>
    Vector3?[] FindLines()
    {
        const float next = 2.3f;            // metres from piece to piece
        var lines = new Vector3?[cell.Placements.Length];
        for (int i = 0; i < lines.Length; i++)
        {
            if (!kit.KindOf(cell.Placements[i]).IsLine) continue;
            bool goesOn = i > 0 && lines[i - 1] != null && Vector3.Distance(cell.Placements[i - 1].At, cell.Placements[i].At) < next;
            lines[i] = goesOn ? lines[i - 1] : cell.Placements[i].At;
        }
        return lines;
    }

    /// <summary>What is solid and no box. It costs nothing where nobody is, and hundreds of triangles are slow to take out and put in.</summary>
    void AddFaces()
    {
        if (cell.Slopes.Length > 0) shapes.Add(Faces(cell.Slopes));
        foreach (var round in cell.Rounds)
            shapes.Add(new SceneObject("Tower", round.Middle, new(0, round.Yaw, 0), layer: Layers.SimpleStaticObject)
            {
                new RoundCollider(round.Below, round.Above, round.Height),
            });
        var smooth = cell.Smooth.Chunk(3).ToLookup(IsFloor);
        if (smooth[false].Any())
            shapes.Add(new SceneObject("Smooth", layer: Layers.SimpleStaticObject) { Faces([.. smooth[false].SelectMany(static face => face)]), new SmoothWalls() });
        Vector3[] ledges = [.. cell.Ledges, .. FindCloth(), .. smooth[true].SelectMany(static face => face)];
        if (ledges.Length > 0)
        {
            var held = Faces(ledges);
            held.IsLedge = true;
            shapes.Add(held);
        }
        Vector3[] roofs = [.. FindPavilions()];
        if (roofs.Length > 0) shapes.Add(new SceneObject("Pavilions", layer: Layers.SimpleStaticObject) { Faces(roofs), new IgnoreCollision() });
    }

    static MeshCollider Faces(Vector3[] corners) => new(corners, [.. Enumerable.Range(0, corners.Length)]);

    /// <summary>Of a terrace, which stands out over the tower that carries it: whoever falls past its edge would hang there by his chest.</summary>
    static bool IsFloor(Vector3[] face)
    {
        const float level = 0.999f;         // of a normal
        return Vector3.Cross(face[1] - face[0], face[2] - face[0]).Normalized.Y > level;
    }

    /// <summary>The awnings of shops hold whoever comes down on them.</summary>
    IEnumerable<Vector3> FindCloth()
    {
        const float drop = 0.7f;            // metres from the wall to its edge
        foreach (var thing in cell.Placements)
        {
            if (thing.Detail != Detail.Full || !kit.KindOf(thing).IsAwning) continue;
            var (low, high) = kit.MeshOf(thing).Bounds;
            float edge = -low.Z > high.Z ? low.Z : high.Z;
            Vector3[] corners = [new(low.X, high.Y, 0), new(high.X, high.Y, 0), new(high.X, high.Y - drop, edge), new(low.X, high.Y - drop, edge)];
            var (a, b, c, d) = (At(0), At(1), At(2), At(3));
            foreach (var corner in Vector3.Cross(b - a, c - a).Y > 0 ? (Vector3[])[a, b, c, a, c, d] : [a, c, b, a, d, c]) yield return corner;

            Vector3 At(int i) => Vector3.Transform(corners[i], thing.Matrix);
        }
    }

    /// <summary>The roofs of bandstands: the plan only says what is solid where one walks.</summary>
    IEnumerable<Vector3> FindPavilions()
    {
        const float posts = 3;              // metres; all of them begin lower
        return from thing in cell.Placements
               where thing.Detail != Detail.Light && kit.KindOf(thing).IsBandstand
               from corner in kit.MeshOf(thing).FacesAbove(posts)
               select Vector3.Transform(corner, thing.Matrix);
    }

    SceneObject Ground()
    {
        var bounds = cell.Ground.Bounds;
        var area = new Box(corner with { Y = bounds.Low.Y }, new(corner.X + CityMap.CellSize, bounds.High.Y, corner.Z + CityMap.CellSize));
        var ground = new SceneObject("Ground", layer: Layers.Terrain)
        {
            new StillBlock(area, [new(cell.Ground, Detail.Ground, Matrix4x4.Identity), new(cell.Markings, Detail.Marking, Matrix4x4.Identity)]),
        };
        foreach (var floor in cell.Floors)
        {
            var part = new SceneObject(floor.Surface.ToString(), layer: Layers.Terrain);
            part.Add(new Footing(floor.Surface));
            part.Add(new MeshCollider(floor.Corners, floor.Triangles));
            if (floor.Surface == Surface.Road) part.Add(new AreaMark(Area.Road));
            ground.Add(part);
        }
        return ground;
    }
}
