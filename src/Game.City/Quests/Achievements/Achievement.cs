/// <summary>A goal for the long run. Until it is reached it hears what happens; each kind listens to what concerns it.</summary>
public abstract class Achievement : Component, IEvent
{
    public string achievementName = "NoNameAchievment";             // its progress is saved under this name
    public string achievementDiscription = "NoNameAchievment";
    public string achievementPicture = "";                          // a texture
    public SaveLoadAchievmentStruct achiveParams;
    public UniversalReward Rewards = new();

    /// <summary>How far one has come. Without a target there is nothing to count.</summary>
    public struct SaveLoadAchievmentStruct(bool complite, int counter, int target)
    {
        public bool isDone = complite;
        public int achiveCounter = counter;
        public int achiveTarget = target;
    }

    /// <summary>Where not everything counts: what does, and hasn't happened yet.</summary>
    public virtual string Missing => "";

    // ---- what happens ----------------------------------------------------------------------------------------------------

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

    // Purchases are told to quests only.
    void IEvent.BuyItemEvent(GameItem item) { }

    // ---- how far he has come ---------------------------------------------------------------------------------------------

    /// <summary>As if the player had just begun.</summary>
    public virtual void Init() => achiveParams = new(complite: false, counter: 0, target: 0);

    public virtual void SaveAchiev() => BaseProfile.StoreValue(achiveParams, achievementName);

    public virtual void LoadAchiev()
    {
        try
        {
            achiveParams = BaseProfile.ResolveValue(achievementName, achiveParams);
        }
        catch (InvalidCastException)            // something else has been saved under this name
        {
            World.Log.Message("Oops achiveParams", Object);
            Init();
            SaveAchiev();
        }
    }

    protected void Advance(int counter) => Advance(counter, isReached: counter >= achiveParams.achiveTarget);

    /// <summary>Saved at once: a crash costs no progress.</summary>
    protected void Advance(int counter, bool isReached)
    {
        achiveParams.achiveCounter = counter;
        if (isReached) AchievComplite();
        else SaveAchiev();
    }

    /// <summary>Pays once. What it pays may raise the very event that is on its way to it again.</summary>
    public virtual void AchievComplite()
    {
        if (achiveParams.isDone) return;
        achiveParams.isDone = true;
        GameEventManager.Instance.activeAchievements.Remove(this);
        SaveAchiev();
        InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, achievementName);      // its card may come a minute later
        Rewards.GiveReward();
        Rewards.GiveGemBonus();
        UIGame.Instance?.achievmentUI?.Announce(achievementPicture, achievementName, Rewards);
    }
}
