namespace RooftopRedline.Art;

/// <summary>
/// Where a landmark's level ground is cut into a slope, the street above ends at a balustrade. Whoever missed that fell between the bank and the house.
/// </summary>
static class TerraceWall
{
    const float Piece = 2, Reach = 7, Step = 0.25f;         // metres: one of its lengths, how far out the bank may end, and how finely that is looked for
    const float Worth = 0.65f, Flat = 0.2f;                  // metres of a drop; steepness above it
    const float Joined = 1.8f;                              // lengths between two posts that belong together
    const int Least = 4;                                    // posts; fewer would stand there like something forgotten

    public static void Build(Site site)
    {
        foreach (var outline in site.Land.Terraces)
            for (int side = 0; side < outline.Length; side++)
            {
                var (from, to) = (outline[side], outline[(side + 1) % outline.Length]);
                var outwards = -Lines.Right(Vector2.Normalize(to - from));
                if (Lines.Inside((from + to) / 2 + outwards, outline)) outwards = -outwards;
                int count = (int)MathF.Round(Vector2.Distance(from, to) / Piece);
                var posts = new List<Vector3>();
                for (int i = 0; i <= count; i++)
                {
                    var post = Top(site, Vector2.Lerp(from, to, i / (float)count), outwards);
                    if (post is { } next && (posts.Count == 0 || Vector3.Distance(posts[^1], next) < Piece * Joined)) posts.Add(next);
                    else
                    {
                        Join(site, posts);
                        posts.Clear();
                    }
                }
                Join(site, posts);
            }
    }

    static void Join(Site site, List<Vector3> posts)
    {
        if (posts.Count < Least) return;
        for (int i = 1; i < posts.Count; i++)
        {
            site.PutRail("balustrade", posts[i - 1], posts[i]);
            var middle = (posts[i - 1] + posts[i]) / 2;
            site.Take(new(middle.X, middle.Z), Piece / 2);
        }
    }

    /// <summary>Of the bank above a place at the terrace's edge, unless one walks or drives there.</summary>
    static Vector3? Top(Site site, Vector2 foot, Vector2 outwards)
    {
        float low = site.HeightAt(foot);
        for (float away = Step; away < Reach; away += Step)
        {
            var place = foot + outwards * away;
            float height = site.HeightAt(place);
            if (height - low < Worth || (site.HeightAt(place + outwards * Step) - height) / Step > Flat) continue;
            return site.Land.Streets.Pavement(place) < 0.3f ? null : new(place.X, height, place.Y);
        }
        return null;
    }
}
