using System.Globalization;

namespace Game.GlobalComponent.Qwest;

/// <summary>What quests and achievements pay.</summary>
public sealed class UniversalReward
{
    public int ExperienceReward;
    public int MoneyReward;
    public bool RewardInGems;               // then the amount is one of gems
    public int ItemRewardID;
    public FactionRelationReward[] RelationRewards = [];
    public string? Thanks;                  // what somebody has written on the card with it

    /// <summary>Money for a thing that he has already, and that needs no rounds.</summary>
    public int PaidInstead { get; private set; }

    public bool IsHaveReward() => MoneyReward > 0 || ExperienceReward > 0 || Item != null || RelationRewards.Length > 0;

    GameItem? Item => ItemsManager.Instance?.GetItem(ItemRewardID);

    public void GiveReward()
    {
        if (MoneyReward > 0) GiveMoney();
        if (ExperienceReward > 0)
        {
            LevelManager.Instance!.AddExperience(ExperienceReward, useVIPmult: true);
            Tell(MessageType.Experience, WithBonus(ExperienceReward, PlayerInfoType.Experience));
        }
        if (Item is { } item) GiveItem(item);
        foreach (var relation in RelationRewards) FactionsManager.Instance.ChangePlayerRelations(relation.Faction, relation.ChangeRelationValue);
        if (RelationRewards.Length > 0) FactionsManager.Instance.SavePlayerRelations();
        PlayerInfoManager.Instance.SaveAllInfoValues();         // whoever pays remembers at once that he has paid
    }

    /// <summary>What news panels promise members beside the gems themselves.</summary>
    public void GiveGemBonus()
    {
        if (RewardInGems) PlayerInfoManager.Gems += PlayerInfoManager.Instance.GetVipAmount(PlayerInfoType.Gems, MoneyReward);
    }

    /// <summary>Gems alone, without what members get.</summary>
    void GiveMoney()
    {
        if (RewardInGems)
        {
            Tell(MessageType.Gems, $"{MoneyReward}");
            PlayerInfoManager.Gems += MoneyReward;
            return;
        }
        Tell(MessageType.Money, WithBonus(MoneyReward, PlayerInfoType.Money));
        PlayerInfoManager.Instance.ChangeInfoValue(PlayerInfoType.Money, MoneyReward, useVipMultipler: true);
    }

    /// <summary>As cards show it: with what members get on top.</summary>
    public static string Paid(PlayerInfoType type, int amount)
        => StringsUtility.FormatNumber(amount + PlayerInfoManager.Instance.GetVipAmount(type, amount));

    internal static string WithBonus(int amount, PlayerInfoType type)
    {
        if (PlayerInfoManager.VipLevel == 0) return $"{amount}";
        return string.Create(CultureInfo.InvariantCulture, $"{amount} + {amount * PlayerInfoManager.Instance.GetVipMult(type) / 100}");
    }

    void GiveItem(GameItem item)
    {
        Tell(MessageType.Item, item.ShopVariables.Name);
        bool isOfNoUse = item is GameItemWeapon { Model: MeleeWeapon } && !item.ShopVariables.gemPrice && ShopManager.Instance!.BoughtAlredy(item);
        PaidInstead = isOfNoUse ? item.ShopVariables.price : 0;
        if (isOfNoUse) PlayerInfoManager.Money += PaidInstead;
        else ShopManager.Instance!.GiveOrReload(item);
    }

    static void Tell(MessageType type, string words) => InGameLogManager.Instance.RegisterNewMessage(type, words);
}
