namespace Game.Traffic;

/// <summary>A place on a road, and the numbers of the two points between which it lies. They are the same where it is a point itself.</summary>
public readonly record struct RoadSpot(int One, int Other, Vector3 Place)
{
    const float AtPoint = 1, InCrossing = 4;            // metres by which a road has to be nearer than its points, or he is at one of those
    const float Followed = 6;                           // metres by which another road has to be nearer than the one that he follows

    /// <summary>With no point between them.</summary>
    public bool IsBeside(RoadSpot other) => (other.One == One || other.One == Other) && (other.Other == One || other.Other == Other);

    /// <summary>On the road that is nearest, not the point: in a long street the nearest one may belong to the street beside it.</summary>
    public static RoadSpot Nearest(RoadMap map, Vector3 place) => Nearest(map, place, default, []);

    /// <summary>The same for somebody who is led along a way: where roads part he drives on the one, and is nearer to the other for a moment.</summary>
    /// <param name="last">Where he was when it was shown to him.</param>
    /// <param name="isOnWay">For each point.</param>
    public static RoadSpot Nearest(RoadMap map, Vector3 place, RoadSpot last, ReadOnlySpan<bool> isOnWay)
    {
        var (nearest, least) = (default(RoadSpot), float.PositiveInfinity);
        for (int i = 0; i < map.Count; i++)
        {
            var point = map.Item(i);
            Compare(new(i, i, point.Point), point.IsJunction ? AtPoint - InCrossing : 0, isOnWay);
            foreach (var link in point.links)
                Compare(new(Math.Min(i, link.index), Math.Max(i, link.index), new Leg(point.Point, map.Item(link.index).Point).Nearest(place)), AtPoint, isOnWay);
        }
        return nearest;

        void Compare(RoadSpot spot, float more, ReadOnlySpan<bool> isOnWay)
        {
            bool isFollowed = isOnWay.Length > 0 && (isOnWay[spot.One] && isOnWay[spot.Other] || spot.One != spot.Other && spot.IsBeside(last));
            float away = Vector3.Distance(spot.Place, place) + more - (isFollowed ? Followed : 0);
            if (away < least) (nearest, least) = (spot, away);
        }
    }
}
