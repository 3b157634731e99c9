namespace RooftopRedline.Content;

/// <summary>Whoever passes close by is heard to walk. Only the nearest few are, and the way they have come tells when a foot falls.</summary>
sealed class StepsAround : Component
{
    const int Most = 3;
    const float Reach = 10, Stride = 0.75f, Leap = 2;   // metres; whoever gets farther at once wasn't walking
    const float LookEvery = 0.5f;                       // seconds
    const float Softly = 0.6f, Heard = 24;              // of the hero's own; metres

    struct Walk
    {
        public BaseStatusNPC? Who;
        public Vector3 Last;
        public float Way;                               // metres since his last step
    }

    readonly Walk[] near = new Walk[Most];
    Soles soles = null!;

    protected override void Started()
    {
        soles = new();
        Every(LookEvery, Look);
    }

    /// <summary>Who is still near keeps his place, so that he doesn't stumble.</summary>
    void Look()
    {
        if (World.Graphics.MainCamera is not { } ears) return;
        var here = ears.Transform.Position;
        var people = EntityManager.Instance.FindAllClosestNPCs(here, Reach, onPlayerSignlineOnly: false);
        for (int i = 0; i < Most; i++)
            if (near[i].Who is { } gone && !Contains(people, gone)) near[i].Who = null;
        for (int i = 0; i < people.Count; i++)
            if (Array.FindIndex(near, static walk => walk.Who == null) is >= 0 and var free && !IsHeard(people[i]))
                near[free] = new Walk { Who = people[i], Last = people[i].Transform.Position };
    }

    static bool Contains(Items<BaseStatusNPC> people, BaseStatusNPC who)
    {
        for (int i = 0; i < people.Count; i++)
            if (people[i] == who) return true;
        return false;
    }

    bool IsHeard(BaseStatusNPC who)
    {
        foreach (ref readonly var walk in near.AsSpan())
            if (walk.Who == who) return true;
        return false;
    }

    protected override void Step()
    {
        foreach (ref var walk in near.AsSpan())
        {
            if (walk.Who is not { IsAlive: true } who) continue;
            var place = who.Transform.Position;
            float way = (place - walk.Last).Level.Length();
            walk.Last = place;
            if (way < Leap) walk.Way += way;
            if (walk.Way < Stride) continue;
            walk.Way = 0;
            World.Audio.Play(soles.At(place), place, Softly, range: Heard);
        }
    }
}
