/*
 * Turns one call on Event into a call on each listener, within the caller's own frame of work.
 * Each event method wraps its arguments in a lambda, and two private loops run it over copies of
 * the manager's lists. While a quest runs against the clock it alone hears quest events, but
 * achievements go on hearing theirs. Nothing is queued or kept, so a quest started by an event
 * doesn't hear that same event.
 */
namespace Game.GlobalComponent.Qwest;

public sealed partial class GameEventManager
{
    /// <summary>
    /// Passes everything on at once: to the current tasks of the active quests, then to the achievements. Whoever hears of it may start and
    /// end quests meanwhile.
    /// </summary>
    public sealed class GameEvent(GameEventManager runner) : IEvent
    {
        /// <summary>
        /// Takes the quest and not its task, so currentTask is read only when its turn comes, after
        /// earlier quests have reacted.
        /// </summary>
        public delegate void QwestAction(Qwest quest);
        public delegate void AchievementAction(Achievement achievement);

        /// <summary>Quests don't ask how he died.</summary>
        public void PlayerDeadEvent(SuicideAchievment.DethType type)
        {
            ByPass(static quest => quest.currentTask.PlayerDeadEvent(SuicideAchievment.DethType.None));
            // Achievements do get the real type.
            ByByPass(achievement => achievement.PlayerDeadEvent(type));
        }

        public void NpcKilledEvent(Vector3 position, Faction npcFaction, HitEntity victim, HitEntity? killer)
        {
            ByPass(quest => quest.currentTask.NpcKilledEvent(position, npcFaction, victim, killer));
            ByByPass(achievement => achievement.NpcKilledEvent(position, npcFaction, victim, killer));
        }

        public void PickedQwestItemEvent(Vector3 position, QwestPickupType pickupType, BaseTask? relatedTask)
        {
            ByPass(quest => quest.currentTask.PickedQwestItemEvent(position, pickupType, relatedTask));
            ByByPass(achievement => achievement.PickedQwestItemEvent(position, pickupType, relatedTask));
        }

        /// <summary>
        /// Every quest that may hear gets the same task, which can be null, so a listener has to
        /// compare it to know whether its own point was reached.
        /// </summary>
        public void PointReachedEvent(Vector3 position, BaseTask? task)
        {
            ByPass(quest => quest.currentTask.PointReachedEvent(position, task));
            ByByPass(achievement => achievement.PointReachedEvent(position, task));
        }

        public void PointReachedByVehicleEvent(Vector3 position, BaseTask? task, DrivableVehicle vehicle)
        {
            ByPass(quest => quest.currentTask.PointReachedByVehicleEvent(position, task, vehicle));
            ByByPass(achievement => achievement.PointReachedByVehicleEvent(position, task, vehicle));
        }

        public void GetIntoVehicleEvent(DrivableVehicle vehicle)
        {
            ByPass(quest => quest.currentTask.GetIntoVehicleEvent(vehicle));
            ByByPass(achievement => achievement.GetIntoVehicleEvent(vehicle));
        }

        public void GetOutVehicleEvent(DrivableVehicle vehicle)
        {
            ByPass(quest => quest.currentTask.GetOutVehicleEvent(vehicle));
            ByByPass(achievement => achievement.GetOutVehicleEvent(vehicle));
        }

        /// <summary>
        /// This one and the next three reach achievements only, so a running clock doesn't hold
        /// them back.
        /// </summary>
        public void PickUpCollectionEvent(string collectionName) => ByByPass(achievement => achievement.PickUpCollectionEvent(collectionName));
        public void GetLevelEvent(int level) => ByByPass(achievement => achievement.GetLevelEvent(level));
        public void GetShopEvent() => ByByPass(static achievement => achievement.GetShopEvent());
        public void VehicleDrawingEvent(DrivableVehicle vehicle) => ByByPass(achievement => achievement.VehicleDrawingEvent(vehicle));
        /// <summary>
        /// Only quests hear of this.
        /// </summary>
        public void BuyItemEvent(GameItem item) => ByPass(quest => quest.currentTask.BuyItemEvent(item));

        /// <summary>Asked anew before each of them: one may be the end of the race against the clock.</summary>
        void ByPass(QwestAction action)
        {
            // The copy is needed because StartQwest and QwestResolved change ActiveQwests, which
            // would break a foreach over the list itself. With A and B in the copy, if A starts C
            // against the clock, B is skipped and C isn't in the copy.
            foreach (var quest in runner.ActiveQwests.ToArray())
                if (runner.CurrentTimeQwest == null || quest == runner.CurrentTimeQwest) action(quest);
        }

        void ByByPass(AchievementAction action)
        {
            // Copied too, so activeAchievements may change while they are told.
            foreach (var achievement in runner.activeAchievements.ToArray()) action(achievement);
        }
    }
}
