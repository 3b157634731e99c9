/*
 * Collapses the edges of meshes and hangs the result on each mesh as its Thin, if that saves
 * enough triangles. AddTwins does so in parallel, first for the ground of the cells, then for the
 * pieces of large things and boats. For each mesh a Shape joins corners by position and sums up
 * the planes of faces and borders once; then Shrink runs pass after pass until nothing moves, and
 * Finish makes a new mesh of what is left. Places keep their coordinates: only the indices in
 * spots change, and planes are handed on with them, so distances are still taken from the first
 * shape.
 */
namespace RooftopRedline.Art;

/// <summary>
/// The same shape in fewer triangles, for where nobody sees a kerb: edges shrink to one of their ends while all faces that meet there stay within
/// a hand's breadth of where they were. Where it ends or its colour changes it stays more exact.
/// </summary>
static class Thinned
{
    /// <summary>
    /// With a tolerance of 0.1 a border may end up 0.033 m off: at 0.04 it counts as 0.12 and the
    /// move is refused.
    /// </summary>
    const double Exact = 3;                 // times as near to where they were stay edges of colours
    /// <summary>
    /// That is 60 degrees, measured against the face as it stands before each single move.
    /// </summary>
    const float Upright = 0.5f;             // a cosine: no face may turn further

    const float GroundTolerance = 0.25f, Tolerance = 0.1f;      // metres; ground is thin from twice as far
    /// <summary>
    /// Of 1000 triangles at most 799 may be left, or Thin stays as it was.
    /// </summary>
    const float WorthIt = 0.8f;             // of its triangles

    /// <summary>For the ground, and for whatever has no plain twin.</summary>
    public static void AddTwins(CityMap city)
    {
        Parallel.ForEach(city.Cells, static cell => AddTwin(cell.Ground, GroundTolerance));
        var large = city.Cells.SelectMany(static cell => cell.Placements).Where(thing => thing.Detail == Detail.Large || IsBoat(thing));
        // Many placements share a piece. Without Distinct several threads would thin the same mesh
        // and write its Thin.
        Parallel.ForEach(large.Select(thing => city.Pieces[thing.Piece]).Distinct(), static mesh => AddTwin(mesh, Tolerance));

        bool IsBoat(in Placement thing) => city.Pieces[thing.Piece].Name.Contains("boat");
    }

    static void AddTwin(Mesh mesh, float tolerance)
    {
        var twin = Of(mesh, tolerance);
        if (twin.TriangleCount < mesh.TriangleCount * WorthIt) mesh.Thin = twin;
    }

    /// <param name="tolerance">Metres.</param>
    static Mesh Of(Mesh mesh, float tolerance)
    {
        var shape = new Shape(mesh);
        // A pass that returns true has removed at least one face, the one beside the edge that
        // shrank, so this comes to an end.
        while (shape.Shrink(tolerance)) { }
        return shape.Finish();
    }

    /// <summary>Squared distances from some planes, summed by their weight.</summary>
    struct Planes
    {
        /// <summary>
        /// Half of a symmetric 4 x 4 matrix, which is enough to sum squared distances from any
        /// number of planes without keeping them.
        /// </summary>
        double xx, xy, xz, xd, yy, yz, yd, zz, zd, dd, weight;

        /// <summary>
        /// The normal has to be of length 1, or distances come out scaled; a zero normal is
        /// harmless only with no weight.
        /// </summary>
        public void Add(Vector3 normal, Vector3 at, double w)
        {
            double x = normal.X, y = normal.Y, z = normal.Z, d = -(x * at.X + y * at.Y + z * at.Z);
            (xx, xy, xz, xd) = (xx + w * x * x, xy + w * x * y, xz + w * x * z, xd + w * x * d);
            (yy, yz, yd, zz, zd, dd) = (yy + w * y * y, yz + w * y * z, yd + w * y * d, zz + w * z * z, zd + w * z * d, dd + w * d * d);
            weight += w;
        }

        public void Add(in Planes o)
        {
            (xx, xy, xz, xd, yy, yz) = (xx + o.xx, xy + o.xy, xz + o.xz, xd + o.xd, yy + o.yy, yz + o.yz);
            (yd, zz, zd, dd, weight) = (yd + o.yd, zz + o.zz, zd + o.zd, dd + o.dd, weight + o.weight);
        }

        /// <summary>
        /// The weighted root mean square in metres, not the largest distance. One plane y = 2 of
        /// weight 1 has yy = 1, yd = -2, dd = 4, so a point at y = 5 gives 25 + 4 - 20 = 9, and 3
        /// m. Without weight it is 0, so a place on no border is free to move as far as edges go.
        /// Rounding can push the sum below zero, where the root would be NaN.
        /// </summary>
        public readonly double Off(Vector3 p)
        {
            double x = p.X, y = p.Y, z = p.Z;
            double sum = xx * x * x + yy * y * y + zz * z * z + dd + 2 * (xy * x * y + xz * x * z + yz * y * z + xd * x + yd * y + zd * z);
            return weight == 0 ? 0 : Math.Sqrt(Math.Max(0, sum / weight));
        }
    }

