namespace Game.Items;

/// <summary>Something that works at once and leaves no thing behind.</summary>
public sealed class GameItemBonus : GameItem
{
    public BonusTypes BonusType;
    public int BonusValue = 1;                              // the VIP level, or how much is added

    public override bool CanBeBought => BonusType switch
    {
        BonusTypes.VIP => PlayerInfoManager.VipLevel < BonusValue,
        BonusTypes.Money => BonusValue <= PlayerInfoManager.Instance.GetMaxValue(PlayerInfoType.Money) - PlayerInfoManager.Money,
        _ => true,
    };

    public override bool SameParametrWithOther(object[] parametrs)
        => parametrs.Length is 1 or 2 && BonusType.Equals(parametrs[0]) && (parametrs.Length == 1 || BonusValue.Equals(parametrs[1]));
}
