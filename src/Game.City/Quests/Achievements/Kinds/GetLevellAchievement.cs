/// <summary>Reach a level.</summary>
public sealed class GetLevellAchievement : Achievement
{
    const int ACHIEVTARGERT = 20;

    public override void Init() => achiveParams = new(false, 0, ACHIEVTARGERT);

    /// <summary>
    /// The level itself is the progress: going from 5 to 8 gives 8, not 6.
    /// </summary>
    public override void GetLevelEvent(int level) => Advance(level);
}
