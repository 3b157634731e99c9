namespace Game.GlobalComponent.Qwest;

/// <summary>Knows what the next spontaneous quest offers.</summary>
public sealed class StartSpontaiousQuest : Component
{
    public GameItem? rewardItemCar, rewardItemWeapon;
    public float discountValue = 0.3f;      // share of the shop's price

    static readonly PerWorld<StartSpontaiousQuest?> instance = new();

    public static StartSpontaiousQuest Instance => instance.Needed;

    protected override void Created() => instance.Value = this;
}
