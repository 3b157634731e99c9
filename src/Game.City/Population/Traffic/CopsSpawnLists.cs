namespace Game.Traffic;

/// <summary>Police cars for each number of wanted stars. Nobody comes without a star, so the first entry only fills its place.</summary>
public sealed class CopsSpawnLists
{
    public SpawnVehicleList[] m_Details = [];

    /// <summary>More stars than entries get the last one.</summary>
    public SpawnVehicleList GetListByStar(int starCount) => m_Details[Math.Clamp(starCount, 0, m_Details.Length - 1)];
}
