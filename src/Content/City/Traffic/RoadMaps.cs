namespace RooftopRedline.Content;

/// <summary>Makes the road maps of traffic and of pedestrians out of the city's own lanes and walkways.</summary>
static class RoadMaps
{
    const float Straightness = 0.35f;       // metres by which a road may leave its line before it gets another point
    const float JunctionRoom = 12;          // metres around a junction without points: lanes are pulled back that far
    const float NarrowestLimit = 30;        // kilometres per hour; alleys are slower and too narrow for two cars
    const float JunctionLimit = 25;         // kilometres per hour, from 30 m before it
    const float SamePlace = 0.6f;           // metres between ends of walkways that belong together
    const int PeopleAbreast = 3;

    public static RoadMap Cars(Streets streets)
    {
        var junctions = streets.Junctions.ConvertAll(static junction => Node(junction.Place, 1));
        foreach (var junction in junctions) junction.SpeedLimit = JunctionLimit;
        var lanes = LeadingOn(streets.Lanes.FindAll(static lane => lane.Limit >= NarrowestLimit));
        var nodes = lanes.SelectMany(static lane => (int[])[lane.From, lane.To]).Distinct().Order().Select(number => junctions[number]).ToList();
        foreach (var road in lanes.GroupBy(static lane => lane.Road))
        {
            var first = road.First();
            var (from, to) = (junctions[first.From], junctions[first.To]);
            int count = road.Count(lane => lane.From == first.From);
            var back = road.FirstOrDefault(lane => lane.From == first.To && lane.Number == 0);
            var ahead = road.First(lane => lane.From == first.From && lane.Number == 0);
            var line = MiddleOf(ahead.Line, back?.Line ?? road.Last().Line);
            // One drives in the middle of a one-way street, where the inner edge of the lane lies left of the middle.
            Chain(nodes, from, to, Cut([from.Transform.Position, .. Inner(line, from, to), to.Transform.Position]),
                back == null ? 1 : count, first.Limit, isOneWay: back == null);
            from.LineCount = Math.Max(from.LineCount, count);
            to.LineCount = Math.Max(to.LineCount, count);
        }
        return Build(nodes);
    }

    /// <summary>At the end of a blind road, the pier for instance, cars would turn on the pavement.</summary>
    static List<Lane> LeadingOn(List<Lane> lanes)
    {
        while (true)
        {
            var ends = lanes.SelectMany(static lane => ((int Junction, int Road)[])[(lane.From, lane.Road), (lane.To, lane.Road)]).Distinct()
                .GroupBy(static end => end.Junction).Where(static roads => roads.Count() == 1).Select(static roads => roads.Key).ToHashSet();
            if (ends.Count == 0) return lanes;
            lanes = lanes.FindAll(lane => !ends.Contains(lane.From) && !ends.Contains(lane.To));
        }
    }

