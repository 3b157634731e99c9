/*
 * Counts the hero's kills until RequiredVictimsCount is reached, while he carries a lent weapon in
 * a locked weapon set. TaskStart lends the weapon, subscribes to PlayerKillEvent and starts the
 * marks. CheckForComplite counts, and with the last victim moves the quest on and calms the
 * street. Finished takes the weapon back, clears the count and unsubscribes.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>Puts a weapon into the hero's hand and counts whom he knocks out with it. Nothing else matters meanwhile.</summary>
public class MassacreTask : SearchingTask
{
    const float CleanStreet = 100;                  // metres around him

    public int WeaponItemID;
    public int RequiredVictimsCount = 50;
    public string MarksTypeNPC = "";
    public int MarksCount;

    public int currVictimsCount;

    /// <summary>
    /// A lentSlot of -1 means that nothing is lent, and TakeBack then leaves the weapons alone.
    /// </summary>
    int lentSlot = -1, defaultWeaponID;             // what lay in that slot before

    /// <summary>Another hero, who is only there for a while, can't do it.</summary>
    public override bool CanBegin => PlayerManager.Instance.PlayerIsDefault;

    public override void TaskStart()
    {
        // For another hero nothing is lent, counted or marked, and Hint tells him why when it
        // finds no searchGo.
        if (!CanBegin) return;
        base.TaskStart();
        GameEventManager.Instance.MassacreTaskActive = true;
        Lend();
        EntityManager.Instance.PlayerKillEvent += CheckForComplite;
        searchGo = SearchProcessing.Begin(this, new SearchProcess<HitEntity>(CheckConditionNPC) { countMarks = MarksCount, markType = MarksTypeNPC });
    }

    void Lend()
    {
        if (ItemsManager.Instance.GetItem(WeaponItemID) is not GameItemWeapon item) return;
        var weapons = PlayerManager.Instance.DefaultWeaponController;
        int slot = weapons.WeaponSet.FirstSlotOfType(WeaponController.GetTargetSlot(item.Model));
        defaultWeaponID = weapons.EquipWeapon(item, slot, temporary: true);
        // A negative result counts as not equipped: lentSlot isn't set and the weapon set isn't
        // locked.
        if (defaultWeaponID < 0) return;
        lentSlot = slot;
        weapons.ChooseSlot(slot);
        weapons.LockWeponSet();
    }

    /// <summary>
    /// Reverses Lend: unlocks the set, empties the slot, and puts his own weapon back if
    /// defaultWeaponID names one. Resetting lentSlot makes a second call do nothing.
    /// </summary>
    void TakeBack()
    {
        if (lentSlot < 0) return;
        var weapons = PlayerManager.Instance.DefaultWeaponController;
        weapons.UnlockWeponSet();
        weapons.UnEquipWeapon(lentSlot);
        if (ItemsManager.Instance.GetItem(defaultWeaponID) is GameItemWeapon own) weapons.EquipWeapon(own, lentSlot, temporary: false);
        lentSlot = -1;
    }

    static bool CheckConditionNPC(HitEntity entity) => entity is not VehicleStatus && !entity.IsDead;

    void CheckForComplite(HitEntity victim)
    {
        // Vehicles turn back before the increment, so wrecks don't count. With 50 needed, the
        // first 49 victims return here and the fiftieth goes on.
        if (victim is VehicleStatus || ++currVictimsCount < RequiredVictimsCount) return;
        CurrentQwest.MoveToTask(NextTask);
        var factions = FactionsManager.Instance;
        // Passes the present value with its sign turned, so that a relation of -30 gets a change
        // of +30 and ends at zero.
        factions.ChangePlayerRelations(Faction.Police, -factions.GetPlayerRelationsValue(Faction.Police));
        if (TrafficManager.InstanceExists) TrafficManager.Instance.CalmDownCops();
        EntityManager.Instance.ReturnAllLivingRagdollsAroundPoint(PlayerManager.Instance.Player.Transform.Position, CleanStreet);
    }

    public override void Finished()
    {
        base.Finished();
        GameEventManager.Instance.MassacreTaskActive = false;
        TakeBack();
        currVictimsCount = 0;
        // Removing a handler that was never added does nothing, so this also fits a task whose
        // TaskStart turned back early.
        Desert();
    }

    /// <summary>Whoever tells the blows outlives the city, and would count on in the next one.</summary>
    public override void Desert() => EntityManager.Instance.PlayerKillEvent -= CheckForComplite;

    public override string TaskStatus() => $"{TaskText}\nKilled  {currVictimsCount}/{RequiredVictimsCount}";

    public override StepProgress Progress => new(currVictimsCount, RequiredVictimsCount);
    public override string Sign => "fists";
    public override string? Emblem => "fist";
    public override bool IsFight => true;
    public override StepHint Hint => searchGo == null ? new(Key.J, "It has to be you: give it up, and take it again as yourself")
        : BeatThem();
}
