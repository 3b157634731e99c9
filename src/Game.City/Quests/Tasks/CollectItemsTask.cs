/*
 * Drops a pickup where a member of TargetFaction is killed, and counts those that the hero gathers
 * until InitialCountToCollect is reached. TaskStart begins two searches, one that marks the
 * pickups and one that marks the faction's people. NpcKilledEvent takes a pickup from the pool and
 * ties it to this task, and PickedQwestItemEvent counts only pickups tied that way. The hero's
 * death sets the count to zero and sends the quest back.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>Members of a faction drop things when they fall. Bring some of them.</summary>
public sealed class CollectItemsTask : SearchingTask
{
    public int InitialCountToCollect;
    public QwestPickupType PickupType;
    public Faction TargetFaction;
    public int MarksCount;                          // over people, and as many over things
    public string MarksTypeNPC = "", MarksTypePickUp = "";

    public int itemsCollected;

    public override void TaskStart()
    {
        searchGo = SearchProcessing.Begin(this,
            new SearchProcess<QuestPickUp>(item => item.type == PickupType) { countMarks = MarksCount, markType = MarksTypePickUp },
            new SearchProcess<HumanoidStatusNPC>(npc => npc.Faction == TargetFaction) { countMarks = MarksCount, markType = MarksTypeNPC });
        base.TaskStart();
        itemsCollected = 0;
    }

    /// <summary>Whoever felled him.</summary>
    public override void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer)
    {
        if (npcFaction != TargetFaction) return;
        var runner = GameEventManager.Instance;
        // The template is the known pickup whose prototype has the wanted type; without one
        // nothing is dropped.
        var template = Array.Find(runner.questPickUps, known => known.Prototype.Get<QuestPickUp>().type == PickupType);
        if (template == null) return;
        var item = PoolManager.Instance.GetFromPool<QuestPickUp>(template);
        PoolManager.Instance.AddBeforeReturnEvent(item, _ => item.DeInit());
        item.Object.SetParent(runner.Object);
        item.RelatedTask = this;
        var aside = runner.World.Random.InCircle();
        // The random offset is flat, so its Y goes to the world's Z, and the height is a fixed
        // lift above where he fell.
        item.Transform.Position = position + new Vector3(aside.X, QuestPickUp.QuestItemSpawnY, aside.Y);
    }

    public override void PickedQwestItemEvent(Vector3 position, QwestPickupType pickupType, BaseTask? relatedTask)
    {
        // The increment stands last, so a pickup of another task or type isn't counted. With 5
        // needed, the fifth that matches moves the quest on.
        if (relatedTask == this && pickupType == PickupType && ++itemsCollected >= InitialCountToCollect) CurrentQwest.MoveToTask(NextTask);
    }

    public override void PlayerDeadEvent(SuicideAchievment.DethType type)
    {
        itemsCollected = 0;
        GoBack();
    }

    public override string TaskStatus() => $"{TaskText}\nItem collected {itemsCollected}/{InitialCountToCollect}";

    /// <summary>
    /// Chooses between the sign and hint for picking up and those for fighting; having no target
    /// counts as fighting.
    /// </summary>
    bool LeadsToThing => Target?.Object.Find<QuestPickUp>() != null;

    public override StepProgress Progress => new(itemsCollected, InitialCountToCollect);
    public override string Sign => LeadsToThing ? "gift" : "fists";
    public override string? Emblem => "fist";
    public override bool IsFight => true;
    public override bool Means(Faction faction) => faction == TargetFaction;
    public override StepHint Hint
        => LeadsToThing ? AtHand(Key.None, "Run over it to pick it up") : BeatThem();
}
