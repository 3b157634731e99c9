/*
 * Carries the player through the running game to the places that the story names, and checks by
 * physics queries, distances and the camera what he finds there. One test drives a car at the
 * people who speak, one stands him at the places of tasks and missions, and one plays a quest up
 * to its scenes on the roofs. The second gathers its findings as text and fails once at the end,
 * so a single run shows them together. Its local functions share the player's position: Go moves
 * him, and the checks after it measure from where he then stands.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>Where the story sends people, and what they find there.</summary>
public sealed class StoryPlaceTests
{
    const float Head = 1.5f, Waist = 1;             // metres
    const float Foot = 0.4f, Arms = 0.9f + Foot;    // metres that he reaches from his middle

    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>Amparo made room for his car, and stood in the man on the bench behind her.</summary>
    [Fact]
    public void WhoeverMakesRoomForHisCarStandsInNobody()
    {
        // The fixed seed is meant to give the same city on each run, so that a failure can be
        // repeated.
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var riding = PlayerInteractionsManager.Instance;
        foreach (var (name, speaker) in Speakers.All)
            foreach (var place in (speaker.Stands ?? []).Select(static place => new Vector3(place)))
            {
                // He comes within a few metres and waits, so that the speaker has time to appear
                // before being looked for.
                riding.TeleportPlayerToPosition(place + new Vector3(0, 0.2f, 7));
                play.Advance(2.5f);
                // Whoever isn't there now can't make room, so the place is skipped without
                // failing.
                if (StoryPeople.Beside(name, place) is not { } body) continue;
                var car = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Clementine), place + new Vector3(0, 0.1f, 6), Quaternion.Identity);
                riding.InstantEnterVehicle(car, false);
                for (int side = 0; side < 360; side += 45)
                {
                    // The same turn is used for the offset and for the car, so its nose points at
                    // the speaker from each of eight sides. At side 0 it stands 2.6 m back along Z
                    // and looks along Z.
                    car.Transform.Place(place + Vector3.Transform(new(0, 0.1f, -2.6f), Rotations.About(Vector3.UnitY, side)), Rotations.About(Vector3.UnitY, side));
                    play.Advance(0.7f);
                    // Looks at people under the Simple controller only. Min throws on an empty
                    // sequence, so if there are none a distance of 9 stands in, which passes the
                    // test below.
                    var nearest = play.FindAll<BaseNPC>().Where(static npc => npc.CurrentControllerType == NPCControllerType.Simple)
                        .Select(npc => Vector3.Distance(npc.Transform.Position, body.Transform.Position)).DefaultIfEmpty(9).Min();
                    Assert.True(nearest > 1, $"{name} stands {nearest:0.0} m from somebody who doesn't walk");
                }
                // He has to be out before the car goes back to the pool, and the next place takes
                // a car anew.
                riding.InstantExitVehicle(false);
                PoolManager.Instance.ReturnToPool(car);
            }
    }

    /// <summary>
    /// Each place is one where he can stand, with its ring around him rather than in a wall. Whoever is taken somewhere sees the street before him,
    /// and the sign of where he has to go on.
    /// </summary>
    [Fact]
    public void EveryPlaceOfTheStoryIsOneToStandAt()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        // The starts are switched off so that he doesn't set off a quest while he is carried from
        // place to place.
        foreach (var start in play.FindAll<QwestStart>()) start.Object.IsOn = false;
        var (queries, faults, known) = (play.World.Physics.Queries, new List<string>(), new HashSet<Vector3>());
        var line = GameEventManager.Instance.questnewStartpoint!.Transform.Position;
        foreach (var quest in GameEventManager.Instance.allQwests)
            foreach (var task in quest.TasksList)
            {
                // The guards with known.Add also remember the place, so each position is examined
                // once, by the first ride or point that names it. A repeated one falls through to
                // null. Rides and points share the set. Copters are left out because Arrive asks
                // for a road.
                string? fault = task switch
                {
                    TeleportPlayerToPositionTask ride when known.Add(ride.targetPosition) => LookAround(ride),
                    ReachPointTask reach when known.Add(reach.PointPosition) => Stand(reach.PointPosition),
                    VehiclePointTask { VehicleType: not VehicleType.Copter } drive when quest.Name != "OverTheCanal" => Arrive(drive),     // that one hangs in the air
                    _ => null,
                };
                if (fault != null) faults.Add($"{quest.Name}, {task.TaskText}: {fault}");
                // This runs for repeated places too, because who stands there may depend on the
                // quest's visits.
                if (task is ReachPointTask { AdditionalPointRadius: var more } meets) Greet(quest.Name, meets.PointPosition, QuestPoints.Radius * (1 + more) + Arms);
            }
        // The Line belongs to no quest here, so people count by their usual stands. Its reach is
        // taken with the foot alone, not with the arms.
        Greet("", line, GameEventManager.Instance.availableQwests[0].Start!.Reach + Foot);
        var missions = MissionServices.Manager.m_MissionsConfigs;
        for (int number = 0; number < missions.Count; number++)
        {
            var mission = missions.Item(number);
            // The way into a mission must be a place to stand at. The way out is checked for the
            // view, in the direction that he will have there.
            if (Stand(mission.StartPosition.position) is { } hatch) faults.Add($"{mission.Title}, hatch: {hatch}");
            Go(mission.ExitPosition.position, mission.ExitPosition.rotation);
            if (Wall() is { } wall) faults.Add($"{mission.Title}, way out: {wall}");
            if (play.World.FindAll<Metro>().Any(station => Vector3.Distance(station.EnterPoint.Position, mission.ExitPosition.position) < 5))
                faults.Add($"{mission.Title}, way out: whoever runs on from there takes the metro");
        }
        // The message lists one fault a line, so a moved house shows all the places that it
        // spoils.
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        // Whoever stands beside somebody whom he is sent to is there, on whichever side.
        void Greet(string quest, Vector3 point, float reach)
        {
            // Only people closer than 3.4 m to the point are taken as meant. He may stand 1.5 m
            // beyond them and must still be within reach: with a reach of 4 m somebody at 2.5 m
            // passes, and somebody at 2.6 m gives 4.1 and is reported. The 0.02 forgives rounding.
            const float meant = 3.4f, beside = 1.5f;                        // metres
            foreach (var (name, speaker) in Speakers.All)
                foreach (float[] place in (float[][])[.. speaker.Stands ?? [], .. speaker.Visits?.GetValueOrDefault(quest) ?? []])
                    if (Vector3.Distance(new(place), point) is < meant and var away && away + beside > reach + 0.02f)
                        faults.Add($"{quest}: {name} stands {away:0.0} m from the middle of a ring that reaches {reach:0.0} m");
        }

        // Returns the first thing wrong with an arrival, or null. Go comes first because the rest
        // measures from the player as he stands after it.
        string? LookAround(TeleportPlayerToPositionTask ride)
        {
            const float ahead = 50;                                         // degrees to both sides
            Go(ride.targetPosition, ride.targetRotarion);
            if (Wall() is { } wall) return wall;
            // The ray starts a metre above his feet and reaches a metre below them, so that it
            // finds the ground even if he stands a little above or in it.
            if (queries.Ray(Hero.Transform.Position + Vector3.UnitY, -Vector3.UnitY, 2, out var ground, Layers.Ground, Hero.MainRigidbody, withTriggers: false)
                && ground.Collider.Object.Name is "Road" or "Grass") return $"he is set down on {ground.Collider.Object.Name}";
            // He took each call on a bench that was in his way from the metro.
            const float square = 50, knee = 0.6f, shoulders = 0.4f;         // metres
            var toLine = line - Hero.Transform.Position;
            // Sweeps a ball of 0.4 m at knee height towards the Line, which finds low things such
            // as benches that a ray at eye height passes over. Farther off than 50 m the straight
            // way says nothing, so it isn't tried.
            if (toLine.Length() < square && queries.Sweep(Hero.Transform.Position + Vector3.UnitY * knee, shoulders, toLine.Normalized, toLine.Length(), out var hit, Layers.Ground))
                return $"{hit.Object} at {hit.Point:0.0} stands before the Line";
            float heading = Angles.Heading(Hero.Transform.Forward);
            // He should face the next task if that is a point to reach, and otherwise the Line.
            // Looking to 0° with the goal at 60° is a fault, while 50° still passes.
            float goal = Angles.Heading((ride.NextTask is ReachPointTask next ? next.PointPosition : line) - Hero.Transform.Position);
            return MathF.Abs(Angles.Between(heading, goal)) > ahead ? $"he looks to {heading:0}°, but has to go to {goal:0}°" : null;
        }

        // Three rays at head height, at -15°, 0° and 15° from where he faces, look for something
        // within 15 m. The first hit is reported.
        string? Wall()
        {
            const float view = 15, wide = 15;                               // metres; degrees
            for (float aside = -wide; aside <= wide; aside += wide)
                if (WallAt(Head, Angles.Heading(Hero.Transform.Forward) + aside, view) is { } wall) return $"he looks at a wall after {wall:0.0} m";
            return null;
        }

        // Says why a place can't be stood at, or gives null. He is put there and left to the
        // physics, and the later rays start from where he came to rest.
        string? Stand(Vector3 place)
        {
            const float room = 0.45f, push = 0.5f, ceiling = 12;            // metres
            Go(place + Vector3.UnitY * 0.3f, Quaternion.Identity);
            // Being moved more than half a metre means that something pushed him out or that he
            // fell. In water he doesn't stay on the spot, so a swimmer is excused.
            if (!Hero.IsSwiming && Vector3.Distance(Hero.Transform.Position, place) > push) return $"nobody can stand at {place:0.0}";
            // Twelve rays at the waist, 30° apart, must be free for 0.45 m.
            for (int way = 0; way < 360; way += 30)
                if (WallAt(Waist, way, room) != null) return $"the ring at {place:0.0} is in a wall";
            // Something overhead within 12 m of his head counts as a house, except the pavilions,
            // which one may stand under.
            bool isInside = queries.Ray(Hero.Transform.Position + Vector3.UnitY * Head, Vector3.UnitY, ceiling, out var roof, Layers.Ground, withTriggers: false)
                && roof.Collider.Object.Name != "Pavilions";
            return isInside ? $"{place:0.0} is in a house" : null;
        }

        void Go(Vector3 place, Quaternion rotation)
        {
            const float near = 60;                                          // metres
            // Measured once before the first jump, since after it he would seem near. A far place
            // takes two jumps of 0.6 s each: the second puts him back on the spot in case he sank
            // or slid before the houses were there.
            bool isFar = Vector3.Distance(place, Hero.Transform.Position) > near;
            for (int arrival = isFar ? 0 : 1; arrival < 2; arrival++)       // some houses are there a moment later only
            {
                PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, rotation);
                play.Advance(0.6f);
            }
        }

        // Heading 0 looks along Z. The height is counted from his position, and null means that
        // nothing is within reach.
        float? WallAt(float height, float heading, float reach)
            => Ray(Hero.Transform.Position + Vector3.UnitY * height, Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, heading)), reach);

        // His own body is left out, or the rays would start inside him and hit it. Triggers such
        // as rings don't count as walls.
        float? Ray(Vector3 from, Vector3 way, float reach)
            => queries.Ray(from, way, reach, out var hit, Layers.Ground, Hero.MainRigidbody, withTriggers: false) ? hit.Distance : null;
    }

    /// <summary>
    /// Teo spoke to him while he sat on the next roof already, and read his ribbon from there. Then one saw the cat's back, and at the edge of the
    /// picture Teo without a head.
    /// </summary>
    [Fact]
    public void TheAdmiralIsSeenWhileSomebodySpeaksOfHim()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        foreach (var start in play.FindAll<QwestStart>()) start.Object.IsOn = false;
        var quest = QuestStage.Begin("CatOnTheRoof");
        HearOut();
        // The test relies on the order of tasks in this quest: the second is a ride, and the third
        // to fifth are points to reach. The casts throw if that order changes.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(((TeleportPlayerToPositionTask)quest.TasksList[1]).targetPosition);
        quest.MoveToTask(quest.TasksList[2]);
        play.Advance(1);
        var cat = play.World.Find("Admiral")!.Transform;
        var beside = new Vector3(3.4f, 0.1f, -1.2f);            // at the picture's edge
        var parts = new List<MovingModel>();
        for (int roof = 2; roof < 5; roof++)          // a word for him on each
        {
            var place = ((ReachPointTask)quest.TasksList[roof]).PointPosition;
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + new Vector3(-1, 0.2f, 0));
            // There is a moment between his arrival and the first word in which the dialog is held
            // back. On the second roof he is moved in just that moment, to the edge of the
            // picture.
            play.AdvanceUntil(static () => DialogManager.IsHoldingBack, atMost: 8);
            if (roof == 3) Hero.Transform.Position = place + beside;
            play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 8);
            play.Advance(0.1f);
            var eye = CameraManager.Instance.CorvaneCamera!.Transform;
            // The cat must have come to this roof, be 1 to 5 m from the camera, lie in its view
            // and face it to within 5°.
            Assert.InRange(Vector3.Distance(cat.Position, place), 0, 2);
            Assert.InRange(Vector3.Distance(cat.Position, eye.Position), 1, 5);
            Assert.True(CameraManager.IsInCameraFrustrum(cat.Position + Vector3.UnitY * 0.3f));
            Assert.InRange(Angles.Between(Angles.Heading(cat.Forward), Angles.Heading(eye.Position - cat.Position)), -5, 5);
            // The list serves for each roof, so the parts found before are cleared. None of his
            // models may be on, which keeps him out of the picture wherever he stands.
            parts.Clear();
            Hero.Object.FindAllBelow(parts);
            Assert.DoesNotContain(parts, static part => part.IsOn);
            HearOut();
        }

        // Waits for the talk to begin before it skips it, as a key pressed too early would be
        // lost.
        void HearOut()
        {
            play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 8);
            play.Tap(Key.Escape);
            play.Advance(0.1f);
        }
    }

    /// <summary>
    /// Gives a fault unless the cars' surface has a point within the task's radius. Comparing with
    /// true makes a missing surface a fault as well.
    /// </summary>
    static string? Arrive(VehiclePointTask drive)
        => AgentKind.Cars.SurfaceAt(drive.PointPosition)?.Nearest(drive.PointPosition, drive.PointRadius, out _) == true ? null : "no road leads there";
}
