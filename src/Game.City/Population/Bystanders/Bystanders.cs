using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace Game.Traffic;

/// <summary>
/// People who have stopped on their way: they talk, telephone, look at the market, sit in the sun or at a café. They are only there around
/// the player, and come and go where he doesn't see it. Now and then somebody has had enough and walks on.
/// </summary>
public sealed class Bystanders : Component
{
    public Gathering[] Gatherings
    {
        get;
        set
        {
            field = value;
            around.Clear();
            lookedAroundAt = new(float.MaxValue);
        }
    } = [];

    public PrefabDistribution People = new();
    public int MostPeople = 64, MostOnTheirWay = 12;
    public float Reach = 95, Farewell = 130;            // metres
    public float Near = 45, Close = 12;                 // metres within which nobody appears before the player, or behind him
    public float Period = 0.1f;                         // seconds for each group that comes
    public float ShortestStay = 3, LongestStay = 150;  // seconds

    const float Room = 0.3f;                            // metres by which a place may be blocked
    const float StillFrom = 60, LookEvery = 0.25f;      // metres, seconds
    const float FromBench = 0.6f;                       // metres to where somebody stands who gets up from it
    const float TableTop = 0.4f;                        // metres above the ground, at least
    const float Jump = 60;                              // metres in a moment: the player is somewhere else now
    const float Elbow = 1, Stuck = 1;                   // metres; metres per second of a hero who can't get past
    const float Dark = 0.5f;                            // share of the night's sky
    const float Stroll = 20;                            // metres after which he has come to other places

    static readonly int pastime = Parameter.Id("Pastime");
    static readonly Vector3 size = new(2);

    readonly List<Gathering> around = [];               // who may come or go before he has strolled on

    Vector3 lastEye = new(float.MaxValue), lookedAroundAt = new(float.MaxValue);
    int present, onTheirWay;
    bool isFull;                                        // around the player, as it was before he came

    protected override void Started() => Every(Period, Arrange, first: 0);

    void Arrange()
    {
        var eye = SectorManager.Instance.DynamicWorldCenter;
        if (Vector3.Distance(eye, lastEye) > Jump) isFull = false;
        lastEye = eye;
        if (!isFull && !SectorManager.Instance.HasArrived) return;      // whoever came now would be sent away at once
        if (Vector3.Distance(eye, lookedAroundAt) > Stroll) LookAround(eye);
        Gathering? next;
        do
        {
            next = Next(eye);
            if (next != null) Invite(next);
        }
        while (next != null && !isFull);
        isFull = true;
    }

    void LookAround(Vector3 eye)
    {
        lookedAroundAt = eye;
        around.Clear();
        foreach (var gathering in Gatherings)
            if (gathering.IsTaken || Vector3.Distance(gathering.Spots[0].Place, eye) < Reach + Stroll) around.Add(gathering);
    }

    /// <summary>Sends those away who are far, and finds the nearest place that may be filled.</summary>
    Gathering? Next(Vector3 eye)
    {
        Gathering? best = null;
        float nearest = Reach;
        bool isNight = World.Graphics.Sky.Night > Dark;
        foreach (var gathering in around)
        {
            float distance = Vector3.Distance(gathering.Spots[0].Place, eye);
            bool isClosed = isNight && gathering.IsByDay;
            if (gathering.IsTaken && (distance > Farewell || isClosed && !IsSeen(gathering.Spots[0].Place))) Leave(gathering);
            if (gathering.IsTaken || gathering.IsOver || isClosed || distance >= nearest || !MayCome(gathering.Spots[0].Place, distance)) continue;
            (best, nearest) = (gathering, distance);
        }
        return present < MostPeople && present + onTheirWay < MostPeople + MostOnTheirWay ? best : null;
    }

    /// <summary>Where the city is awake, and nobody sees how.</summary>
    bool MayCome(Vector3 place, float distance) => SectorManager.Instance.IsInActiveSector(place)
        && (!isFull || distance > Near || distance > Close && !CameraManager.IsInCameraFrustrum(place + Vector3.UnitY));

    static void Leave(Gathering gathering)
    {
        for (int i = gathering.People.Count - 1; i >= 0; i--) PoolManager.Instance.ReturnToPool(gathering.People[i]);
        gathering.IsTaken = false;
    }

    void Invite(Gathering gathering)
    {
        gathering.IsTaken = true;
        if (!gathering.Stays && !Array.TrueForAll(gathering.Spots, IsFree)) return;
        Template? last = null;
        foreach (var spot in gathering.Spots)
        {
            var guests = gathering.Guests ?? People;
            var person = guests.GetRandomPrefab();
            while (person == last) person = guests.GetRandomPrefab();       // twins would catch the eye
            Place(last = person, spot, gathering);
        }
    }

    /// <summary>On a bench or in the sun.</summary>
    public static bool Rests(BaseNPC npc) => npc.CurrentControllerType == NPCControllerType.Simple && Rests((Pastime)npc.NPCAnimator[pastime]);

