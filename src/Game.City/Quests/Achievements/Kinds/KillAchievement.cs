/// <summary>Defeat people. Vehicles don't count, and neither does the hero himself.</summary>
public sealed class KillAchievement : Achievement
{
    const int ACHIEVTARGERT = 10;

    public override void Init() => achiveParams = new(false, 0, ACHIEVTARGERT);

    public override void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer)
    {
        if (victim is not VehicleStatus && killer is Player && victim != killer) Advance(achiveParams.achiveCounter + 1);
    }
}
