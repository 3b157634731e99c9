/*
 * Carries out the last decision step by step. UpdateAttack settles aim, sidestep and weapon and
 * strikes or shoots; ProceedMove then picks a direction, smooths it, bends it round obstacles and
 * gives it to the animation controller as Input. Both work on the same AttackState, and the strafe
 * timer that UpdateAttack starts is used up in ProceedMove. Triggers raise the blocked flags
 * between steps.
 */
namespace Game.Enemy;

/// <summary>In each step: what was decided becomes blows, shots and a way past obstacles.</summary>
public sealed partial class SmartHumanoidController
{
    const float LerpMult = 2;                           // of the speed, a second
    const float AimDelay = 2, StrafeTime = 1, EvadeTime = 1, RunOutEvadeTime = 5;       // seconds
    const float TurnOnSpot = 0.01f;
    const float Sidestep = 0.5f;                        // share of a run

    readonly InputFilter velocityFilter = new(10, 1);
    SmartHumanoidAnimationController.Input input;
    Vector3 stashedMoveVector;
    float moveSpeed = 1, smoothedSpeed, strafeTimer, strafeSide = 1, evadeTimer;
    double lastAimTime;
    bool previousAim, smoothAim, frontBlocked, rightBlocked, leftBlocked;

    public void UpdateSensorInfo(HumanoidSensorType sensorType)
    {
        if (sensorType == HumanoidSensorType.Front) frontBlocked = true;
        else if (sensorType == HumanoidSensorType.Right) rightBlocked = true;
        else leftBlocked = true;
    }

    /// <summary>
    /// The triggers report for as long as something is inside, so a flag that is still true is
    /// raised again before it is needed.
    /// </summary>
    public void DropSensorStatus() => frontBlocked = rightBlocked = leftBlocked = false;

    /// <summary>
    /// Puts route, filter, timers and speeds back to their initial values, so nothing of an earlier
    /// way leaks into the next one.
    /// </summary>
    void ForgetWay()
    {
        agent.Forget();
        velocityFilter.Reset(Vector2.Zero);
        DropSensorStatus();
        (stashedMoveVector, evadeTimer, moveSpeed, smoothedSpeed, moveToDestination) = (Vector3.Zero, 0, 1, 0, false);
        (lookout, searched, isOutOfReach) = (null, null, false);
    }

    void UpdateAttack(AttackState attack)
    {
        // The gun stays up for a while, or it would bob between two shots.
        if (!attack.Aim && previousAim) (smoothAim, lastAimTime) = (true, Clock.GameTime);
        // Stored before smoothAim overrides Aim below; otherwise the delay would count as aiming
        // and start itself anew.
        previousAim = attack.Aim;
        if (smoothAim)
        {
            attack.Aim = true;
            // Aim lost at second 10 is held until second 12.
            smoothAim = Clock.GameTime < lastAimTime + AimDelay;
        }
        // While the timer runs the side stays chosen; drawn in each step it would make him tremble
        // on the spot.
        if (attack.RangedAttackState == RangedAttackState.ShootInFriendly && strafeTimer <= 0)
            (strafeTimer, strafeSide) = (StrafeTime, World.Random.Chance(0.5f) ? 1 : -1);
        // Before the attack, so that he doesn't pull the trigger of an empty gun.
        if (!WeaponController.CheckCurrentWeaponAmmoExist()) DrawBlade();
        if (attack.CanAttack) WeaponController.Attack(enemyTarget);
    }

    void ProceedMove(AttackState attack)
    {
        var way = Vector3.Zero;
        var look = Npc.Position + Npc.Forward;
        float speed = 0, aside = 0;
        // At a run half a second is too long: he would be all over him before the next decision.
        if (attackEnemy && enemyTarget.IsAlive && Vector3.Distance(Npc.Position, ClosestPoint(enemyTarget)) < FollowDistance)
            moveToDestination = false;
        if (moveToDestination)
        {
            // Flight without a route goes directly away from the enemy, and obstacles are met by
            // Avoid alone. With a route the agent's next corner leads.
            if (currentActionState == ActionState.RunOut && enemyTarget.IsAlive && !agent.HasRoute)
                way = Avoid(Smooth(Npc.Position - enemyTarget.Transform.Position), RunOutEvadeTime);
            else if (agent.HasRoute)
            {
                way = Smooth(agent.NextCorner - Npc.Position);
                // Somebody who attacks or flees along a route isn't bent off it.
                if (!attackEnemy && currentActionState != ActionState.RunOut) way = Avoid(way, EvadeTime);
            }
            (speed, look) = (moveSpeed, Npc.Position + way);
        }
        else
        {
            agent.IsStopped = true;
            // A direction as short as 0.01 turns him to the enemy without a step, since Move takes
            // the angle from it whatever its length. GoTo puts a real speed back.
            if (enemyTarget != null) (look, way, moveSpeed) = (enemyTargetPosition, (enemyTargetPosition - Npc.Position).Normalized, TurnOnSpot);
        }
        if (strafeTimer > 0)
        {
            strafeTimer -= Clock.StepLength;
            (way, aside) = ((enemyTargetPosition - Npc.Position).Normalized, strafeSide * Sidestep);
        }
        // Eases towards the wanted speed: a step of 0.02 seconds closes 4 percent of the gap.
        smoothedSpeed = Blend.Linear(smoothedSpeed, speed, LerpMult * Clock.StepLength);
        input = new()
        {
            CamMove = way * moveSpeed, InputMove = new(aside, smoothedSpeed, 0), LookPos = look + Vector3.UnitY * TargetHeightOffset,
            AttackState = attack,
        };
        AnimationController.Move(input);
        // After Move, because Avoid has read the flags by now.
        DropSensorStatus();
    }

    Vector3 Smooth(Vector3 way)
    {
        way = way.Normalized;
        // The filter works in two dimensions: Z travels as its Y, and height is dropped, so the
        // result lies flat.
        velocityFilter.AddSample(new(way.X, way.Z));
        var mean = velocityFilter.GetValue();
        return new Vector3(mean.X, 0, mean.Y).Normalized;
    }

    /// <summary>Past whatever stands in front, to the right unless only that is blocked, and on like that for a while.</summary>
    Vector3 Avoid(Vector3 way, float time)
    {
        // Keeps to the sidestep after the front is clear, or he would turn straight back into the
        // obstacle. If the front is blocked again, the stashed way is bent further and the time
        // starts over. Ahead plus right, both of length 1, makes 45 degrees.
        if (evadeTimer > 0)
        {
            evadeTimer -= Clock.StepLength;
            way = stashedMoveVector;
        }
        if (!frontBlocked) return way;
        (evadeTimer, stashedMoveVector) = (time, (way + (rightBlocked && !leftBlocked ? -Npc.Right : Npc.Right)).Normalized);
        return stashedMoveVector;
    }
}
