namespace RooftopRedline.Content;

/// <summary>
/// Everybody runs from what would frighten anybody: a crime, a war with the police, a machine that treads through the street, a car on the
/// pavement, a rotor above one's head, a vehicle on fire. Those on benches and at tables jump up, too.
/// </summary>
sealed class Panic : Component
{
    const float Period = 0.4f;                      // seconds
    const int Most = 24, AtOnce = 5;                // who run at the same time, since each needs a way, and who jump up in the same moment
    const float War = 35, Machine = 22, Crime = 14, OnPavement = 6, Rotor = 8;      // metres around the hero
    const float Fire = 12, Seen = 60;               // metres around a vehicle that burns, and how near to the hero that is
    const int WarFrom = 3;                          // stars
    const float Fast = 4, Turning = 4;              // metres per second, degrees in a step

    /// <summary>Metres around him where nobody stays.</summary>
    public float Reach { get; private set; }

    protected override void Started() => Every(Period, Look);

    void Look()
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        Reach = FindReach();
        if (Reach > 0) Frighten(here, Reach, PlayerManager.Instance.PlayerAsTarget);
        if (PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle: DrivableTank or DrivableMech } && TrafficManager.InstanceExists)
            TrafficManager.Instance.Frighten(PlayerManager.Instance.PlayerAsTarget, Machine);
        if (EntityManager.Instance.FindFire(here, Seen) is { } fire) Frighten(fire.Transform.Position, Fire, fire);
    }

    static void Frighten(Vector3 place, float reach, HitEntity danger)
    {
        var around = EntityManager.Instance.FindAllClosestNPCs(place, reach, onPlayerSignlineOnly: false);
        int running = 0, calm = 0;
        foreach (var person in around)
            if (person.BaseNPC.CurrentControllerType == NPCControllerType.Smart) running++;
        for (int i = 0; i < around.Count && calm < AtOnce && running < Most; i++)
        {
            if (around[i].Faction != Faction.Civilian || around[i].BaseNPC.CurrentControllerType == NPCControllerType.Smart) continue;
            around[i].BaseNPC.FleeFrom(danger);
            (calm, running) = (calm + 1, running + 1);
        }
    }

    float FindReach()
    {
        var factions = FactionsManager.Instance;
        if (factions.GetPlayerRelationsValue(Faction.Police) <= -WarFrom * PlayerRelations.OneStarWeight) return War;
        float reach = factions.IsCrimeFresh ? Crime : 0;
        var riding = PlayerInteractionsManager.Instance;
        if (!riding.inVehicle || riding.LastDrivableVehicle is not { } vehicle) return reach;
        return MathF.Max(reach, vehicle switch
        {
            DrivableTank or DrivableMech => Machine,
            DrivableHelicopter helicopter => helicopter.CurrentBladesRotateSpeed > Turning ? Rotor : 0,
            _ => vehicle.MainRigidbody.Velocity.Length() > Fast && !IsOnRoad(vehicle.Transform.Position) ? OnPavement : 0,
        });
    }

    bool IsOnRoad(Vector3 place) => !World.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, 3, out var ground,
        Layers.Mask(Layers.Terrain), withTriggers: false) || ground.Object.Find<Footing>()?.Surface == Surface.Road;
}
