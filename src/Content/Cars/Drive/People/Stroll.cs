namespace RooftopRedline.Content;

/// <summary>Somebody's way along the pavements, from place to place. He keeps to the right, so nobody walks into him.</summary>
sealed class Stroll(Pavements pavements)
{
    const float ToTheRight = 0.35f;         // metres from the middle

    Walkway way = null!;
    int next;
    bool isAhead;

    public Leg Leg { get; private set; }

    public void Begin(Walkway way, Vector3 place, bool isAhead)
    {
        (this.way, this.isAhead) = (way, isAhead);
        next = Array.IndexOf(way.Line, place);
        Leg = new(place, place);
        GoOn();
    }

    public void TurnBack()
    {
        isAhead = !isAhead;
        GoOn();
    }

    /// <summary>To the next place.</summary>
    public void GoOn()
    {
        next += isAhead ? 1 : -1;
        if ((uint)next >= way.Line.Length)
        {
            (way, isAhead) = pavements.After(way, isAhead);
            next = isAhead ? 1 : way.Line.Length - 2;
        }
        var (from, to) = (Leg.To, way.Line[next]);
        Leg = new(from, to + Vector3.Cross(Vector3.UnitY, (to - way.Line[next - (isAhead ? 1 : -1)]).Level).Normalized * ToTheRight);
    }
}
