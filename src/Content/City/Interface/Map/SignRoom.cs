using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Keeps signs over the world off what lies over the game along its edges: one always sees where to go.</summary>
sealed class SignRoom
{
    const float Aside = 56;             // units from a sign's middle, its words included

    public Element[] Covers = [];
    public Element? Edge;               // the sign there, which says more than any other

    /// <summary>The nearest free place towards the middle of the screen. Whoever leaves one cover may have come to the next.</summary>
    public Vector2 Clear(Vector2 place, float aside = Aside)
    {
        for (int round = 0; round < 2; round++)
            foreach (var cover in Covers)
                if (cover is { IsActive: true, Alpha: > 0, ScreenRect.Width: > 0 })
                    place = Vector2.Lerp(place, Leave(cover.ScreenRect.Grown(aside), place), cover.Alpha);        // what comes up moves it aside softly
        return place;
    }

    /// <summary>The same for signs that also leave the edge's own one alone.</summary>
    public Vector2 ClearBesideEdge(Vector2 place, float aside = Aside)
    {
        place = Clear(place, aside);
        if (Edge is not { IsActive: true, Alpha: > 0 }) return place;
        var edge = Edge.ScreenRect.Grown(aside);
        var beside = Leave(edge, place);
        if (beside == place || Clear(beside, aside) == beside) return beside;
        return Clear(place with { Y = beside.Y < edge.Centre.Y ? edge.Top : edge.Y }, aside);         // on this side something lies over the game
    }

    static Vector2 Leave(Rect cover, Vector2 place)
    {
        if (!cover.Contains(place)) return place;
        var middle = World.Current.Screen.Size / 2;
        float x = cover.Centre.X < middle.X ? cover.Right : cover.X, y = cover.Centre.Y < middle.Y ? cover.Top : cover.Y;
        return MathF.Abs(place.Y - y) < MathF.Abs(place.X - x) ? place with { Y = y } : place with { X = x };
    }
}