    public static RoadMap People(Streets streets)
    {
        var nodes = new List<Node>();
        var squares = new Dictionary<(int X, int Z), List<int>>();          // of a metre: thousands of ends look for their place
        int sorted = 0;
        foreach (var way in streets.Walkways)
        {
            Node from = At(way.Line[0]), to = At(way.Line[^1]);
            if (from != to) Chain(nodes, from, to, way.Line[1..^1], PeopleAbreast, float.PositiveInfinity, isOneWay: false);
        }
        return Build(nodes);

        Node At(Vector3 place)
        {
            for (; sorted < nodes.Count; sorted++)
            {
                var square = SquareOf(nodes[sorted].Transform.Position);
                if (!squares.TryGetValue(square, out var there)) squares.Add(square, there = []);
                there.Add(sorted);
            }
            if (FirstNear(place) is { } known) return nodes[known];
            nodes.Add(Node(place, PeopleAbreast));
            return nodes[^1];
        }

        int? FirstNear(Vector3 place)
        {
            int? first = null;
            var (x, z) = SquareOf(place);
            for (int i = 0; i < 9; i++)
            {
                if (!squares.TryGetValue((x + i % 3 - 1, z + i / 3 - 1), out var there)) continue;
                foreach (int number in there)
                    if (!(number > first) && Vector3.DistanceSquared(nodes[number].Transform.Position, place) < SamePlace * SamePlace) first = number;
            }
            return first;
        }

        static (int, int) SquareOf(Vector3 place) => ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Z));
    }

    static RoadMap Build(List<Node> nodes)
    {
        var map = new RoadMap();
        map.m_Details.AddRange(new RoadMapPreprocessor().PrebuildRoadPoints(nodes));
        return map;
    }

    static Node Node(Vector3 place, int lanes)
    {
        var node = new Node { LineCount = lanes };
        new SceneObject("Node", place).Add(node);
        return node;
    }

    /// <summary>Joins two nodes by a row of others.</summary>
    static void Chain(List<Node> nodes, Node from, Node to, IEnumerable<Vector3> places, int lanes, float limit, bool isOneWay)
    {
        const float middleLane = -1.5f;     // half a lane
        var last = from;
        foreach (var place in places)
        {
            var next = Node(place, lanes);
            next.SpeedLimit = limit;
            nodes.Add(next);
            Join(last, next);
            last = next;
        }
        Join(last, to);

        void Join(Node a, Node b)
        {
            a.NodeLinks.Add(new() { Link = b, SpacerLineWidth = isOneWay ? middleLane : 0 });
            if (!isOneWay) b.NodeLinks.Add(new() { Link = a });
        }
    }

    /// <summary>Lanes of both directions run beside each other, the road between them.</summary>
    static List<Vector3> MiddleOf(Vector3[] lane, Vector3[] other)
    {
        var middle = new List<Vector3>();
        foreach (var place in lane) middle.Add((place + NearestOn(other, place)) / 2);
        return middle;
    }

    static Vector3 NearestOn(Vector3[] line, Vector3 place)
    {
        Vector3 nearest = line[0];
        for (int i = 1; i < line.Length; i++)
        {
            var way = line[i] - line[i - 1];
            float share = Math.Clamp(Vector3.Dot(place - line[i - 1], way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
            var candidate = line[i - 1] + way * share;
            if (Vector3.DistanceSquared(candidate, place) < Vector3.DistanceSquared(nearest, place)) nearest = candidate;
        }
        return nearest;
    }

    /// <summary>The fewest points that keep to the line, none of them within a junction.</summary>
    static List<Vector3> Inner(List<Vector3> line, Node from, Node to)
    {
        Vector3 start = from.Transform.Position, end = to.Transform.Position;
        var points = line.FindAll(place => Vector3.Distance(place, start) > JunctionRoom && Vector3.Distance(place, end) > JunctionRoom);
        var kept = new List<Vector3>();
        Simplify([start, .. points, end], kept);
        return kept;
    }

    /// <summary>Whoever cuts long ways later gives the pieces as many lanes as the junction has, and one-way streets a way back.</summary>
    static List<Vector3> Cut(List<Vector3> line)
    {
        var places = new List<Vector3>();
        for (int i = 1; i < line.Count; i++)
        {
            int pieces = (int)(Vector3.Distance(line[i - 1], line[i]) / RoadMapPreprocessor.NodesMaxDistance) + 1;
            for (int piece = 1; piece <= pieces; piece++) places.Add(Vector3.Lerp(line[i - 1], line[i], piece / (float)pieces));
        }
        return places[..^1];
    }

    static void Simplify(ReadOnlySpan<Vector3> line, List<Vector3> kept)
    {
        int farthest = 0;
        float most = Straightness;
        for (int i = 1; i < line.Length - 1; i++)
        {
            float distance = Vector3.Distance(line[i], NearestOn([line[0], line[^1]], line[i]));
            if (distance > most) (farthest, most) = (i, distance);
        }
        if (farthest == 0) return;
        Simplify(line[..(farthest + 1)], kept);
        kept.Add(line[farthest]);
        Simplify(line[farthest..], kept);
    }
}
