/*
 * Decides what a disturbed person wants, without moving him. Decide picks a target and goes one of
 * four ways: fight it, look for it where it was lost, run from it, or, with nobody there, walk on,
 * search and finally hand him back to his quiet controller. The results are attackEnemy,
 * moveToDestination, moveSpeed, currentActionState and the agent's route, which ProceedMove turns
 * into steps. Approach and FindsElbowRoom choose places to go to, and GoTo sets the route together
 * with the flags.
 */
namespace Game.Enemy;

/// <summary>Twice a second: attack, follow, run, look around, or give up.</summary>
public sealed partial class SmartHumanoidController
{
    const float BackToTargetSearchingTime = 0.5f;       // falls by one step each time that he finds nobody: twelve seconds
    const float BackToDummyTime = 3;                    // seconds in which he looks around
    const float RunOutSpeedCounter = 2.5f;
    const float TargetCornersError = 1;                 // square metres; nearer than this the way is straight
    const float AirAttackDistanceCounter = 2, FlyingCheckHigh = 1;
    const float FearfulHealth = 0.3f;                   // share below which somebody with sense runs
    const float GroundDepth = 1000;                     // metres
    const float FlightLength = 30, NearlyThere = 4, Swerve = 50;        // metres, degrees
    const float Safety = 60, LeastFlight = 6;           // metres from whom he runs, and seconds if the shot came from farther off

    ActionState currentActionState;
    HitEntity? enemyTarget;
    Vector3 enemyTargetPosition;                        // on the ground below it
    /// <summary>
    /// attackDistance is in metres and follows the weapon in hand. It is squared wherever it meets
    /// range.
    /// </summary>
    float attackDistance, backToTargetSearching;
    double startRunTime;
    double? searchingStartTime;
    bool attackEnemy, moveToDestination;

    /// <summary>
    /// Two metres inside the reach of the weapon, so that a small step of the enemy doesn't set him
    /// walking again. For a reach below two metres it is negative, and the distance test in
    /// ProceedMove then can't halt him.
    /// </summary>
    public float FollowDistance => attackDistance - 2;

    void Decide()
    {
        // The range is a squared distance, as the comparisons in UpdateEnemyState show.
        enemyTarget = FindNearesEnemyTarget(out float range);
        (attackEnemy, moveToDestination) = (false, false);
        if (enemyTarget == null)
        {
            // Somebody who may not go back to the quiet controller doesn't search; he falls
            // through to the lines below.
            if (changeOnDummy && backToTargetSearching <= 0)
            {
                SearchForTarget();
                return;
            }
            if (backToTargetSearching > 0) backToTargetSearching -= Clock.StepLength;
            if (currentActionState == ActionState.Enemy) UpdateEnemyLostState();
            else currentActionState = ActionState.None;
            return;
        }
        backToTargetSearching = BackToTargetSearchingTime;
        // With a maximum of 100 a neutral person fights at 31 and runs at 30. An aggressive one
        // fights at any health.
        bool fights = npcActionType == ActionType.Agressive
            || npcActionType == ActionType.Neutral && currentStatus.Health.Current > currentStatus.Health.Max * FearfulHealth;
        if (fights && LostAt is { } lostAt) LookFor(lostAt);
        else if (fights) UpdateEnemyState(enemyTarget, range);
        else RunAwayFromTarget(enemyTarget);
    }

    // ---- after him -----------------------------------------------------------------------------------------------------

    void UpdateEnemyState(HitEntity target, float range)
    {
        var place = target.Transform.Position;
        // Starts a centimetre up, because a ray from the very surface could miss it. If there is
        // no ground within reach the target's own place serves, and it counts as not flying.
        bool hasGround = World.Physics.Queries.Ray(place + Vector3.UnitY * 0.01f, -Vector3.UnitY, GroundDepth, out var ground,
            AnimationController.GroundLayerMask, withTriggers: false);
        enemyTargetPosition = hasGround ? ground.Point : place;
        // Squared as well: a target 3 metres up gives 9, which is flying, and is near enough to
        // approach if attackDistance is at least 3.
        float height = Vector3.DistanceSquared(place, enemyTargetPosition);
        bool flies = height >= FlyingCheckHigh;
        if (WeaponController.CurrentArchetype == WeaponArchetype.Ranged)
            attackDistance = flies || isOutOfReach ? RangeAttackDistance * AirAttackDistanceCounter : RangeAttackDistance;

        // Below somebody who hovers out of reach he stands and waits.
        if (!flies || height <= attackDistance * attackDistance) Approach(target);
        // To the nearest point of the target and not its centre, which matters for something as
        // long as a vehicle.
        float distance = Vector3.Distance(Npc.Position, ClosestPoint(target));
        // A truncheon does nothing to a machine.
        if (KeepsGunAway(target)) DrawBlade();
        else SwitchOnComfortWeapon(target is VehicleStatus { IsArmored: true } ? MathF.Max(distance, MeleeWeaponDistance + 0.1f) : distance);
        // Looks as far as the longer of the two distances, since an officer calls before he is
        // near enough to shoot. With an attackDistance of 20 he calls at 35 metres, but the test
        // below still refuses the attack.
        bool isInSight = range < MathF.Max(attackDistance * attackDistance, Call * Call) && TargetInSightLine(target);
        if (isInSight && target is Player && currentStatus.Faction == Faction.Police) CallToHim();
        if (isInSight && range < attackDistance * attackDistance)
        {
            // Across a fence nobody can be struck, but shot.
            attackEnemy = flies || WeaponController.CurrentArchetype == WeaponArchetype.Ranged || !agent.HasRoute
                || Vector3.DistanceSquared(agent.NextCorner, agent.Destination) < TargetCornersError;
            // Must come before the next line: FindsElbowRoom has set a new route, and with
            // attackEnemy cleared moveToDestination survives.
            if (attackEnemy && WeaponController.CurrentArchetype == WeaponArchetype.Melee && FindsElbowRoom(target)) attackEnemy = false;
            if (attackEnemy && range < FollowDistance * FollowDistance) moveToDestination = false;
            CurrentControlledNpc!.TryTalk(TalkingObject.PhraseType.Attack);
        }
        else CurrentControlledNpc!.TryTalk(TalkingObject.PhraseType.Alarm);
        currentActionState = ActionState.Enemy;
    }

