using RooftopRedline.Engine.Navigation;

namespace Game.Traffic;

/// <summary>
/// From the third star on a roof is no hiding place: who hunts the hero and stands below his house takes the stairs, one after the other, and comes
/// out where nobody looks. Whoever runs on over the roofs is faster than they are.
/// </summary>
public sealed partial class TrafficManager
{
    const int ClimbFrom = 3, Doors = 8;                 // stars; all but one of as many officers come up, by one of so many doors
    const float Stairs = 3, NextClimb = 4;              // seconds from the door to the roof, and from one officer to the next
    const float Storey = 3.5f, SameRoof = 5;            // metres that he stands above them, and by which roofs may differ
    const float NearExit = 9, FarExit = 26, Aside = 3;  // metres from the hero to where they come out, and by which that may be missed

    readonly List<BaseNPC> upstairs = [];
    double arrivesAt;

    public bool IsPoliceOnTheRoofs => upstairs.Count > 0;

    void HuntOnTheRoofs()
    {
        for (int i = upstairs.Count - 1; i >= 0; i--)
            if ((!isHunting || !IsHunter(upstairs[i])) && !IsSeen(upstairs[i].Transform.Position)) PoolManager.Instance.ReturnToPool(upstairs[i]);
        var hero = PlayerInteractionsManager.Instance;
        var roof = LostAt ?? hero?.GetPlayerPosition() ?? default;      // where one only drives there is nobody to hunt
        if (!isHunting || currStarsCount < ClimbFrom || hero is not { inVehicle: false } || FindWhoWaitsBelow(roof) is not { } officer)
        {
            arrivesAt = Clock.GameTime + Stairs;
            return;
        }
        if (Clock.GameTime < arrivesAt || upstairs.Count >= currStarsCount - 1 || FindExit(roof) is not { } exit) return;
        arrivesAt = Clock.GameTime + NextClimb;
        ComeOut(officer, exit, roof);
    }

    BaseNPC? FindWhoWaitsBelow(Vector3 hero)
    {
        foreach (var npc in spawnedNpcs)
            if (IsHunter(npc) && npc.CurrentController is SmartHumanoidController { IsOutOfReach: true } && npc.Transform.Position is var place
                && hero.Y > place.Y + Storey && (hero - place).Level.Length() < AtHisHeels && !IsSeen(place)) return npc;
        return null;
    }

    Vector3? FindExit(Vector3 hero)
    {
        if (AgentKind.People.SurfaceAt(hero) is not { } floors) return null;
        for (int door = 0; door < Doors; door++)
        {
            var aim = hero + Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, World.Random.Between(0, 360))) * World.Random.Between(NearExit, FarExit);
            if (floors.Nearest(aim, Aside, out var place) && MathF.Abs(place.Y - hero.Y) < SameRoof && !IsSeen(place)) return place;
        }
        return null;
    }

    void ComeOut(BaseNPC officer, Vector3 exit, Vector3 hero)
    {
        officer.Transform.Place(exit, Rotations.Looking((hero - exit).Level) ?? Quaternion.Identity);
        officer.NPCRigidbody.Velocity = Vector3.Zero;
        officer.Object.Get<Agent>().Forget();
        officer.QuietControllerType = NPCControllerType.Simple;         // there are no pavements up there
        if (upstairs.Contains(officer)) return;                         // he had fallen off
        upstairs.Add(officer);
        PoolManager.Instance.AddBeforeReturnEvent(officer, _ => upstairs.Remove(officer));
    }
}