    static bool Rests(Pastime pastime) => pastime is Pastime.Sit or Pastime.Sunbathe;

    /// <summary>Nothing stands there that isn't meant to be sat on.</summary>
    public static bool IsFree(Gathering.Spot spot) => Rests(spot.Pastime) || AgentKind.People.SurfaceAt(spot.Place) is { } surface
        && surface.Nearest(spot.Place, 1, out var place) && Vector3.Distance(place.Level, spot.Place.Level) < Room;

    void Place(Template person, Gathering.Spot spot, Gathering gathering)
    {
        var (pools, group) = (PoolManager.Instance, gathering.People);
        var place = World.Physics.Queries.Ray(
            spot.Place + Vector3.UnitY, -Vector3.UnitY, 3, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false)
            ? ground.Point : spot.Place;
        if (!pools.TryGetFromPool(person, place, out var body)) return;
        var npc = body.Get<BaseNPC>();
        npc.Transform.Rotation = Rotations.About(Vector3.UnitY, spot.Yaw);
        npc.ChangeController(NPCControllerType.Simple);
        npc.NPCAnimator[pastime] = (int)spot.Pastime;
        npc.NPCAnimator.Play(spot.Pastime.ToString());              // he may have done something else before
        group.Add(npc);
        present++;
        var stay = StartRoutine(Stay(npc, group, sits: Rests(spot.Pastime), stays: gathering.Stays));
        pools.AddBeforeReturnEvent(npc, _ =>
        {
            stay.Stop();            // at once: a moment later he may sit on another bench
            Release(npc);
            Part(npc, group);
        });
    }

    /// <summary>
    /// A bench would push him away, and feeling for the ground costs time. So nothing moves him until he has a reason to go, and while
    /// nobody looks he keeps still.
    /// </summary>
    IEnumerator<Wait> Stay(BaseNPC npc, List<BaseNPC> group, bool sits, bool stays)
    {
        var animator = npc.NPCAnimator;
        SetFree(npc, false);
        animator.Speed = World.Random.Between(0.85f, 1.15f);        // or neighbours would move as one
        double end = Clock.GameTime + World.Random.Between(ShortestStay, LongestStay);
        bool isPushed = false;
        yield return Wait.Seconds(1);
        while (npc.CurrentControllerType == NPCControllerType.Simple)
        {
            animator.IsOn = IsSeen(npc.Transform.Position);
            bool wasPushed = isPushed;
            isPushed = PushesAgainst(npc);
            if (!sits && !stays && (isPushed && wasPushed || Clock.GameTime > end && onTheirWay < MostOnTheirWay))
                npc.ChangeController(NPCControllerType.Pedestrian);
            else yield return Wait.Seconds(LookEvery);
        }
        // Whoever was frightened away walks about, too: nobody takes his place as long as he is there, or the streets would fill with every shot.
        onTheirWay++;
        PoolManager.Instance.AddBeforeReturnEvent(npc, _ => onTheirWay--);
        Part(npc, group);
        Release(npc);
        if (sits) npc.Transform.Position = Beside(npc.Transform);
    }

    /// <summary>Nobody goes on talking while somebody wants to get past.</summary>
    static bool PushesAgainst(BaseNPC npc)
        => PlayerManager.Instance is { Player: { IsActive: true } hero } && Vector3.Distance(hero.Transform.Position, npc.Transform.Position) < Elbow
            && (Controls.GetAxis("Horizontal") != 0 || Controls.GetAxis("Vertical") != 0) && hero.MainRigidbody.Velocity.Length() < Stuck;

    static void Release(BaseNPC npc)
    {
        SetFree(npc, true);
        var animator = npc.NPCAnimator;
        (animator.IsOn, animator.Speed, animator[pastime]) = (true, 1, (int)Pastime.Stand);         // or he would sit down wherever he stops
    }

    static void SetFree(BaseNPC npc, bool isFree)
        => (npc.NPCRigidbody.IsKinematic, npc.Object.Get<Walker>().IsOn, npc.NPCAnimator.MovesBody) = (!isFree, isFree, isFree);

    /// <summary>Before a bench, or behind it where a table stands before it: nobody gets up onto that.</summary>
    static Vector3 Beside(Transform seat)
    {
        var ahead = seat.Position + seat.Forward * FromBench;
        foreach (var way in (ReadOnlySpan<Vector3>)[seat.Forward, -seat.Forward, seat.Right, -seat.Right])
        {
            var place = seat.Position + way * FromBench;
            if (AgentKind.People.SurfaceAt(place) is { } surface && surface.Nearest(place, AgentKind.People.Near, out var free)
                && MathF.Abs(free.Y - seat.Position.Y) < TableTop) return free;
        }
        return ahead;
    }

    bool IsSeen(Vector3 place)
    {
        var eye = World.Graphics.MainCamera;
        return eye == null || Vector3.Distance(place, eye.Transform.Position) < StillFrom && eye.Sees(new(place - size, place + size));
    }

    void Part(BaseNPC npc, List<BaseNPC> group)
    {
        if (group.Remove(npc)) present--;
    }
}
