using RooftopRedline.Engine.Ui;

namespace Game.Weapons;

/// <summary>Holds the hero's weapons, keeps one in his hand and turns its hits into damage.</summary>
public sealed partial class WeaponController : Component
{
    public bool DebugLog;                       // tells of each weapon that he takes into his hand
    public SoundSource? AudioSource;
    public HitEntity? Owner;
    public Text? AmmoText;
    public Icon? WeaponImage;
    public List<Weapon> Weapons = [];           // for those without slots
    public WeaponSet WeaponSet = new();

    readonly AttackTargetParameters attackTargetParameters = new();
    Weapon? currentWeapon;
    int currentSlotIndex, currentWeaponIndex;
    bool isPutAway;                             // he needs both hands for a while
    Player? player;
    float meleeWeaponDamageMultipler = 1;

    public Weapon? CurrentWeapon => currentWeapon;

    // ---- its life ----------------------------------------------------------------------------------------------------

    /// <summary>Again for each time that the hero comes into play.</summary>
    public void Initialization()
    {
        player = Object.Find<Player>();
        ActivateFists();
        Owner = Object.Find<HitEntity>();
        if (Owner == null) World.Log.Error("Can't find owner!", Object);
        if (player != null && AmmoText == null) World.Log.Error("AmmoText is not set", Object);
        attackTargetParameters.AttackMethod = AttackMethod.None;
        if (UIGame.Instance is not { } game) return;
        game.OnExitInMenu -= OnExitToMenu;
        game.OnExitInMenu += OnExitToMenu;
    }

    /// <summary>The rounds in the hand of a hero who is only there for a while aren't worth saving.</summary>
    public void OnExitToMenu()
    {
        if (PlayerManager.Instance.DefaultWeaponController == this) Deinitialization();
    }

    protected override void AppQuit() => OnExitToMenu();

    public void Deinitialization() => currentWeapon?.DeInit();

    /// <summary>The hero's strength and speed have changed. A robot's blows are as strong as they are.</summary>
    public void UpdatePlayerStats()
    {
        if (player is not { IsTransformer: false }) return;
        meleeWeaponDamageMultipler = player.stats.GetPlayerStat(StatsList.MeleeWeaponDamage);
        foreach (var slot in WeaponSet.Slots) (slot.WeaponInstance as MeleeWeapon)?.UpdateStats(player);
    }

    // ---- what is in his hand -----------------------------------------------------------------------------------------

    /// <summary>A locked set keeps its weapon, and only the display may have to be told which one that is.</summary>
    public void ActivateFists()
    {
        if (!WeaponSet.Locked) Take(WeaponSet.GetFirstSlotOfType(WeaponSlotTypes.None)?.WeaponInstance);
        else if (currentWeapon != null && WeaponImage != null && WeaponImage.Sign != currentWeapon.image) InitWeapon();
    }

    /// <summary>An empty slot leaves him empty-handed.</summary>
    public void ChooseSlot(int slotIndex)
    {
        if (!CanChange(slotIndex)) return;
        Take(WeaponSet.Slots[slotIndex].WeaponInstance);
        currentSlotIndex = slotIndex;
    }

    /// <summary>To climb, to swim, on the rope.</summary>
    public void PutAway()
    {
        if (currentWeapon is not { Object.Name: not "Fists" }) return;
        ActivateFists();
        isPutAway = !WeaponSet.Locked;
    }

    /// <summary>Whoever has nothing else in his hand will have this in it, as soon as he needs neither hand to climb or to swim.</summary>
    public void TakeSoon(int slotIndex)
    {
        if (currentWeapon is { Object.Name: "Fists" } && !isPutAway && CanChange(slotIndex)) (currentSlotIndex, isPutAway) = (slotIndex, true);
    }

    /// <summary>He stands on his feet again, with what he had in his hand before.</summary>
    public void TakeUp()
    {
        if (isPutAway) ChooseSlot(currentSlotIndex);
    }

    void Take(Weapon? weapon)
    {
        isPutAway = false;
        DeInitWeapon(currentWeapon);
        currentWeapon = weapon;
        InitWeapon();
    }

    public void InitWeapon()
    {
        if (currentWeapon == null) return;
        if (DebugLog) World.Log.Message($"{Object.Name} takes {currentWeapon.Name}", Object);
        WeaponImage?.Sign = currentWeapon.image;
        currentWeapon.Object.IsOn = true;
        currentWeapon.Init();
        (currentWeapon.PerformAttackEvent, currentWeapon.InflictDamageEvent) = (PerformAttackEvent, InflictDamageEvent);
        ShowAmmo(false);
        if (currentWeapon is not RangedWeapon { EnergyCost: 0 } gun) return;        // breath has a bar of its own
        ShowAmmo(true);
        (gun.AmmoChangedEvent, gun.RechargeStartedEvent) = (AmmoChanged, RechargeStarted);
        UpdateAmmoText(gun);
    }

    public void DeInitWeapon(Weapon? weapon)
    {
        if (weapon == null) return;
        (weapon.PerformAttackEvent, weapon.InflictDamageEvent) = (null, null);
        weapon.DeInit();
        ShowAmmo(false);
        weapon.Object.IsOn = false;
    }

    public void HideWeapon() => currentWeapon?.Object.IsOn = false;
    public void ShowWeapon() => currentWeapon?.Object.IsOn = true;

    public bool CheckIsThisWeaponControllerWeapon(Weapon weapon) => weapon == currentWeapon;

    /// <summary>Who drowns or is caught keeps what he has.</summary>
    public void LostCurrentWeapon() { }

    /// <summary>Whoever gets up, or out of a car, has had time to reload.</summary>
    public void CheckReloadOnWakeUp()
    {
        if (currentWeapon is RangedWeapon { IsCartridgeEmpty: true } gun) gun.RechargeFinish();
    }

    // ---- the counter of his rounds -----------------------------------------------------------------------------------

    public void UpdateAmmoText()
    {
        if (currentWeapon is RangedWeapon gun) UpdateAmmoText(gun);
    }

    public void UpdateAmmoText(RangedWeapon weapon)
    {
        if (Owner is Player) AmmoText?.Write($"{weapon.AmmoCountText}");
    }

    void ShowAmmo(bool shown) => AmmoText?.IsShown = shown;
}
