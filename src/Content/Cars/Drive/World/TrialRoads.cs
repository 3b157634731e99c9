namespace RooftopRedline.Content;

/// <summary>Where no plan of the streets is, the map leads along the ways of the time trials.</summary>
sealed class TrialRoads(DriveMap map) : Component
{
    const float Crossing = 10, Storey = 2;          // metres between two ways that meet; a bridge doesn't meet what runs below it

    protected override void Created() => MapWay.RoadsOfDrive = Find(map);
    protected override void Destroyed() => MapWay.RoadsOfDrive = null;

    internal static RoadMap Find(DriveMap map)
    {
        var roads = new RoadMap();
        var links = new List<HashSet<int>>();
        foreach (var it in CourseEvents.All)
        {
            if (it.Map != map.Folder || it is not { Level: 0, eventType: EventTypes.TimeTrial }) continue;
            int first = roads.Count;
            foreach (var place in it.Line)
            {
                int number = roads.Count;
                links.Add([]);
                for (int other = 0; other < number; other++)
                    if (other == number - 1 && number > first || Meet(roads.Item(other).Point, place))
                    {
                        links[number].Add(other);
                        links[other].Add(number);
                    }
                roads.m_Details.Add(new RoadMapPoint { Point = place });
            }
        }
        for (int i = 0; i < roads.Count; i++) roads.Item(i).links = [.. links[i].Select(static other => new RoadMapLink { index = other })];
        return roads;
    }

    static bool Meet(Vector3 one, Vector3 other) => Vector3.Distance(one, other) < Crossing && MathF.Abs(one.Y - other.Y) < Storey;
}
