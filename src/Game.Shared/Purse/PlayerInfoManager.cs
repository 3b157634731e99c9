/*
 * Keeps the player's numbers as one InfoItem per PlayerInfoType, in an array indexed by the enum
 * value, and writes them to the profile. The first instance loads the saved values before it
 * listens to the store and the scenes. Writes to the static properties end in ChangeInfoValue,
 * which clamps the value, saves it if due and calls that type's listeners. In the open world two
 * such listeners add gains to lifetime totals. Small rises stay unsaved until the store's
 * Remembering event, a pause, the quit or the unloading of the open world.
 */
namespace Game.Character;

/// <summary>The player's purse and progress. It outlives the scenes, and both games share its money.</summary>
public sealed class PlayerInfoManager : Component
{
    public const int MoneyMaxValue = 2_147_000_000, VipLvLmaxValue = 5, LevelMaxValue = 50;
    public const float MoneyVipMultipler = 10, ExpVipMultipler = 20;
    /// <summary>
    /// The suffix completes the store key, as in GemsPlayerInfo, so renaming an enum member would
    /// lose what was saved under the old name.
    /// </summary>
    const string SavedInfoSubstring = "PlayerInfo", OpenWorld = "Game";

    /// <summary>
    /// These serve as patterns and are copied for each manager, since an InfoItem holds a changing
    /// value. Types without an entry, other than Money, run from 0 to 1,000,000.
    /// </summary>
    static readonly Dictionary<PlayerInfoType, InfoItem> ItemDefaultValues = new()
    {
        [PlayerInfoType.VipLvL] = new(maxValue: VipLvLmaxValue),
        [PlayerInfoType.LvL] = new(start: 1, minValue: 1, maxValue: LevelMaxValue),
        [PlayerInfoType.Experience] = new(vipMultipler: ExpVipMultipler, changeToSave: 1000),
        [PlayerInfoType.TotalSpentMoney] = new(minValue: -InfoItem.UniversalMaxValue, vipMultipler: 0, changeToSave: 1000),
    };

    static readonly PlayerInfoType[] all = Enum.GetValues<PlayerInfoType>();
    static readonly PlayerInfoType[] NotClearedInfo =
    [
        PlayerInfoType.Money,               // the car game's, too
        PlayerInfoType.AllReceivedGems, PlayerInfoType.TotalReceivedMoney, PlayerInfoType.TotalSpentMoney, PlayerInfoType.TotalTimeInGame,
    ];

    static readonly PerWorld<PlayerInfoManager?> instance = new();

    /// <summary>
    /// The enum's values must run from 0 without gaps, because they index both arrays.
    /// </summary>
    readonly InfoItem[] InfoItems = new InfoItem[all.Length];
    readonly Action<int>?[] infoEvents = new Action<int>?[all.Length];
    bool isInOpenWorld, isPaying;

    /// <summary>
    /// Null until the first Created has run; the static properties below throw before that.
    /// </summary>
    public static PlayerInfoManager Instance => instance.Value!;

    public static int Money { get => Read(PlayerInfoType.Money); set => Write(PlayerInfoType.Money, value); }
    public static int Gems { get => Read(PlayerInfoType.Gems); set => Write(PlayerInfoType.Gems, value); }
    public static int AllRecievedGems { get => Read(PlayerInfoType.AllReceivedGems); set => Write(PlayerInfoType.AllReceivedGems, value); }
    public static int Experience { get => Read(PlayerInfoType.Experience); set => Write(PlayerInfoType.Experience, value); }
    public static int Level { get => Read(PlayerInfoType.LvL); set => Write(PlayerInfoType.LvL, value); }
    public static int VipLevel { get => Read(PlayerInfoType.VipLvL); set => Write(PlayerInfoType.VipLvL, value); }
    public static int UpgradePoints { get => Read(PlayerInfoType.UpgradePoints); set => Write(PlayerInfoType.UpgradePoints, value); }
    public static int TotalReceivedMoney { get => Read(PlayerInfoType.TotalReceivedMoney); set => Write(PlayerInfoType.TotalReceivedMoney, value); }
    public static int TotalSpentMoney { get => Read(PlayerInfoType.TotalSpentMoney); set => Write(PlayerInfoType.TotalSpentMoney, value); }
    public static int TotalTimeInGame { get => Read(PlayerInfoType.TotalTimeInGame); set => Write(PlayerInfoType.TotalTimeInGame, value); }

    static int Read(PlayerInfoType type) => Instance.GetInfoValue(type);
    static void Write(PlayerInfoType type, int value) => Instance.SetInfoValue(type, value);

    // ---- its life ------------------------------------------------------------------------------------------------------

    protected override void Created()
    {
        if (!instance.KeepFirst(this)) return;
        InitInfoDictionary();
        World.Store.Changed += NoteOthers;
        World.Store.Remembering += SaveNews;
        World.Scenes.Unloaded += Leave;
        Enter(World.Scenes.Active);
    }

    protected override void Destroyed()
    {
        World.Store.Changed -= NoteOthers;
        World.Store.Remembering -= SaveNews;
        World.Scenes.Unloaded -= Leave;
    }

    protected override void SceneLoaded(LoadedScene scene) => Enter(scene);

    void Enter(LoadedScene scene)
    {
        // Created and SceneLoaded may both report the same scene. Without the flag the counters
        // would be added twice and every gain counted double.
        if (isInOpenWorld || scene.Name != OpenWorld) return;
        isInOpenWorld = true;
        AddOnValueChangedEvent(PlayerInfoType.Gems, CountGems);
        AddOnValueChangedEvent(PlayerInfoType.Money, CountMoney);
    }

