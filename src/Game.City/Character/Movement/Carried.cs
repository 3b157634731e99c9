namespace Game.Character.CharacterController;

/// <summary>Over an edge, or the last bit to a wall: his body is there after a moment, and he is seen to follow.</summary>
sealed class Carried(AnimationController hero) : HeroPart(hero)
{
    const float Time = 0.2f;                // seconds
    const float MostTrail = 2.5f;           // metres

    Vector3 start, way;
    float spent = Time;
    bool goesOverEdge;

    public bool IsOn => spent < Time;

    public void To(Vector3 place, bool overEdge)
    {
        (start, way, spent, goesOverEdge) = (Transform.Position, place - Transform.Position, 0, overEdge);
        Hero.hasWall = !overEdge;
    }

    public void Step()
    {
        spent += Clock.FrameTime;
        float share = Math.Min(1, spent / Time), up = share, ahead = share;
        if (goesOverEdge) (up, ahead) = (Math.Min(1, share * 1.5f), Math.Max(0, share * 3 - 2));       // the edge would be in his way
        var place = start + way * new Vector3(ahead, up, ahead);
        if (goesOverEdge) Hero.Trail = Blend.Towards(Vector3.Zero, Hero.Trail + Transform.Position - place, MostTrail);     // he is seen to follow
        Transform.Position = place;
        Hero.Tunnelling?.SetPrevPostion(place);
        Velocity = Vector3.Zero;
        if (IsOn || !goesOverEdge) return;
        if (Hero.IsWallClimbing) Hero.Begin(Hero.Air);
        State = Hero.DefaultState;
    }

    public void Stop() => spent = Time;
}
