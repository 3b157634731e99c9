using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Keeps signs over the world off what lies over the game along the upper edge: one always sees where to go.</summary>
sealed class SignRoom
{
    const float Aside = 42;             // units from a sign's middle

    public Element[] Covers = [];
    public Element? Edge;               // the sign there, which says more than any other

    /// <summary>The nearest free place, below or towards the middle of the screen. Whoever leaves one cover may have come to the next.</summary>
    public Vector2 Clear(Vector2 place)
    {
        for (int round = 0; round < 2; round++)
            foreach (var cover in Covers)
                if (cover is { IsActive: true, Alpha: > 0 }) place = Leave(cover.ScreenRect.Grown(Aside), place);
        return place;
    }

    /// <summary>The same for signs that also leave the edge's own one alone.</summary>
    public Vector2 ClearBesideEdge(Vector2 place)
    {
        place = Clear(place);
        return Edge is { IsActive: true, Alpha: > 0 } ? Leave(Edge.ScreenRect.Grown(Aside), place) : place;
    }

    static Vector2 Leave(Rect cover, Vector2 place)
    {
        if (!cover.Contains(place)) return place;
        bool isLeft = cover.Centre.X < World.Current.Screen.Size.X / 2;
        float down = place.Y - cover.Y, aside = isLeft ? cover.Right - place.X : place.X - cover.X;
        return down < aside ? place with { Y = cover.Y } : place with { X = isLeft ? cover.Right : cover.X };
    }
}