    void Leave(string scene)
    {
        if (scene != OpenWorld) return;
        isInOpenWorld = false;
        // Drops all listeners, those of other objects too, so nobody in the unloaded scene is
        // called. Enter adds the two counters again on the next visit.
        Array.Clear(infoEvents);
        SaveAllInfoValues();
    }

    protected override void AppPaused(bool paused)
    {
        if (paused) SaveAllInfoValues();
    }

    protected override void AppQuit() => SaveAllInfoValues();

    // ---- values --------------------------------------------------------------------------------------------------------

    void InitInfoDictionary()
    {
        foreach (var type in all)
        {
            var item = InfoItems[(int)type] = type == PlayerInfoType.Money ? new Purse()
                : ItemDefaultValues.TryGetValue(type, out var usual) ? usual.Copy() : new InfoItem();
            if (item is Purse purse) purse.Open(copy: () => BaseProfile.ResolveValue(KeyOf(type), 0));
            else item.ChangeCurrentValue(BaseProfile.ResolveValue(KeyOf(type), item.Start) - item.Start);
            item.OnValueSave();
        }
    }

    /// <summary>The car game pays and earns by itself.</summary>
    void NoteOthers(string key)
    {
        // A change of 0 tells the listeners the new balance, and resets the last change to 0, so
        // CountMoney doesn't take it for a gain.
        if (key == Purse.Key && !isPaying) ChangeInfoValue(PlayerInfoType.Money, 0, useVipMultipler: false);
    }

    public int GetInfoValue(PlayerInfoType type) => InfoItems[(int)type].Value;
    public int GetMaxValue(PlayerInfoType type) => InfoItems[(int)type].GetMaxValue;

    /// <summary>
    /// Passes on the difference, so that GetLastValueChange tells the counters how much was gained.
    /// </summary>
    public void SetInfoValue(PlayerInfoType type, int value) => ChangeInfoValue(type, value - GetInfoValue(type), false);

    public void ChangeInfoValue(PlayerInfoType type, int amount, bool useVipMultipler)
    {
        var item = InfoItems[(int)type];
        // While this is set, NoteOthers ignores changes under the purse's key, which would
        // otherwise lead back into this method.
        isPaying = true;
        // Experience of 100 at VIP level 2 becomes 140, since 20 percent counts once per level.
        item.ChangeCurrentValue(amount, useVipMultipler ? VipLevel : 0);
        isPaying = false;
        // A fall is saved at once, a rise only from changeToSave on. With Experience last saved at
        // 5000, 5999 waits while 6000 and 4999 are written.
        if (item.AvaibleToSave) Save(type);
        infoEvents[(int)type].Raise(item.Value);
    }

    /// <summary>Percent that the VIP level adds now.</summary>
    public float GetVipMult(PlayerInfoType type) => GetVipMult(type, VipLevel);
    public float GetVipMult(PlayerInfoType type, int vipLevel) => InfoItems[(int)type].GetVipMult * vipLevel;
    /// <summary>
    /// The bonus alone, cut to a whole number: 7 Experience at level 1 gives 1.4, so 1.
    /// </summary>
    public int GetVipAmount(PlayerInfoType type, int amount) => (int)(amount * GetVipMult(type) / 100);

    public void AddSpendMoney(int money) => TotalSpentMoney += money;

    public void AddOnValueChangedEvent(PlayerInfoType type, Action<int> changed) => infoEvents[(int)type] += changed;
    public void RemoveOnValueChangedEvent(PlayerInfoType type, Action<int> changed) => infoEvents[(int)type] -= changed;

    void CountGems(int gems)
    {
        // Spending gives a negative change and is left out. The total is another type with its own
        // listeners, so this doesn't call itself.
        if (InfoItems[(int)PlayerInfoType.Gems].GetLastValueChange is var gained and > 0) AllRecievedGems += gained;
    }

    void CountMoney(int money)
    {
        if (InfoItems[(int)PlayerInfoType.Money].GetLastValueChange is var gained and > 0) TotalReceivedMoney += gained;
    }

    // ---- saving --------------------------------------------------------------------------------------------------------

    static string KeyOf(PlayerInfoType type) => type + SavedInfoSubstring;

    public void SaveAllInfoValues()
    {
        // A copy that KeepFirst turned away has no items, and reading them would fail.
        if (this != instance.Value) return;
        foreach (var type in all) BaseProfile.StoreValue(GetInfoValue(type), KeyOf(type));
    }

    /// <summary>What is worth too little to be saved at once.</summary>
    void SaveNews()
    {
        foreach (var type in all)
            if (InfoItems[(int)type].IsNews) Save(type);
    }

    void Save(PlayerInfoType type)
    {
        BaseProfile.StoreValue(GetInfoValue(type), KeyOf(type));
        InfoItems[(int)type].OnValueSave();
    }

    /// <summary>A new game: only the gems ever received come back.</summary>
    public static void ClearPlayerInfo()
    {
        foreach (var type in all)
            if (!NotClearedInfo.Contains(type)) BaseProfile.ClearValue(KeyOf(type));
        // Must follow the loop, which clears the gems. Somebody who received 50 and spent 30
        // starts again with 50.
        BaseProfile.StoreValue(BaseProfile.ResolveValue(KeyOf(PlayerInfoType.AllReceivedGems), 0), KeyOf(PlayerInfoType.Gems));
        // Reloads from the store, or the old values in memory would be saved over the cleared
        // ones. Listeners aren't called.
        if (instance.Value.IsAlive) instance.Value.InitInfoDictionary();
    }
}
