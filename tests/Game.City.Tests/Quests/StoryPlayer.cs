/*
 * Plays a quest step by step in a PlaySession, for tests that need the story to move on.
 * FinishStep waits for the task to have a goal, hands it to Do, which picks a way to play it by
 * its type, and then waits for the quest to move on. Nearly all the waiting goes through Until,
 * which steps the game, clears screens by way of Listen and throws a TimeoutException that names
 * the step. Long ways are skipped by teleporting, with FindStart choosing where to set him or his
 * vehicle down. Keys are held across frames, so a method that holds one also lets it go when it is
 * done.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>
/// Plays the story by keys and screens. He is carried across the city, so that an evening lasts some minutes; the last metres, doors, fights, the
/// shop and everything that people say are his.
/// </summary>
sealed class StoryPlayer(PlaySession play)
{
    const float Stretch = 7;                            // metres that he runs
    const float Patience = 25;                          // seconds for anything

    static GameEventManager Runner => GameEventManager.Instance;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;
    static string Story => Runner.MarkedQwest is { } quest ? $"{quest.Name}: {quest.currentTask.TaskText}" : "no quest";

    /// <summary>Walks up to the Line and plays what begins there, until nothing is left to do.</summary>
    public void FinishMarked()
    {
        while (Runner.MarkedQwest is { } quest) FinishStep(quest);
    }

    /// <summary>
    /// Plays the quest's current task and returns when another one, or another quest, has taken its
    /// place.
    /// </summary>
    public void FinishStep(Qwest quest)
    {
        Listen();
        // Listening may itself finish the step or the quest, so the task is read only after it.
        if (Runner.MarkedQwest != quest) return;
        var task = quest.currentTask;
        // Buying and answering a call need no place. For other tasks the goal may appear a little
        // later, or the task may pass by itself before it does.
        Until(() => task is BuyGameItemTask or AnswerCallTask || QuestGoal.Place != null || Runner.MarkedQwest?.currentTask != task,
            "Nobody tells him where to go");
        Do(task);
        // A quest may ask for the same again.
        Until(() => Runner.MarkedQwest != quest || quest.currentTask != task || task is StealAVehicleTask && Riding.inVehicle,
            $"{quest.Name} stays at \"{task.TaskText}\"");
        Listen();
    }

    /// <summary>
    /// He gets out first, since he has to reach the Line on foot. Running ends when a quest is
    /// marked, not at a certain distance.
    /// </summary>
    public void TakeNext()
    {
        Listen();
        if (Riding.inVehicle) GetOut();
        var line = Runner.questnewStartpoint!.Transform.Position;
        CarryTo(line);
        RunTo(line, () => Runner.MarkedQwest != null);
        Listen();
    }

    /// <summary>Reads on, and takes what is given, until the game goes on.</summary>
    public void Listen()
    {
        for (int press = 0; GameplayUtils.OnPause || DialogManager.IsBusy; press++)
        {
            // Each round presses one key, gets him out or waits 0.1 s. 400 rounds of plain waiting
            // are 40 s, after which the game is taken to be stuck.
            if (press > 400) throw new TimeoutException($"{Story}: the game stands still.");
            // Screens that pause the game need a key and come first. A point that wants him out of
            // his vehicle would hold the talk back for good if he only waited.
            if (GameplayUtils.OnPause) play.Tap(Key.Enter);
            else if (Runner.MarkedQwest?.currentTask is ReachPointTask { WantsHimOut: true }) GetOut();
            else play.Advance(0.1f);
        }
    }

    /// <summary>
    /// Asks before the first step, so something already done costs no time. The condition may press
    /// keys and advance the game itself, as in RunTo and Fight, and the time limit is looked at
    /// only between two calls.
    /// </summary>
    void Until(Func<bool> isDone, string complaint, float atMost = Patience)
    {
        for (double end = play.Clock.GameTime + atMost; !isDone(); play.Advance(1 / 60f))
        {
            // Screens are dealt with before the time is checked, so that a wait isn't given up
            // while one is merely open.
            if (GameplayUtils.OnPause) Listen();
            if (play.Clock.GameTime > end) throw new TimeoutException($"{complaint} ({Hero.Transform.Position:0.0}, {Story})");
        }
    }

    void Do(BaseTask task)
    {
        // On the way across the city he would have lain low, and slept.
        FactionsManager.Instance.ResetPoliceRelations();
        // Each step begins in full health, so that harm from earlier fights doesn't add up over an
        // evening.
        Hero.Health.Current = Hero.Health.Max;
        switch (task)
        {
            case SwingToPointTask swing: Swing(swing); break;
            case ReachPointTask reach: GoTo(reach.PointPosition, task); break;
            case StealAVehicleTask steal: Take(steal.CheckCondition); break;
            // Only the one car that this quest has set out will do, not one of the same type.
            case CheckAVehicleTast: Take(static vehicle => vehicle.Object == StartSpontaiousQuest.Instance.questCar); break;
            case LeaveACarAtPointTask park: Park(park); break;
            case VehiclePointTask drive: DriveTo(drive); break;
            case MassacreTask: Fight(static npc => true, () => Runner.MarkedQwest?.currentTask != task); break;
            case CollectItemsTask collect: Collect(collect); break;
            case ComboTask: Fight(static npc => npc.StatusNpc.Faction == Faction.Gang, () => Runner.MarkedQwest?.currentTask != task); break;
            case BuyGameItemTask: BuyTheLine(); break;
            case AnswerCallTask: break;                 // he stands
            // Tasks without a case of their own are met by going to their marked goal. Without a
            // goal nothing is done, and the wait in FinishStep decides.
            default:                                    // whatever comes of being there
                if (QuestGoal.Place is { } goal) GoTo(goal.Position, task);
                break;
        }
    }

    // ---- on foot -------------------------------------------------------------------------------------------------------

    void GoTo(Vector3 place, BaseTask task)
    {
        // Within 7 m he runs from where he is. The run ends when the task changes, so it is the
        // game's own ring that decides whether he is there.
        if (Riding.inVehicle) GetOut();
        if (Vector3.Distance(Hero.Transform.Position, place) > Stretch) CarryTo(place);
        RunTo(place, () => Runner.MarkedQwest?.currentTask != task);
    }

    /// <summary>He comes without the line, as many do, and throws it there.</summary>
    void Swing(SwingToPointTask task)
    {
        CarryTo(task.PointPosition);
        // Runs until the task itself asks for the throw, as a line thrown sooner might not count.
        RunTo(task.PointPosition, () => task.Says == SwingToPointTask.ThrowNow);
        Until(() =>
        {
            // Presses the key once in 60 frames rather than in each, so that a throw has time to
            // play out before the next.
            if (play.Clock.Frame % 60 == 0) play.Tap(Key.R);
            return Runner.MarkedQwest?.currentTask != task;
        }, "His line doesn't count");
    }

    /// <summary>To a place from which he can run there, or onto it, if there is none.</summary>
    void CarryTo(Vector3 goal)
    {
        var start = FindStart(AgentKind.People, goal, Stretch) ?? goal;
        // The 0.3 m keep his feet out of the ground, and the pause below lets him land before he
        // runs.
        Riding.TeleportPlayerToPosition(start + Vector3.UnitY * 0.3f);
        play.Advance(0.6f);
    }

    /// <summary>Steps aside when something stands in his way.</summary>
    void RunTo(Vector3 goal, Func<bool> isThere)
    {
        // Remembers where he was at the last check and when that was, to tell whether he gets on,
        // and to which side he stepped last.
        var (last, since, aside) = (Hero.Transform.Position, play.Clock.GameTime, Key.D);
        play.Hold(Key.W);
        Until(() =>
        {
            if (isThere()) return true;
            // Forward follows the camera, so turning it a little in each pass is what steers him.
            LookAt(goal);
            // Progress is judged only every 0.7 s, as a shorter stretch would look like standing
            // still.
            if (play.Clock.GameTime - since < 0.7f) return false;
            // He came before the houses, or wakes up in the hospital.
            if (goal.Y > Hero.Transform.Position.Y + 4 || Vector3.Distance(goal, Hero.Transform.Position) > 40) CarryTo(goal);
            // Less than a metre since the last check means that he is stuck. He goes left for 0.8
            // s first, and the next time right for 1.6 s, which takes him past where he began and
            // to the other side of the thing.
            if (Vector3.Distance(last, Hero.Transform.Position) < 1)
            {
                if (PlayerManager.Instance.AnimationController.IsHeldAtAnEdge) play.Tap(Key.Space);         // as the word there says
                play.Release(Key.W);
                aside = aside == Key.D ? Key.A : Key.D;
                play.Hold(aside);
                play.Advance(aside == Key.A ? 0.8f : 1.6f);
                play.Release(aside);
                play.Hold(Key.W);
            }
            (last, since) = (Hero.Transform.Position, play.Clock.GameTime);
            return isThere();
        }, $"He doesn't get to {goal:0}");
        play.Release(Key.W);
    }

    /// <summary>
    /// Turns the camera sideways by mouse, with at most 30 in one call, so a goal that lies 90°
    /// aside takes several calls. The height of the goal is ignored.
    /// </summary>
    public void LookAt(Vector3 goal)
    {
        var eye = CameraManager.Instance.CorvaneCamera!.Transform.Forward;
        float aside = Angles.Between(Angles.Heading(eye), Angles.Heading(goal - Hero.Transform.Position));
        play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), 0));
    }

    // ---- in vehicles ---------------------------------------------------------------------------------------------------

    void Take(Predicate<DrivableVehicle> fits)
    {
        if (Riding.inVehicle) GetOut();
        // Nothing appears before his eyes, so he comes from some way off.
        play.Advance(0.6f);
        // If nothing fits, he moves well away from the place so that a vehicle can appear there
        // unseen.
        if (Nearest(fits) == null) StepBackFrom(Runner.MarkedQwest!.currentTask.Target?.Position ?? Hero.Transform.Position);
        DrivableVehicle? vehicle = null;
        Until(() => (vehicle = Nearest(fits)) != null, "There is no such vehicle");
        // Four tries, each with up to 6 s to get in. A fifth throws.
        for (int tries = 0; !Riding.inVehicle; tries++)
        {
            if (tries == 4) throw new TimeoutException($"He doesn't get in ({Story})");
            Listen();                                   // somebody may bring him the gift of the day
            // Another one may be nearer by now. If none fits any more, he stays with the one found
            // before.
            vehicle = Nearest(fits) ?? vehicle;
            // Some drive about, and on for as long as he needs to get there.
            Riding.TeleportPlayerToPosition(vehicle!.VehiclePoints.EnterFromPositions[0].Position + vehicle.MainRigidbody.Velocity + Vector3.UnitY * 0.3f);
            // This second belongs to the teleport above, which adds the velocity once: a car at 5
            // m/s is awaited 5 m ahead of its door. Change one only with the other.
            play.Advance(1);
            play.Tap(Key.E);
            for (int wait = 0; wait < 60 && !Riding.inVehicle; wait++) play.Advance(0.1f);
        }
    }

    /// <summary>
    /// Vehicles with a driver are left out, except the one that the traffic has marked as sought.
    /// Gives null if none fits.
    /// </summary>
    DrivableVehicle? Nearest(Predicate<DrivableVehicle> fits)
        => play.FindAll<DrivableVehicle>().Where(found => fits(found) && found.IsAbleToEnter() && (found.DummyDriver == null || found == TrafficManager.Instance.Sought))
            .MinBy(static found => Vector3.Distance(found.Transform.Position, Hero.Transform.Position));

    void StepBackFrom(Vector3 here)
    {
        const float away = 70;
        if (AgentKind.People.SurfaceAt(here) is not { } ways) return;
        for (int way = 0; way < 360; way += 30)
        {
            // Tries twelve directions, 30° apart, and takes the first with a way for people within
            // 6 m of the spot 70 m off. If there is none, he stays where he is.
            if (!ways.Nearest(here + Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, way)), 6, out var there)) continue;
            Riding.TeleportPlayerToPosition(there + Vector3.UnitY * 0.3f);
            play.Advance(4);
            return;
        }
    }

    void GetOut()
    {
        Until(() =>
        {
            // The key is pressed again once in 60 frames, because the vehicle may not let him out
            // at the first press.
            if (Riding.inVehicle && play.Clock.Frame % 60 == 0) play.Tap(Key.E);
            // Being out of the vehicle isn't enough: the player must also be active again, or the
            // next keys would go nowhere.
            return !Riding.inVehicle && Hero.IsActive;
        }, "He doesn't get out");
        play.Advance(1);
    }

    void DriveTo(VehiclePointTask task)
    {
        var vehicle = Riding.LastDrivableVehicle!;
        // Starts 12 m outside the ring, so that he drives into it, and goes on until the quest
        // takes notice.
        Steer(vehicle, task.PointPosition, task.PointRadius + 12, () => Runner.MarkedQwest?.currentTask != task);
        vehicle.MainRigidbody.Velocity = Vector3.Zero;
    }

    void Park(LeaveACarAtPointTask task)
    {
        var vehicle = Riding.LastDrivableVehicle!;
        // Here the task can't end the drive, since he still has to get out. With a radius of 5 m
        // he starts 9 m off and stops once he is nearer than 4 m, which leaves a metre to spare
        // inside the ring.
        Steer(vehicle, task.PointPosition, task.PointRadius + 4,
            () => Vector3.Distance(vehicle.Transform.Position, task.PointPosition) < task.PointRadius - 1);
        vehicle.MainRigidbody.Velocity = Vector3.Zero;
        if (vehicle is DrivableHelicopter copter)
        {
            // A helicopter stopped in the air must be brought down before he can leave it at the
            // point.
            play.Hold(Key.LeftControl);
            Until(() => copter.IsGrounded, "It doesn't come down");
            play.Advance(1);
            play.Release(Key.LeftControl);
        }
        play.Advance(1);
        Listen();
        GetOut();
    }

    /// <summary>Where he can't get on he comes from another side.</summary>
    void Steer(DrivableVehicle vehicle, Vector3 goal, float away, Func<bool> isThere)
    {
        // The direction from which the next attempt begins, in degrees. It grows by 60 with each,
        // so that a blocked side isn't tried again at once.
        int first = 0;
        // The game time at which the vehicle last moved. Starting at 0, it counts as standing once
        // the game has run for 1.5 s, which sets it down for the first attempt.
        double moved = 0;
        if (vehicle is DrivableHelicopter { IsGrounded: true }) TakeOff(vehicle);
        Until(() =>
        {
            // He stands, or has shot past it and drives in circles.
            if (play.Clock.GameTime > moved + 1.5 || Vector3.Distance(vehicle.Transform.Position, goal) > away + 15)
            {
                SetDown(vehicle, goal, away, first);
                (first, moved) = (first + 60, play.Clock.GameTime + 1);
                // The key is pressed again after each setting down, as the drive starts anew from
                // there.
                play.Hold(Key.W);
            }
            // After setting down, the time lies a second ahead, which gives 2.5 s to get going.
            // Max keeps an early movement from cutting that short.
            if (vehicle.MainRigidbody.Velocity.Length() > 1) moved = Math.Max(moved, play.Clock.GameTime);
            float aside = Angles.Between(Angles.Heading(vehicle.Transform.Forward * Front(vehicle)),
                Angles.Heading(goal - vehicle.Transform.Position));
            // The key of the other side is let go first, so that both are never held together.
            // Below 4° no new turn is begun, or he would swerve to and fro.
            play.Release(aside > 0 ? Key.A : Key.D);
            if (MathF.Abs(aside) > 4) play.Hold(aside > 0 ? Key.D : Key.A);
            return isThere();
        }, "He doesn't arrive");
        // Which of the side keys is held at the end isn't known, so all three are released.
        foreach (var key in (Key[])[Key.W, Key.A, Key.D]) play.Release(key);
    }

    void TakeOff(DrivableVehicle vehicle)
    {
        float ground = vehicle.Transform.Position.Y;
        play.Hold(Key.Space);
        // Four metres of height are enough to steer freely, measured from where it stood and not
        // from zero.
        Until(() => vehicle.Transform.Position.Y > ground + 4, "The helicopter stays on the ground");
        play.Release(Key.Space);
        play.Advance(5);                                // until it hangs still
    }

    /// <summary>Walking machines look back along their axis.</summary>
    static float Front(DrivableVehicle vehicle) => vehicle is DrivableMech ? -1 : 1;

    /// <summary>On the way that he would come, with its nose to the goal.</summary>
    void SetDown(DrivableVehicle vehicle, Vector3 goal, float away, int first)
    {
        vehicle.MainRigidbody.Velocity = Vector3.Zero;
        // A helicopter needs no road: it is put 3 m above the goal's height and looks along Z
        // straight at it. The direction in first has no effect here.
        if (vehicle is DrivableHelicopter) vehicle.Transform.Place(goal + new Vector3(0, 3, -away), Quaternion.Identity);
        else
        {
            // Tanks and walking machines need a wider lane than cars.
            float room = vehicle is DrivableTank or DrivableMech ? 3 : 1.3f;
            // Roads come first, then ways for people, and at last the goal itself. In that case
            // there is no direction to look in, and the vehicle keeps its rotation if Looking
            // gives null.
            var from = FindStart(AgentKind.Cars, goal, away, room, first) ?? FindStart(AgentKind.People, goal, away, room, first) ?? goal;
            vehicle.Transform.Place(from + Vector3.UnitY * 0.6f,
                Rotations.Looking(((goal - from) with { Y = 0 }) * Front(vehicle)) ?? vehicle.Transform.Rotation);
        }
        play.Advance(0.5f);
    }

    /// <summary>Somewhere around a place, from where a straight and free way leads there.</summary>
    Vector3? FindStart(AgentKind who, Vector3 goal, float away, float room = 0.4f, int first = 0)
    {
        // Without a surface for this kind at the goal no way can lead there.
        if (who.SurfaceAt(goal) is not { } ways) return null;
        var (route, queries) = (new Route(), play.World.Physics.Queries);
        // Tries 24 directions, 15° apart, beginning at first, so a caller can ask for another
        // side.
        for (int way = first; way < first + 360; way += 15)
        {
            var from = goal + Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, way));
            // The point must be within 1 m of a way and at most 2 m higher or lower than the goal,
            // which rules out roofs and bridges.
            if (!ways.Nearest(from, 1, out from) || MathF.Abs(from.Y - goal.Y) > 2) continue;
            ways.Find(from, goal, route, NavigationSurface.Everywhere);
            // A route much longer than the straight line goes round something. With 7 m it may be
            // 7.7 m at most.
            if (!route.IsComplete || route.Length > away * 1.1f) continue;
            // The surface may not know of everything that stands about, so a ball as wide as the
            // traveller is swept along too. Its lower edge is half a metre up, so kerbs don't stop
            // it, and the last metre is left out because the goal itself may stand there.
            if (!queries.Sweep(from + Vector3.UnitY * (room + 0.5f), room, goal - from, away - 1, out _, Layers.Solids, withTriggers: false))
                return from;
        }
        return null;
    }

    // ---- fights --------------------------------------------------------------------------------------------------------

    void Fight(Predicate<BaseNPC> isEnemy, Func<bool> isOver)
    {
        // He can't die while he fights, since waking up in the hospital would take him away from
        // it. This is taken back at the end.
        Hero.Immortal = true;
        Until(() =>
        {
            if (isOver()) return true;
            // The nearest living enemy is chosen anew in each pass, so a new one is taken up as
            // soon as the last has fallen.
            var enemy = play.FindAll<BaseNPC>().Where(npc => isEnemy(npc) && !npc.StatusNpc.IsDead)
                .MinBy(static npc => Vector3.Distance(npc.Transform.Position, Hero.Transform.Position));
            if (enemy == null)
            {
                if (Runner.MarkedQwest?.currentTask.Target is { } way) CarryTo(way.Position);       // he has gone astray
                return isOver();
            }
            // Out of arm's reach he is put 1.1 m behind the enemy, which also follows those who
            // run away.
            if (Vector3.Distance(enemy.Transform.Position, Hero.Transform.Position) > 1.6f)
                Riding.TeleportPlayerToPosition(enemy.Transform.Position - enemy.Transform.Forward * 1.1f + Vector3.UnitY * 0.1f);
            LookAt(enemy.Transform.Position);
            // LookAt turns only the camera, so his body is turned as well, kept level, for the
            // blows to land.
            Hero.Transform.Forward = (enemy.Transform.Position - Hero.Transform.Position) with { Y = 0 };
            play.Hold(Key.MouseLeft);
            play.Advance(0.3f);
            play.Release(Key.MouseLeft);
            return isOver();
        }, "He finds nobody to fight with", atMost: 240);
        // Fights may last 240 s instead of the usual 25, because many enemies may have to fall one
        // after another.
        Hero.Immortal = false;
    }

    /// <summary>
    /// Fights until something to pick up lies there, fetches it, and begins again until the task
    /// changes.
    /// </summary>
    void Collect(CollectItemsTask task)
    {
        while (Runner.MarkedQwest?.currentTask == task)
        {
            Fight(npc => npc.StatusNpc.Faction == task.TargetFaction,
                () => Runner.MarkedQwest?.currentTask != task || play.FindAll<QuestPickUp>().Count > 0);
            // The fight may also have ended because the task did. Then there is nothing to fetch,
            // and the loop's own condition ends it.
            if (play.FindAll<QuestPickUp>().FirstOrDefault() is not { } item) continue;
            Riding.TeleportPlayerToPosition(item.Transform.Position);
            // Leaves time for the item to be taken, or the next pass would find it still lying
            // there.
            play.Advance(1.5f);
            Listen();
        }
    }

    // ---- the shop ------------------------------------------------------------------------------------------------------

    void BuyTheLine()
    {
        ShopScreenTests.Enter(play);
        play.Click("UI/Canvas/Shop/Drawer/Tabs/Abilities");
        play.Advance(0.3f);
        // No item is clicked before, so this buys the one that the tab shows as chosen when it
        // opens.
        play.Click("UI/Canvas/Shop/Drawer/Chosen/Buttons/Buy");
        play.Advance(0.3f);
        // Closes one screen with each press and stops as soon as the game runs again, as a further
        // Escape could open something. FinishStep then checks that the purchase counted.
        for (int screens = 0; screens < 3 && GameplayUtils.OnPause; screens++)
        {
            play.Tap(Key.Escape);
            play.Advance(0.5f);
        }
    }
}
