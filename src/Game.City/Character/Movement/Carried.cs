namespace Game.Character.CharacterController;

/// <summary>Over an edge, or the last bit to a wall: his body is there after a moment, and he is seen to follow.</summary>
sealed class Carried(AnimationController hero) : HeroPart(hero)
{
    const float Time = 0.2f, RoundTime = 0.5f, DownTime = 0.6f;         // seconds
    const float MostTrail = 2.5f;           // metres

    Vector3 start, way, swing, beyond;
    float spent = Time, lasts = Time;
    bool goesOverEdge;

    public bool IsOn => spent < lasts;

    /// <summary>The ground that he still feels is the one that he leaves.</summary>
    public bool LeadsDown => IsOn && beyond != Vector3.Zero;

    public void To(Vector3 place, bool overEdge)
    {
        (start, way, swing, beyond) = (Transform.Position, place - Transform.Position, Vector3.Zero, Vector3.Zero);
        (spent, lasts, goesOverEdge) = (0, Time, overEdge);
        Hero.hasWall = !overEdge;
    }

    /// <summary>Up his wall, and round what juts out of it.</summary>
    public void Round(Vector3 place, Vector3 away)
    {
        To(place, overEdge: false);
        (swing, lasts) = (away, RoundTime);
    }

    /// <summary>Over the edge before him first, and then down.</summary>
    /// <param name="past">From here to where he is past it.</param>
    public void Down(Vector3 place, Vector3 past)
    {
        To(place, overEdge: false);
        (beyond, lasts) = (past, DownTime);
    }

    public void Step()
    {
        spent += Clock.FrameTime;
        float share = Math.Min(1, spent / lasts), up = share, ahead = share;
        if (goesOverEdge) (up, ahead) = (Math.Min(1, share * 1.5f), Math.Max(0, share * 3 - 2));       // the edge would be in his way
        if (swing != Vector3.Zero) up = share * share * (3 - 2 * share);                               // he is out there before he rises
        var place = start + way * new Vector3(ahead, up, ahead) + swing * Math.Min(1, 5 * Math.Min(share, 1 - share));
        if (beyond != Vector3.Zero) place = WayDown(share);
        if (goesOverEdge) Hero.Trail = Blend.Towards(Vector3.Zero, Hero.Trail + Transform.Position - place, MostTrail);     // he is seen to follow
        Transform.Position = place;
        Hero.Tunnelling?.SetPrevPostion(place);
        Velocity = Vector3.Zero;
        if (IsOn || !goesOverEdge) return;
        if (Hero.IsWallClimbing) Hero.Begin(Hero.Air);
        State = Hero.DefaultState;
    }

    Vector3 WayDown(float share)
    {
        const float rise = 1.3f, over = 0.5f;           // metres above a parapet's foot; of the time
        float ahead = MathF.Min(1, share / over), down = MathF.Max(0, share - over) / (1 - over);
        var past = start + beyond + Vector3.UnitY * rise;
        return ahead < 1 ? start + beyond * ahead * ahead + Vector3.UnitY * rise * MathF.Sqrt(ahead) : Vector3.Lerp(past, start + way, down * down);
    }

    public void Stop() => spent = lasts;
}