    bool TargetInSightLine(HitEntity target)
    {
        int mask = AnimationController.GroundLayerMask;
        // Takes the layer of big moving things out of the mask, or the vehicle itself would hide
        // the target.
        if (target is VehicleStatus or DriverStatus) mask &= ~Layers.Mask(Layers.BigDynamic);
        if (target is RagdollDamageReciever) mask &= ~Layers.Mask(Layers.SmallDynamic);
        return !World.Physics.Queries.Line(Npc.Position + currentStatus.NPCShootVectorOffset, target.Transform.Position + target.NPCShootVectorOffset,
            out _, mask, withTriggers: false);
    }

    void SwitchOnComfortWeapon(float range)
    {
        // Between the two distances he takes the gun, below the shorter one the blade. Beyond both
        // he keeps what he has, so nothing is swapped while he is still far away.
        if (range > MeleeWeaponDistance && range < RangeAttackDistance && WeaponController.CurrentArchetype != WeaponArchetype.Ranged)
        {
            if (WeaponController.ActivateWeaponByType(WeaponArchetype.Ranged)) attackDistance = RangeAttackDistance;
        }
        else if (range < MeleeWeaponDistance && WeaponController.CurrentArchetype != WeaponArchetype.Melee) DrawBlade();
    }

    void DrawBlade()
    {
        // Clearing previousAim keeps UpdateAttack from holding up a gun that he has just put away.
        // If there is no such weapon nothing changes.
        if (WeaponController.ActivateWeaponByType(WeaponArchetype.Melee)) (previousAim, attackDistance) = (false, MeleeAttackDistance);
    }

    // ---- away from him -------------------------------------------------------------------------------------------------

    void RunAwayFromTarget(HitEntity target)
    {
        // Marks the start of the flight once; the sprint and LeastFlight are both measured from
        // it.
        if (currentActionState != ActionState.RunOut)
        {
            startRunTime = Clock.GameTime;
            CurrentControlledNpc!.TryTalk(TalkingObject.PhraseType.RunOut);
        }
        if (!SectorManager.Instance.IsInActiveSector(Npc.Position))
        {
            RemoveTarget(target, fromSighnLine: false);
            (IsFCKingManiac, moveSpeed) = (false, WalkSpeed);
            return;
        }
        // Out of breath and out of sight: the part of the city around the hero is large, and nobody runs to its end.
        if (changeOnDummy && Clock.GameTime > startRunTime + LeastFlight && Vector3.Distance(Npc.Position, target.Transform.Position) > Safety)
        {
            // Return at once: after the change this controller may no longer have anybody to
            // steer.
            CurrentControlledNpc!.ChangeController(CurrentControlledNpc.QuietControllerType);
            return;
        }
        // A new goal is sought at the start, without a route or on the last 4 metres. At each
        // decision it would make him zigzag.
        if (currentActionState != ActionState.RunOut || !agent.HasRoute || agent.RemainingDistance < NearlyThere) FindFlight(target);
        (previousAim, moveToDestination, currentActionState) = (false, true, ActionState.RunOut);
        moveSpeed = Clock.GameTime <= startRunTime + SprintDurationTime ? RunSpeed * RunOutSpeedCounter : RunSpeed;
    }

    /// <summary>Round houses and tables. Straight on he would run from one obstacle to the next, and back.</summary>
    void FindFlight(HitEntity target)
    {
        var away = (Npc.Position - target.Transform.Position).Level.Normalized;
        // Thirty metres away from him, up to 50 degrees to either side. If no route comes of it,
        // ProceedMove runs straight away from the target.
        agent.GoTo(Npc.Position + Vector3.Transform(away, Rotations.About(Vector3.UnitY, World.Random.Between(-Swerve, Swerve))) * FlightLength);
    }

    // ---- nobody there --------------------------------------------------------------------------------------------------

    /// <summary>On to where he was last seen.</summary>
    void UpdateEnemyLostState()
    {
        // Sets no new route, but follows the one from the last approach until he is within a metre
        // of the place.
        if (Vector3.DistanceSquared(Npc.Position, enemyTargetPosition) > 1) (moveToDestination, moveSpeed) = (true, RunSpeed);
        else currentActionState = ActionState.None;
    }

    void SearchForTarget()
    {
        // Keeps the time of the first search, so the three seconds run on over several decisions.
        searchingStartTime ??= Clock.GameTime;
        if (Clock.GameTime - searchingStartTime >= BackToDummyTime)
        {
            CurrentControlledNpc!.ChangeController(CurrentControlledNpc.QuietControllerType);
            return;
        }
        GoTo(Npc.Position + new Vector3(World.Random.Between(-1, 1), 0, World.Random.Between(-1, 1)));
    }

    /// <summary>
    /// Without a route the flag and the speed stay as they were, so callers can try a place and
    /// then another.
    /// </summary>
    void GoTo(Vector3 place)
    {
        agent.GoTo(place);
        if (agent.HasRoute) (moveToDestination, moveSpeed) = (true, RunSpeed);
    }
}
