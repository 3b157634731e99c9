/*
 * Pays an amount into the hero's account and reports gems and money in the game's log.
 */
namespace Game.Mission;

/// <summary>Money, gems, or whatever else the hero has an amount of.</summary>
public sealed class SimpleReward : MissionReward
{
    public int amount;
    public PlayerInfoType rewardType;
    public bool useVipMultiply;

    public override void Award()
    {
        // Without the account nothing is paid or reported, only an error is logged.
        if (PlayerInfoManager.Instance is not { } wallet)
        {
            World.Current.Log.Error("PlayerInfoManager.Instance - not init, can't gain Reward.");
            return;
        }
        // Experience goes through the level manager; if there is none, it is booked like the other
        // kinds.
        if (rewardType == PlayerInfoType.Experience && LevelManager.Instance is { } levels) levels.AddExperience(amount, useVipMultiply);
        else wallet.ChangeInfoValue(rewardType, amount, useVipMultiply);
        // An amount of 50 reads "50" for gems and "+50" for money; other kinds are not reported
        // here.
        if (rewardType == PlayerInfoType.Gems) InGameLogManager.Instance?.RegisterNewMessage(MessageType.Gems, $"{amount}");
        else if (rewardType == PlayerInfoType.Money) InGameLogManager.Instance?.RegisterNewMessage(MessageType.Money, $"+{amount}");
    }
}