    sealed class Shape
    {
        readonly Mesh mesh;
        readonly List<Vector3> places = [];
        /// <summary>
        /// Stays as first filled; Finish compares it with spots to see who has moved.
        /// </summary>
        readonly int[] at;                  // the place of each corner of the mesh
        /// <summary>
        /// Runs parallel to spots, three entries to a face, and both must be cut together. Here the
        /// looks are kept, there the shape.
        /// </summary>
        readonly List<int> faces = [];      // corners of the mesh
        readonly List<int> spots = [];      // and where they are now
        readonly Planes[] surfaces, edges;

        public Shape(Mesh mesh)
        {
            this.mesh = mesh;
            var known = new Dictionary<Vector3, int>();
            at = new int[mesh.Corners.Length];
            for (int i = 0; i < at.Length; i++)
            {
                var place = mesh.Corners[i].Position;
                // Corners that differ only in normal or colour share a place, so they move
                // together and no crack opens between them. The positions must be exactly equal.
                if (!known.TryGetValue(place, out at[i]))
                {
                    known[place] = at[i] = places.Count;
                    places.Add(place);
                }
            }
            foreach (int corner in mesh.Triangles)
            {
                faces.Add(corner);
                spots.Add(at[corner]);
            }
            (surfaces, edges) = (new Planes[places.Count], new Planes[places.Count]);
            Measure();
        }

        (Vector3 Normal, float Area) Plane(int face)
        {
            Vector3 a = places[spots[face]], b = places[spots[face + 1]], c = places[spots[face + 2]];
            var across = Vector3.Cross(b - a, c - a);
            float size = across.Length();
            // A face without area has no direction; it gets no weight, and nothing is divided by
            // zero.
            return size > 1e-8f ? (across / size, size / 2) : (default, 0);
        }

        /// <summary>
        /// Taken from the first corner alone, with colours cut to 16 steps: red 200 and 207 look
        /// the same, 207 and 208 don't.
        /// </summary>
        int Look(int face) => mesh.Corners[faces[face]] is var c ? c.Material << 24 | c.R >> 4 << 16 | c.G >> 4 << 8 | c.B >> 4 : 0;

