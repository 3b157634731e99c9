/*
 * Gives somebody one controller at a time and swaps it through the pool. ChangeController returns
 * the old one, fetches the template linked to the wanted type, hangs it below him and starts it.
 * Init begins with the quiet type, and DeInit lets go of whatever steers him then. Trouble comes
 * in through OnAlarm, which leads to the Smart controller and hands it the disturber as a target.
 * Meanwhile a slow update sends him back to the pool once he is away from the player.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>Somebody in the city. What he does is up to the controller that he has at the moment.</summary>
public class BaseNPC : Component, IInitable
{
    const float ToCheckSectorTime = 1;      // seconds

    public NPCControllerLink[] Controllers = [];
    public NPCControllerType QuietControllerType = NPCControllerType.Pedestrian;        // to begin with, and to return to
    public SceneObject? RootModel;
    public TalkingObject? NPCPhrases;

    readonly SlowUpdateProc slowUpdateProc;
    float toCheckSectorTimer;

    public BaseNPC() => slowUpdateProc = new(CheckSector, 1);

    public Body NPCRigidbody => field ??= Object.Get<Body>();
    public Animator NPCAnimator => field ??= Object.Get<Animator>();
    public BaseStatusNPC StatusNpc => field ??= Object.Get<BaseStatusNPC>();
    public SpecificNPCLinks SpecificNpcLinks => field ??= Object.Get<SpecificNPCLinks>();
    public WaterSensor? WaterSensor => field ??= Object.FindBelow<WaterSensor>(alsoInactive: true);

    public BaseControllerNPC? CurrentController { get; private set; }
    public NPCControllerType CurrentControllerType { get; private set; } = NPCControllerType.None;

    public virtual void Init()
    {
        ChangeController(QuietControllerType);
        // Only CheckSector counts this down and nothing there winds it up again, so he has one
        // period of grace after Init; from then on every check may remove him.
        toCheckSectorTimer = ToCheckSectorTime;
    }

    public virtual void DeInit() => DeInitCurrentController();

    protected override void Step() => slowUpdateProc.ProceedOnFixedUpdate();

    // ---- who steers ----------------------------------------------------------------------------------------------------

    public void ChangeController(NPCControllerType newControllerType) => ChangeController(newControllerType, out _);

    public void ChangeController(NPCControllerType newControllerType, out BaseControllerNPC? controller)
    {
        // Asking for the type he already has hands out the running controller without starting it
        // again, so a second alarm adds its target to the same Smart controller.
        if (newControllerType != CurrentControllerType)
        {
            DeInitCurrentController();
            // The old controller is gone by now: a type without a link or template throws and
            // leaves him unsteered, with the type None.
            var template = Array.Find(Controllers, link => link.ControllerType == newControllerType)?.Controller
                ?? throw new InvalidOperationException($"Controller type '{newControllerType}' for NPC '{Object.Name}' not assigned!");
            CurrentController = PoolManager.Instance.GetFromPool<BaseControllerNPC>(template, Transform.Position, Transform.Rotation);
            CurrentController.Object.SetParent(Object);
            CurrentControllerType = newControllerType;
            CurrentController.Init(this);
        }
        controller = CurrentController;
    }

    void DeInitCurrentController()
    {
        // Both properties are cleared before the controller's own DeInit runs, so whatever that
        // calls finds him unsteered, and a repeated call ends here.
        if (CurrentController is not { } controller) return;
        (CurrentController, CurrentControllerType) = (null, NPCControllerType.None);
        controller.DeInit();
        PoolManager.Instance.ReturnToPool(controller);
    }

    /// <summary>Somebody makes trouble. Friends don't mind.</summary>
    public virtual void OnAlarm(HitEntity disturber)
    {
        if (FactionsManager.Instance.GetRelations(disturber.Faction, StatusNpc.Faction) == Relations.Friendly) return;
        FightAgainst(disturber);
    }

    /// <summary>He stops what he did, and returns to it when the trouble is over.</summary>
    public void FightAgainst(HitEntity? disturber)
    {
        ChangeController(NPCControllerType.Smart, out var controller);
        // A Smart link may hold a controller of another class; he keeps it, but gets no target.
        if (controller is not SmartHumanoidController smart) return;
        if (disturber != null) smart.AddPersonalTarget(disturber);
        smart.InitBackToDummyLogic();
    }

    /// <summary>The same, but he runs, however brave he is otherwise.</summary>
    public void FleeFrom(HitEntity danger)
    {
        FightAgainst(danger);
        (CurrentController as SmartHumanoidController)?.LoseCourage();
    }

    public void TryTalk(TalkingObject.PhraseType type) => NPCPhrases?.TalkPhraseOfType(type);

    /// <summary>Nobody is kept where the player isn't.</summary>
    void CheckSector()
    {
        // In the metro the player's whereabouts decide alone; otherwise he must be both outside
        // the active sectors and out of sight before he goes.
        if (toCheckSectorTimer > 0) toCheckSectorTimer -= slowUpdateProc.DeltaTime;
        else if (PlayerInteractionsManager.Instance.IsPlayerInMetro
            || !SectorManager.Instance.IsInActiveSector(Transform.Position) && !TrafficManager.IsInSight(Transform.Position))
            PoolManager.Instance.ReturnToPool(Object);
    }
}
