namespace Game.Character;

/// <summary>
/// The money of both games. It is kept in the store alone, where the car game reads and writes it, too: there is no other sum that could differ.
/// </summary>
sealed class Purse() : InfoItem(maxValue: PlayerInfoManager.MoneyMaxValue, vipMultipler: PlayerInfoManager.MoneyVipMultipler, changeToSave: 1000)
{
    public const string Key = "Cash";

    static Store Store => World.Current.Store;

    public override int Value
    {
        get => Math.Clamp(Store.GetInt(Key), 0, GetMaxValue);
        protected set => Store.Set(Key, value);
    }

    /// <summary>Where the sum itself is gone, or can't be read, the copy counts.</summary>
    public void Open(Func<int> copy)
    {
        if (Store.FindInt(Key) == null) Store.Set(Key, copy());
        ChangeCurrentValue(0);          // into its bounds
    }
}
