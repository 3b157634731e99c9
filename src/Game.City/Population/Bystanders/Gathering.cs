namespace Game.Traffic;

/// <summary>A place where people stay together for a while.</summary>
public sealed class Gathering(params Gathering.Spot[] spots)
{
    public readonly record struct Spot(Vector3 Place, float Yaw, Pastime Pastime);

    public readonly Spot[] Spots = spots;
    public readonly List<BaseNPC> People = [];
    public PrefabDistribution? Guests;      // who may come here; otherwise anybody
    public bool Stays;                      // nobody walks on from here, and no way need lead here
    public bool IsByDay;                    // nobody lies in the sun at midnight
    public bool IsOver;                     // whoever stands here may stay, but nobody comes any more
    public bool IsTaken;                    // stays so when they have gone, until the player has, too
}
