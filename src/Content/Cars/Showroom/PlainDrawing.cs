namespace RooftopRedline.Content;

/// <summary>For the small picture of a mirror: without shadows and what else nobody sees in a hand's breadth.</summary>
/// <param name="sight">Metres.</param>
sealed class PlainDrawing(float sight)
{
    Quality? usual, plain;

    public void Begin(Graphics graphics)
    {
        if (usual != graphics.Quality) plain = null;
        usual = graphics.Quality;
        graphics.Quality = plain ??= usual with
        {
            ShadowSamples = 0, Lavish = false, SmoothEdges = false, Sharpness = 1, SmallReach = 60, FullReach = 20, FineReach = 5,
            MovingReach = 10, Reach = sight,
        };
    }

    public void End(Graphics graphics) => graphics.Quality = usual!;
}
