using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>People who have stopped on their way: they talk, telephone, lean on a wall, look at the market or sit on a bench. There are some in every cell around the player.</summary>
public sealed class Bystanders : Component
{
    public int GroupsInACell = 4, MostPeople = 70;
    public int GroupsNearTheStart = 8;      // those whom the player sees first

    const float Room = 0.3f;                // metres by which a place may be blocked
    const float StillFrom = 70, LookEvery = 0.25f;      // metres, seconds
    const float FromBench = 0.6f;           // metres to where somebody stands who gets up from it

    static readonly int pastime = Parameter.Id("Pastime");

    readonly record struct Spot(Vector3 Place, float Yaw, Pastime Pastime);

    readonly List<Spot[]>[] groups = [.. Enumerable.Range(0, CityMap.Side * CityMap.Side).Select(static _ => new List<Spot[]>())];
    readonly HashSet<int> filled = [];
    int present;
    readonly PrefabDistribution people = CityPeople.Mix(Faction.Civilian);

    public Bystanders(CityMap city)
    {
        foreach (var (number, door) in city.Doors.Index()) AddAtDoor(number, new(door.X, door.Y, door.Z), door.W);
        foreach (var cell in city.Cells)
            foreach (var thing in cell.Placements)
                switch (city.Pieces[thing.Piece].Name)
                {
                    case "market_stall": Add(thing.At, thing.Yaw, (0, -1.2f, 0, Pastime.Talk), (0.2f, 1.5f, 180, Pastime.Listen)); break;
                    case "bench" when thing.At.X % 2 > 0: Add(thing.At, thing.Yaw, (-0.45f, 0.03f, 0, Pastime.Sit)); break;
                    case "bench": Add(thing.At, thing.Yaw, (0.45f, 0.03f, 0, Pastime.Sit), (-0.45f, 0.03f, 0, Pastime.Sit)); break;
                }
    }

    void AddAtDoor(int number, Vector3 door, float yaw)
    {
        switch (number % 4)
        {
            case 0: Add(door, yaw, (1.5f, 0.32f, 0, Pastime.Lean)); break;
            case 1: Add(door, yaw, (-0.5f, 1.7f, 90, Pastime.Talk), (0.6f, 1.7f, -90, Pastime.Listen)); break;
            case 2: Add(door, yaw, (-1.6f, 1.2f, 20, Pastime.Phone)); break;
            default: Add(door, yaw, (1.7f, 0.9f, -30, Pastime.Message)); break;
        }
    }

    /// <summary>Places are seen from a door or a stall: to the right, ahead, and turned by so much.</summary>
    void Add(Vector3 from, float yaw, params ReadOnlySpan<(float Right, float Ahead, float Turn, Pastime Pastime)> places)
    {
        var group = new Spot[places.Length];
        for (int i = 0; i < places.Length; i++)
            group[i] = new(from + Vector3.Transform(new(places[i].Right, 0, places[i].Ahead), Rotations.About(Vector3.UnitY, yaw)), yaw + places[i].Turn, places[i].Pastime);
        groups[City.CellAt(from)].Add(group);
    }

    protected override void Started()
    {
        var sectors = SectorManager.Instance;
        int home = sectors.GetSector(sectors.DynamicWorldCenter);
        var near = groups[Math.Max(0, home)].OrderBy(group => Vector3.DistanceSquared(group[0].Place, sectors.DynamicWorldCenter));
        if (filled.Add(home)) StartRoutine(Fill([.. near.Take(GroupsNearTheStart * 2)], GroupsNearTheStart));
        Fill(sectors.GetAroundSectors(home));               // at once: the sectors look for the player a second later
        sectors.AddOnActivateListener(Fill);
        sectors.AddOnDeactivateListener(filled.ExceptWith);
    }

    void Fill(IReadOnlyList<int> cells)
    {
        foreach (int cell in cells)
            if (cell >= 0 && filled.Add(cell)) StartRoutine(Fill([.. groups[cell]], GroupsInACell));
    }

    /// <summary>One group in a frame.</summary>
    IEnumerator<Wait> Fill(List<Spot[]> left, int most)
    {
        for (int standing = 0; standing < most && left.Count > 0 && present < MostPeople;)
        {
            int chosen = World.Random.Whole(0, left.Count - 1);
            var group = left[chosen];
            left.RemoveAt(chosen);
            if (!Array.TrueForAll(group, IsFree)) continue;
            Template? last = null;
            foreach (var spot in group)
            {
                var person = people.GetRandomPrefab();
                while (person == last) person = people.GetRandomPrefab();       // twins would catch the eye
                Place(last = person, spot);
            }
            standing++;
            yield return Wait.NextFrame;
        }
    }

    static bool IsFree(Spot spot) => spot.Pastime == Pastime.Sit || AgentKind.People.SurfaceAt(spot.Place) is { } surface
        && surface.Nearest(spot.Place, 1, out var place) && Vector3.Distance(place.Level, spot.Place.Level) < Room;

    void Place(Template person, Spot spot)
    {
        var pools = PoolManager.Instance;
        var place = World.Physics.Queries.Ray(spot.Place + Vector3.UnitY, -Vector3.UnitY, 3, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false) ? ground.Point : spot.Place;
        var npc = pools.GetFromPool<BaseNPC>(person, place, Rotations.About(Vector3.UnitY, spot.Yaw));
        npc.ChangeController(NPCControllerType.Simple);
        npc.NPCAnimator[pastime] = (int)spot.Pastime;
        pools.AddBeforeReturnEvent(npc, static item => item.Get<Animator>()[pastime] = (int)Pastime.Stand);
        StartRoutine(Stay(npc, sits: spot.Pastime == Pastime.Sit));
    }

    /// <summary>
    /// A bench would push him away, and feeling for the ground costs time. So nothing moves him until he has a reason to go, and from
    /// afar nobody sees that he keeps still.
    /// </summary>
    IEnumerator<Wait> Stay(BaseNPC npc, bool sits)
    {
        var (walker, agent, animator) = (npc.Object.Get<Walker>(), npc.Object.Get<Agent>(), npc.NPCAnimator);
        present++;
        (npc.NPCRigidbody.IsKinematic, walker.IsOn, agent.IsOn) = (true, false, false);
        animator.Speed = World.Random.Between(0.85f, 1.15f);        // or neighbours would move as one
        if (sits) animator.Play("Sit");
        yield return Wait.Seconds(1);
        while (npc.CurrentControllerType == NPCControllerType.Simple)
        {
            animator.IsOn = Vector3.Distance(npc.Transform.Position, SectorManager.Instance.DynamicWorldCenter) < StillFrom;
            yield return Wait.Seconds(LookEvery);
        }
        present--;
        (npc.NPCRigidbody.IsKinematic, walker.IsOn, agent.IsOn) = (false, true, true);
        (animator.IsOn, animator.Speed) = (true, 1);
        if (sits && npc.IsActive) npc.Transform.Position += npc.Transform.Forward * FromBench;
    }
}
