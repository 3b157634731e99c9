/// <summary>Die often enough, in whatever way.</summary>
public sealed class DieAchievment : Achievement
{
    const int ACHIEVTARGERT = 10;

    public override void Init() => achiveParams = new(false, 0, ACHIEVTARGERT);

    /// <summary>
    /// The type isn't looked at: each call adds one, so the tenth reaches the target.
    /// </summary>
    public override void PlayerDeadEvent(SuicideAchievment.DethType type) => Advance(achiveParams.achiveCounter + 1);
}
