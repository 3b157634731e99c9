namespace Game.Character.CharacterController;

/// <summary>Over an edge, or the last bit to a wall: his body is there after a moment, and he is seen to follow.</summary>
sealed class Carried(AnimationController hero) : HeroPart(hero)
{
    const float Time = 0.2f, RoundTime = 0.5f;          // seconds
    const float MostTrail = 2.5f;           // metres

    Vector3 start, way, swing;
    float spent = Time, lasts = Time;
    bool goesOverEdge;

    public bool IsOn => spent < lasts;

    public void To(Vector3 place, bool overEdge)
    {
        (start, way, swing, spent, lasts, goesOverEdge) = (Transform.Position, place - Transform.Position, Vector3.Zero, 0, Time, overEdge);
        Hero.hasWall = !overEdge;
    }

    /// <summary>Up his wall, and round what juts out of it.</summary>
    public void Round(Vector3 place, Vector3 away)
    {
        To(place, overEdge: false);
        (swing, lasts) = (away, RoundTime);
    }

    public void Step()
    {
        spent += Clock.FrameTime;
        float share = Math.Min(1, spent / lasts), up = share, ahead = share;
        if (goesOverEdge) (up, ahead) = (Math.Min(1, share * 1.5f), Math.Max(0, share * 3 - 2));       // the edge would be in his way
        if (swing != Vector3.Zero) up = share * share * (3 - 2 * share);                               // he is out there before he rises
        var place = start + way * new Vector3(ahead, up, ahead) + swing * Math.Min(1, 5 * Math.Min(share, 1 - share));
        if (goesOverEdge) Hero.Trail = Blend.Towards(Vector3.Zero, Hero.Trail + Transform.Position - place, MostTrail);     // he is seen to follow
        Transform.Position = place;
        Hero.Tunnelling?.SetPrevPostion(place);
        Velocity = Vector3.Zero;
        if (IsOn || !goesOverEdge) return;
        if (Hero.IsWallClimbing) Hero.Begin(Hero.Air);
        State = Hero.DefaultState;
    }

    public void Stop() => spent = lasts;
}