        void Measure()
        {
            var sides = new Dictionary<(int, int), (int Count, int Look, int Face)>();
            for (int f = 0; f < faces.Count; f += 3)
            {
                var (normal, area) = Plane(f);
                for (int k = 0; k < 3; k++)
                {
                    surfaces[spots[f + k]].Add(normal, places[spots[f]], area);
                    var (a, b) = (spots[f + k], spots[f + (k + 1) % 3]);
                    var key = a < b ? (a, b) : (b, a);
                    var known = sides.GetValueOrDefault(key);
                    // Ends as 1 where only one face has this side, 2 between two faces that look
                    // the same, and 3 or more where looks differ or more faces meet.
                    sides[key] = (known.Count + 1 + (known.Count == 1 && known.Look != Look(f) ? 1 : 0), Look(f), f);
                }
            }
            foreach (var ((a, b), (count, _, f)) in sides)
            {
                if (count == 2) continue;   // one colour on both sides
                var along = places[b] - places[a];
                float length = along.Length();
                if (length < 1e-5f) continue;
                // Both planes contain the edge and stand at right angles to each other. A steep
                // edge is crossed with X, as its product with Y would be almost nothing and have
                // no reliable direction.
                var first = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.9f * length ? Vector3.UnitX : Vector3.UnitY));
                var second = Vector3.Normalize(Vector3.Cross(along, first));
                double weight = length * length * (count == 1 ? 4 : 1);
                foreach (int end in (int[])[a, b])
                {
                    edges[end].Add(first, places[a], weight);
                    // An open end is held by both planes, so its points may only slide along the
                    // line. A border of colours is held by the first alone; its height is left to
                    // the surfaces.
                    if (count == 1) edges[end].Add(second, places[a], weight);
                }
            }
        }

        /// <summary>One pass: the cheapest edges first, none beside another.</summary>
        public bool Shrink(float tolerance)
        {
            var around = new List<int>[places.Count];
            // Rounds down to the first corner of the face: corner 7 belongs to face 6.
            for (int i = 0; i < spots.Count; i++) (around[spots[i]] ??= []).Add(i / 3 * 3);
            var wishes = new List<(double Cost, int From, int To)>();
            var asked = new HashSet<(int, int)>();
            for (int i = 0; i < spots.Count; i++)
            {
                var (a, b) = (spots[i], spots[i % 3 == 2 ? i - 2 : i + 1]);
                foreach (var (from, to) in ((int, int)[])[(a, b), (b, a)])
                    if (asked.Add((from, to)))
                    {
                        // Asks how far the target lies from all planes gathered at the place that
                        // would vanish; the worse of the two counts.
                        double cost = Math.Max(surfaces[from].Off(places[to]), edges[from].Off(places[to]) * Exact);
                        if (cost < tolerance) wishes.Add((cost, from, to));
                    }
            }
            // Equal costs are ordered by the indices, so the same mesh gives the same twin each
            // time.
            wishes.Sort();
            var (moved, touched) = (new Dictionary<int, int>(), new bool[places.Count]);
            foreach (var (_, from, to) in wishes)
            {
                // Whatever shares a face with a moved point waits for the next pass, since its
                // cost and faces are out of date. So a face changes one corner at most in a pass,
                // and a target doesn't move on itself.
                if (touched[from] || touched[to] || !StaysUpright(around[from], from, to)) continue;
                moved[from] = to;
                // The target inherits the planes, so small errors can't add up unseen over many
                // passes.
                surfaces[to].Add(surfaces[from]);
                edges[to].Add(edges[from]);
                foreach (int f in around[from])
                    for (int k = 0; k < 3; k++) touched[spots[f + k]] = true;
            }
            if (moved.Count == 0) return false;
            int kept = 0;
            for (int f = 0; f < faces.Count; f += 3)
            {
                int a = Now(spots[f]), b = Now(spots[f + 1]), c = Now(spots[f + 2]);
                // The faces beside a shrunken edge now have two equal corners and are dropped. The
                // rest close up to the front; kept never passes f, so nothing unread is
                // overwritten.
                if (a == b || b == c || c == a) continue;
                (spots[kept], spots[kept + 1], spots[kept + 2]) = (a, b, c);
                (faces[kept], faces[kept + 1], faces[kept + 2]) = (faces[f], faces[f + 1], faces[f + 2]);
                kept += 3;
            }
            spots.RemoveRange(kept, spots.Count - kept);
            faces.RemoveRange(kept, faces.Count - kept);
            return true;

            int Now(int spot) => moved.GetValueOrDefault(spot, spot);
        }

        bool StaysUpright(List<int> around, int from, int to)
        {
            foreach (int f in around)
            {
                // This face vanishes with the move, so its direction doesn't matter.
                if (spots[f] == to || spots[f + 1] == to || spots[f + 2] == to) continue;
                Vector3 a = places[spots[f]], b = places[spots[f + 1]], c = places[spots[f + 2]];
                var before = Vector3.Cross(b - a, c - a);
                if (spots[f] == from) a = places[to];
                if (spots[f + 1] == from) b = places[to];
                if (spots[f + 2] == from) c = places[to];
                var after = Vector3.Cross(b - a, c - a);
                // Also refuses a face that has no area before or after the move, as both sides are
                // 0 then.
                if (Vector3.Dot(before, after) <= Upright * before.Length() * after.Length()) return false;
            }
            return true;
        }

        /// <summary>Whoever has moved looks like what was there before, if anything of his colour was.</summary>
        public Mesh Finish()
        {
            var there = Enumerable.Range(0, at.Length).ToLookup(corner => at[corner]);
            var corners = new Corner[faces.Count];
            for (int i = 0; i < corners.Length; i++)
            {
                var own = mesh.Corners[faces[i]];
                var best = own with { Position = places[spots[i]] };
                if (at[faces[i]] != spots[i])
                {
                    // A cosine, about 45 degrees. If no normal at the new place is closer, the
                    // corner keeps its own look and only takes the position.
                    float nearest = 0.7f;
                    foreach (int other in there[spots[i]])
                    {
                        var known = mesh.Corners[other];
                        if (known.Material != own.Material || known.Pattern != own.Pattern || Math.Abs(known.R - own.R) + Math.Abs(known.G - own.G) + Math.Abs(known.B - own.B) > 24) continue;
                        if (Vector3.Dot(known.Normal, own.Normal) is var alike && alike > nearest) (best, nearest) = (known, alike);
                    }
                }
                corners[i] = best;
            }
            var once = new Dictionary<Corner, int>();
            int[] triangles = new int[corners.Length];
            // The count is read before the corner is added, so it is the index the corner gets.
            // The keys must come out in that order below, so nothing may be removed from this
            // dictionary.
            for (int i = 0; i < corners.Length; i++)
                if (!once.TryGetValue(corners[i], out triangles[i])) once.Add(corners[i], triangles[i] = once.Count);
            return new(mesh.Name, once.Keys.ToArray(), triangles, triangles.Length, mesh.Materials, mesh.Parts, isSkinned: false);
        }
    }
}
