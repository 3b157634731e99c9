namespace Game.GlobalComponent.Qwest;

/// <summary>
/// One step of a quest. While it is the current one it hears what happens; each kind listens to what concerns it and tells the quest to go on.
/// </summary>
public class BaseTask : IEvent
{
    public string TaskText = "";
    public BaseTask? NextTask;                      // none: it is the last
    public BaseTask? PrevTask;                      // for whoever lost the car, or the fight
    public float AdditionalTimer;                   // seconds, where the quest is against the clock
    public string DialogData = "", EndDialogData = "";
    public Transform? Target;                       // where all marks point
    public Qwest CurrentQwest = null!;

    const float Near = 8, Level = 2.5f;             // metres, and how much higher or lower he may stand

    Routine? watch;

    public virtual void TaskStart()
    {
        if (!GameEventManager.Instance.MassacreTaskActive) StartDialog(Opening);
    }

    /// <summary>What is said as it begins.</summary>
    protected virtual string Opening => DialogData;

    /// <summary>Its quest begins, perhaps not for the first time.</summary>
    public virtual void Init(Qwest qwest) => CurrentQwest = qwest;

    /// <summary>A race is over, in which it heard nothing.</summary>
    public virtual void HearAgain() { }

    /// <summary>Whatever it has put into the world goes, whether it was done or given up.</summary>
    public virtual void Finished()
    {
        watch?.Stop();
        StartDialog(EndDialogData);
        Target = null;
    }

    /// <summary>Its city is left in the middle of it: nothing that stays may know it any more.</summary>
    public virtual void Desert() { }

    /// <summary>As the first step of a quest it makes that wait until he can do it.</summary>
    public virtual bool CanBegin => true;

    /// <summary>It may be over as soon as it begins. Nobody who has lost his car is sent back to such a step alone.</summary>
    public virtual bool MayEndAtOnce => false;

    /// <summary>It needs a vehicle, and this one won't do.</summary>
    public virtual bool Refuses(DrivableVehicle vehicle) => false;

    /// <summary>For what it doesn't hear of. It ends when the step is done or given up.</summary>
    protected void Watch(IEnumerator<Wait> steps)
    {
        watch?.Stop();
        watch = Riding.StartRoutine(steps);
    }

    /// <summary>All that is said because of it.</summary>
    public virtual IEnumerable<string> Words => [DialogData, EndDialogData];

    // ---- what happens --------------------------------------------------------------------------------------------------

    public virtual void PlayerDeadEvent(SuicideAchievment.DethType type) { }
    public virtual void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer) { }
    public virtual void PickedQwestItemEvent(Vector3 position, QwestPickupType pickupType, BaseTask? relatedTask) { }
    public virtual void PointReachedEvent(Vector3 position, BaseTask? task) { }
    public virtual void PointReachedByVehicleEvent(Vector3 position, BaseTask? task, DrivableVehicle vehicle) { }
    public virtual void GetIntoVehicleEvent(DrivableVehicle vehicle) { }
    public virtual void GetOutVehicleEvent(DrivableVehicle vehicle) { }
    public virtual void PickUpCollectionEvent(string collectionName) { }
    public virtual void GetLevelEvent(int level) { }
    public virtual void GetShopEvent() { }
    public virtual void VehicleDrawingEvent(DrivableVehicle vehicle) { }
    public virtual void BuyItemEvent(GameItem item) { }

    // ---- for the player ------------------------------------------------------------------------------------------------

    public virtual string TaskStatus() => TaskText;

    /// <summary>What he is told to do just now.</summary>
    public virtual string Says => TaskText;

    /// <summary>What he has done, once he has.</summary>
    public virtual string Did => TaskText;

    public virtual Transform? TaskTarget() => Target;

    /// <summary>What helps him just now. Whoever is on his way needs nothing.</summary>
    public virtual StepHint Hint => default;

    public virtual StepProgress Progress => default;

    /// <summary>It sets him against somebody, so nobody calls the police for a shot.</summary>
    public virtual bool IsFight => false;

    /// <summary>Whom it sets him against, if it does.</summary>
    public virtual bool Means(Faction faction) => IsFight;

    /// <summary>The picture over its place: what there is to do.</summary>
    public virtual string Sign => "quest";

    /// <summary>The picture of a quest with such a step, in lists: one of `assets/Interface/Pictures/Signs`. None: another step says it.</summary>
    public virtual string? Emblem => null;

    protected static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    /// <summary>Whoever is the car himself stands up.</summary>
    protected static Key WayOut => Riding.Player.IsTransformer ? Key.T : Key.E;

    protected static bool Flies => Riding is { inVehicle: true, LastDrivableVehicle: DrivableHelicopter { IsGrounded: false } };

    protected static bool IsSuchA(VehicleList model, VehicleType kind, DrivableVehicle vehicle, bool orTank = false)
        => (model == VehicleList.None || vehicle.VehicleSpecificPrefab.Name == model) && (kind == VehicleType.Any || vehicle.GetVehicleType() == kind)
            || orTank && vehicle is DrivableTank;

    protected static bool HeIsWithin(float reach, Vector3 place) => Vector3.Distance(Riding.GetPlayerPosition(), place) < reach;

    /// <summary>A key is named where it helps, not all the way there, nor on a roof above it.</summary>
    protected StepHint AtHand(Key key, string words)
        => Target is { Position: var place } && HeIsWithin(Near, place) && MathF.Abs(place.Y - Riding.GetPlayerPosition().Y) < Level
            && !Riding.Player.IsSwiming ? new(key, words) : default;

    /// <summary>Somebody here has to be beaten.</summary>
    protected StepHint BeatThem()
        => AtHand(Key.MouseLeft, PlayerManager.Instance.WeaponController.CurrentWeapon is RangedWeapon ? "Shoot until they lie down" : "Strike until they lie down");

    public void StartDialog(string dialog) => Qwest.StartSelectedDialog(dialog);

    /// <summary>A task that nothing precedes simply goes on: it isn't done.</summary>
    protected void GoBack()
    {
        if (PrevTask != null) CurrentQwest.MoveToTask(PrevTask);
    }
}
