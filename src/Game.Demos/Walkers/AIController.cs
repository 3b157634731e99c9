/*
 * Drives a character by click or stick through a navigation agent and an animation controller.
 * Each frame runs three steps: UpdateInput picks the goal and the enemy, UpdateEnemyTarget sees
 * whether that enemy is dead or near enough, and Move turns the outcome into one request to the
 * animation. The steps share enemyTarget, attackEnemy and stickMove, so in another order they
 * would act on the state of the frame before.
 */
using RooftopRedline.Engine.Navigation;
using RooftopRedline.Engine.Ui;

namespace Game.Character.CharacterController;

/// <summary>Walks somebody to where the player clicks, and lets him attack whom he clicked on.</summary>
public sealed class AIController : Component
{
    public float AttackDistance = 5, TargetChangeTolerance = 1, TargetLookOffset = 1.4f;        // metres

    const float ClickReach = 2, StickReach = 10, Near = 1, EnemyHead = 1.6f;        // metres

    readonly InputFilter velocityFilter = new(samplesNum: 10, coef: 1);
    Agent agent = null!;
    AnimationController animController = null!;
    Human human = null!;
    HitEntity? enemyTarget;
    Vector3 targetPos;
    bool attackEnemy, stickMove;

    static InputManager Controls => InputManager.Instance;

    protected override void Created()
    {
        (agent, animController, human) = (Object.Get<Agent>(), Object.Get<AnimationController>(), Object.Get<Human>());
        agent.IsOn = true;
    }

    public void Activate(bool status)
    {
        IsOn = agent.IsOn = status;
        // The tolerance in SetTarget is then measured from where he stands, not from a goal set
        // before the switch.
        targetPos = Transform.Position;
    }

    /// <summary>What lies next to the last goal changes nothing.</summary>
    public void SetTarget(Vector3 target)
    {
        if (Vector3.Distance(target, targetPos) <= TargetChangeTolerance) return;
        agent.GoTo(targetPos = target);
        // The white mark is for a plain click on the ground. An enemy gets a red one in
        // UpdateEnemyTarget, and a stick would move the mark all the time.
        if (enemyTarget == null && !stickMove) RTSProjector.Instance?.Project(target, new(1, 1, 1));
    }

    protected override void Frame()
    {
        UpdateInput();
        UpdateEnemyTarget();
        Move();
    }

    void UpdateInput()
    {
        // This stops new goals only; the rest of the frame still runs, so that Move can pass on a
        // death.
        if (human.Remote || human.IsDead) return;
        if (Controls.GetInput(InputType.WaypointPos) is { Valid: true } clicked)
        {
            var point = clicked.Read<Vector3>();
            enemyTarget = EntityManager.Instance.Find(point, ClickReach, "Player");
            // Both this and enemyTarget must be set before SetTarget, which reads them to decide
            // on the mark.
            stickMove = false;
            SetTarget(point);
            return;
        }
        if (Controls.GetInputPresetCurrent() != InputPreset.RPG || Controls.GetInput(InputType.Move) is not { Valid: true } stick) return;
        if (World.Graphics.MainCamera is not { } camera) return;
        var way = stick.Read<Vector2>();
        stickMove = true;
        // A stick pushed fully forward puts the goal 10 metres ahead of him. As he walks the goal
        // moves on, and it is renewed once it is more than TargetChangeTolerance from the last
        // one.
        SetTarget(Transform.Position + (camera.Transform.Forward.Level.Normalized * way.Y + camera.Transform.Right * way.X) * StickReach);
    }

    void UpdateEnemyTarget()
    {
        attackEnemy = false;
        if (enemyTarget == null) return;
        RTSProjector.Instance?.Project(enemyTarget.Transform.Position, Palette.Red);
        if (enemyTarget.IsDead)
        {
            enemyTarget = null;
            agent.Forget();
            return;
        }
        // Squares are compared to spare a root: with 5 metres the limit is 25, so an enemy 4
        // metres away (16) is attacked and one at exactly 5 is not.
        attackEnemy = Vector3.DistanceSquared(enemyTarget.Transform.Position, Transform.Position) < AttackDistance * AttackDistance;
    }

    void Move()
    {
        var look = Transform.Position + Transform.Forward + Vector3.UnitY * TargetLookOffset;
        var wanted = new AnimationController.Input { lookPos = look, smoothAimRotation = true, die = human.IsDead };
        bool isAiming = false;
        if (agent.HasRoute && attackEnemy)
        {
            // The enemy can't be null here, because attackEnemy becomes true only after
            // UpdateEnemyTarget has found one in this same frame.
            human.Attack(enemyTarget!);
            agent.IsStopped = isAiming = true;
            wanted.camMove = SmoothVelocityVector((look - Transform.Position).Normalized);
            wanted.lookPos = enemyTarget!.Transform.Position + Vector3.UnitY * EnemyHead;
        }
        else if (agent.HasRoute && Vector3.DistanceSquared(agent.Destination, Transform.Position) > Near)
        {
            wanted.camMove = SmoothVelocityVector((agent.NextCorner - Transform.Position).Normalized);
            wanted.lookPos = Transform.Position + wanted.camMove + Vector3.UnitY * TargetLookOffset;
            // Only forward, since camMove already carries the direction.
            wanted.inputMove = Vector3.UnitY;
        }
        human.Aim(isAiming);
        wanted.reset = Controls.GetInput(InputType.Reset, false);
        if (wanted.reset)
        {
            CameraManager.Instance.ResetCameraMode();
            human.Resurrect(true);
        }
        animController.Move(wanted);
    }

    public Vector3 SmoothVelocityVector(Vector3 v) => velocityFilter.Smooth(v);
}
