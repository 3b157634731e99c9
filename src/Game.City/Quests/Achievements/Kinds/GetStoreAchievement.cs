/// <summary>Buy things, whatever they are.</summary>
public sealed class GetStoreAchievement : Achievement
{
    const int ACHIEVTARGERT = 10;

    public override void Init() => achiveParams = new(false, 0, ACHIEVTARGERT);

    /// <summary>
    /// Each call adds one and carries no item: 3 out of 10 becomes 4.
    /// </summary>
    public override void GetShopEvent() => Advance(achiveParams.achiveCounter + 1);
}
