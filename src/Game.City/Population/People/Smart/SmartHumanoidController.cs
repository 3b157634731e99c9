using RooftopRedline.Engine.Navigation;

namespace Game.Enemy;

/// <summary>
/// Somebody who has been disturbed. He looks for the nearest enemy twice a second and, as his temper is, goes for him or runs. When
/// there is nobody left he looks around for a while and returns to his business.
/// </summary>
public sealed partial class SmartHumanoidController : BaseControllerNPC
{
    const float SlowUpdatePeriod = 0.5f;                // seconds
    const float TargetHeightOffset = 1.4f;              // metres; where he looks

    public float WalkSpeed = 0.5f, RunSpeed = 1;        // shares of a run
    public float SprintDurationTime = 2;                // seconds
    public float RangeAttackDistance = 15, MeleeWeaponDistance = 2, MeleeAttackDistance = 3.4f;     // metres
    public bool IsFCKingManiac;                         // attacks whoever isn't his friend
    public bool VehiclesAsTargets;
    public required SmartHumanoidAnimationController AnimationController;
    public required SmartHumanoidWeaponController WeaponController;

    readonly SlowUpdateProc slowUpdateProc;
    ActionType npcActionType;
    BaseStatusNPC currentStatus = null!;
    Agent agent = null!;
    bool wasManiac, changeOnDummy;

    public SmartHumanoidController() => slowUpdateProc = new(Decide, SlowUpdatePeriod);

    Transform Npc => CurrentControlledNpc!.Transform;

    protected override void Created() => wasManiac = IsFCKingManiac;

    public override void Init(BaseNPC controlledNPC)
    {
        base.Init(controlledNPC);
        var links = controlledNPC.SpecificNpcLinks;
        (npcActionType, SprintDurationTime) = (links.SmartActionType, links.SmartSprintTime);
        (currentStatus, agent) = (controlledNPC.StatusNpc, controlledNPC.Object.Get<Agent>());
        currentStatus.OnHitEvent += AggroOnHitEvent;
        currentStatus.DiedEvent += DropGunOnDeath;
        AnimationController.Init(controlledNPC);
        WeaponController.Init(controlledNPC);
        attackDistance = MeleeAttackDistance;
        foreach (var weapon in WeaponController.Weapons)
            if (weapon is RangedWeapon gun) RangeAttackDistance = gun.RangedFireDistanceNPC;
    }

    /// <summary>The next one whom it steers begins with a clear head.</summary>
    public override void DeInit()
    {
        currentStatus.OnHitEvent -= AggroOnHitEvent;
        currentStatus.OnHitEvent -= ResetSearchTimer;
        currentStatus.DiedEvent -= DropGunOnDeath;
        ForgetTargets();
        ForgetWay();
        ForgetCall();
        flinchedAt = double.NegativeInfinity;
        (IsFCKingManiac, changeOnDummy, backToTargetSearching, searchingStartTime) = (wasManiac, false, 0, null);
        (currentActionState, attackEnemy, previousAim, smoothAim, strafeTimer) = (ActionState.None, false, false, false, 0);
        AnimationController.DeInit();
        WeaponController.DeInit();
        base.DeInit();
    }

    /// <summary>He goes back to his business when nobody threatens him any more.</summary>
    public void InitBackToDummyLogic()
    {
        if (!IsInited || changeOnDummy) return;
        currentStatus.OnHitEvent += ResetSearchTimer;
        (changeOnDummy, backToTargetSearching) = (true, BackToTargetSearchingTime);
    }

    /// <summary>Until he returns to his business.</summary>
    public void LoseCourage() => npcActionType = ActionType.Coward;

    protected override void Step()
    {
        if (IsInited) slowUpdateProc.ProceedOnFixedUpdate();
        if (!IsInited) return;              // he has gone back to his business
        var attack = WeaponController.UpdateAttackState(attackEnemy && !IsFlinching);
        HoldFire(attack);
        UpdateAttack(attack);
        ProceedMove(attack);
    }

    void AggroOnHitEvent(HitEntity? disturber)
    {
        AddPersonalTarget(disturber);
        Flinch(disturber);
    }

    void ResetSearchTimer(HitEntity? disturber) => backToTargetSearching = BackToTargetSearchingTime;

    /// <summary>His gun's rounds, or what drives a machine, lie beside him.</summary>
    void DropGunOnDeath()
    {
        if (!PickUpManager.InstanceExists) return;
        var pickups = PickUpManager.Instance;
        var place = PickUpManager.Beside(Npc, -Npc.Right);
        if (GameManager.Instance is { IsTransformersGame: true })
        {
            if (currentStatus is HumanoidStatusNPC { IsTransformer: true }) pickups.GenerateEnergyOnPoint(place);
        }
        else if (WeaponController.CurrentWeapon is RangedWeapon gun) pickups.GenerateBulletsOnPoint(place, gun.AmmoType);
    }
}
