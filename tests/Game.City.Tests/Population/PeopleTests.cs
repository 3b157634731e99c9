/*
 * Plays the city, or a small stage, in simulated time and checks how its people behave: how they
 * sit, chat, flee from violence, come back, and move at their own size. A test opens a session,
 * lets some seconds pass so that people are there and at their pastimes, disturbs them and
 * advances again before it measures. The sessions are closed by their using declarations. The
 * managers reached through Instance belong to the running game, so they are asked after a session
 * or stage has been opened. Several tests first assert that enough people stand near, since an
 * empty street would pass the later check for nothing.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Tests;

/// <summary>Those who live in the city.</summary>
public class PeopleTests
{
    /// <summary>
    /// Ids of the two animator parameters by which the last test drives the figures itself, without
    /// anything that steers them.
    /// </summary>
    static readonly int walk = Parameter.Id("Walk"), pastime = Parameter.Id("Pastime");

    [Fact]
    public void PeopleSitAboutFromTheBeginningAndGetUpWhenSomebodyHitsThem()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 2);
        var sitting = play.FindAll<HumanoidNPC>().First(static person => person.NPCAnimator.State() == "Sit");
        var bench = sitting.Transform.Position;
        // The hero is named as the attacker, so the victim has somebody to get up for. Two things
        // are checked afterwards: the Sit state must have ended, and he must be more than half a
        // metre from the bench, so merely standing up there isn't enough.
        sitting.StatusNpc.OnHit(DamageType.MeleeHit, play.Find<Player>(), 5, bench, Vector3.UnitZ, 0);
        play.Advance(seconds: 4);
        Assert.NotEqual("Sit", sitting.NPCAnimator.State());
        Assert.True(Vector3.Distance(bench, sitting.Transform.Position) > 0.5f);
    }

    /// <summary>A waiter who runs away looked like a foe.</summary>
    [Theory, InlineData("Waiter", false), InlineData("VelvetRunner", true)]
    public void OnlyWhoFightsShowsHowMuchIsLeftOfHim(string name, bool isShown)
    {
        using var stage = new HeroStage(things: static () => [HeroStage.NoStreets()]);
        var body = PoolManager.Instance.GetFromPool<HumanoidStatusNPC>(CityPeople.TemplateOf(name), new(3, 0, 3), Quaternion.Identity);
        stage.Play.Advance(0.2f);
        // The blow falls between two short advances: the first lets the figure settle after it has
        // come from the pool, the second gives the bar time to react.
        body.OnHit(DamageType.MeleeHit, stage.Player, 10, default, default, 0);
        stage.Play.Advance(0.2f);
        // A bar must be found below both figures. What differs is whether its first child is
        // active, so that child is checked and not the bar.
        Assert.Equal(isShown, body.Object.FindBelow<WorldStatBar>()!.Children[0].IsActive);
    }

    [Fact]
    public void WhoeverChatsInHisWayMakesRoom()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        play.Advance(seconds: 2);
        var hero = PlayerManager.Instance.Player.Transform;
        // The talker or listener nearest to the hero is taken. If nobody chats, MinBy gives null
        // and the next use of it throws, which fails the test.
        var chats = play.FindAll<HumanoidNPC>().FindAll(static person => person.NPCAnimator.State() is "Talk" or "Listen")
            .MinBy(person => Vector3.Distance(person.Transform.Position, hero.Position))!;
        var place = chats.Transform.Position;
        // He lands 0.6 before the person and 0.5 to the right, about 0.78 away, so close that
        // walking on means pushing past.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + chats.Transform.Forward * 0.6f + chats.Transform.Right * 0.5f);
        // This comes after the teleport because the direction is reckoned from the hero's new
        // position. With the camera turned to the person, holding W takes him that way.
        CameraManager.Instance.CutTo(Rotations.Looking((place - hero.Position).Level)!.Value);
        play.Advance(seconds: 0.5f);
        play.Hold(Key.W);
        play.AdvanceUntil(() => Vector3.Distance(chats.Transform.Position, place) > 0.7f, atMost: 5);
    }

    /// <summary>Not onto the table before them, from where no way leads.</summary>
    [Fact]
    public void WhoeverIsAttackedAtATableRunsFromIt()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 2);
        var hero = PlayerManager.Instance.Player;
        // Distant sitters are left out by the limit of 40 around the hero.
        var sitting = play.FindAll<HumanoidNPC>().FindAll(person => person.NPCAnimator.State() == "Sit"
            && Vector3.Distance(person.Transform.Position, hero.Transform.Position) < 40);
        // Taken before anybody flees. ConvertAll keeps the order, so seats[i] belongs to
        // sitting[i] in the loop at the end.
        var seats = sitting.ConvertAll(static person => person.Transform.Position);
        Assert.NotEmpty(sitting);
        foreach (var person in sitting) person.FleeFrom(hero);
        play.Advance(seconds: 4);
        for (int i = 0; i < sitting.Count; i++)
            Assert.True(Vector3.Distance(seats[i], sitting[i].Transform.Position) > 3, $"{sitting[i]} is still at {seats[i]}.");
    }

    /// <summary>Those who sit and those who are brave, too; afterwards life goes on.</summary>
    [Fact]
    public void EverybodyRunsFromAWarInTheStreet()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        PlayerManager.Instance.Player.Immortal = true;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-125, 2.8f, -100));
        play.Advance(5);
        // At least three civilians must be near beforehand, or the later limit of two would prove
        // nothing.
        Assert.InRange(Near(), 3, 100);
        for (int crime = 0; crime < 8; crime++) FactionsManager.Instance.CommitedACrime();
        play.Advance(6);
        Assert.InRange(Near(), 0, 2);
        FactionsManager.Instance.ResetPoliceRelations();
        // Life goes on once no NPC is left with the Smart controller, which must happen within 15
        // seconds of the reset.
        play.AdvanceUntil(() => !play.FindAll<BaseNPC>().Exists(static npc => npc.CurrentControllerType == NPCControllerType.Smart), atMost: 15);

        // Counts civilians within 14 of where the hero is at the moment of the call, so police who
        // come for him don't spoil the figure.
        int Near() => play.FindAll<BaseNPC>().Count(static npc => npc.StatusNpc.Faction == Faction.Civilian
            && Vector3.Distance(npc.Transform.Position, PlayerManager.Instance.Player.Transform.Position) < 14);
    }

    [Fact]
    public void NobodyStaysBesideABurningCar()
    {
        using var play = PlaySession.Open("Game", seed: 3);
        Vector3 place = new(-125, 2.8f, -100);
        // The hero waits 25 to the side of the place where the car will appear, well outside the
        // radius of 8 in which people are counted.
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place - Vector3.UnitX * 25);
        play.Advance(5);
        Assert.InRange(Near(), 2, 100);
        var car = PoolManager.Instance.GetFromPool<DrivableCar>(Fleet.TemplateOf(CityCars.Notary), place, Quaternion.Identity).GetVehicleStatus();
        // Four fifths of the full health in one blow: enough to set the car alight, but it must
        // still be burning and not dead five seconds later, or people would have fled from
        // something else.
        car.OnHit(DamageType.Instant, null, car.Health.Max * 0.8f, place, Vector3.UnitY, 0);
        play.Advance(5);
        Assert.True(car is { IsBurning: true, IsDead: false });
        Assert.Equal(0, Near());

        int Near() => play.FindAll<BaseNPC>().Count(npc => npc.StatusNpc.Faction == Faction.Civilian && Vector3.Distance(npc.Transform.Position, place) < 8);
    }

    /// <summary>New people took the places of those who had run, with every shot, until the city had no more to send.</summary>
    [Fact]
    public void NobodySitsDownWhereEverybodyHasJustRun()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(5);
        var hero = PlayerManager.Instance.Player;
        for (int shot = 0; shot < 4; shot++)
        {
            // The four rounds move him along x = -140, -134, -128 and -122, so that he scares
            // people again from nearly the same spot.
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(-140 + shot * 6, 3.3f, -112));
            foreach (var npc in play.FindAll<BaseNPC>()) npc.FleeFrom(hero);
            play.Advance(6);
        }
        // Fewer than 40 would mean that the city has run empty, more than 115 that newcomers have
        // piled up on top of those who fled.
        Assert.InRange(play.FindAll<BaseNPC>().Count, 40, 115);
    }

    /// <summary>The same movements carry small and tall people, each at a pace and height of their own.</summary>
    [Fact]
    public void EverybodyWalksSitsFallsAndGetsUpAtHisOwnSize()
    {
        using var play = PlaySession.Open(new SceneObject("Ground", position: new(0, -1, 0), layer: Layers.Terrain) { new BoxCollider(200, 2, 200) });
        // One figure for each different look. ToDictionary throws if two of them bear the same
        // name.
        var everybody = CityPeople.All.DistinctBy(static person => person.Look)
            .Select((person, i) => Add(Townspeople.Build(person.Look, person.Walk), i)).ToDictionary(static person => person.Name);
        var animators = everybody.Values.Select(static person => person.Get<Animator>()).ToList();
        float HeadOf(string name) => everybody[name].Child("metarig/hips/spine/chest/neck/head")!.Transform.Position.Y;
        play.Advance(seconds: 1);
        // These standing heights are the measure for the whole test: sitting is compared with
        // them, and so is standing up again at the end, to within 0.05.
        float small = HeadOf("grandmother"), tall = HeadOf("gang_boss");
        Assert.InRange(tall - small, 0.2f, 0.4f);

        foreach (var animator in animators) animator.Set(walk, true);
        play.Advance(seconds: 1);
        var before = Places();
        play.Advance(seconds: 1);
        // Exactly one second lies between the two positions, so the distance is also the speed per
        // second.
        float Speed(string name) => Vector3.Distance(before[name], everybody[name].Transform.Position);
        Assert.InRange(Speed("grandmother"), 0.5f, 0.8f);
        Assert.InRange(Speed("jogger"), 3.5f, 5);

        foreach (var animator in animators)
        {
            animator.Set(walk, false);
            animator[pastime] = (int)Pastime.Sit;
        }
        play.Advance(seconds: 3);
        Assert.InRange(HeadOf("gang_boss"), tall - 0.7f, tall - 0.3f);
        foreach (var animator in animators) animator[pastime] = (int)Pastime.Sunbathe;
        play.Advance(seconds: 4);
        Assert.InRange(HeadOf("gang_boss"), 0, 0.5f);

        foreach (var person in everybody.Values) person.Get<Ragdoll>().IsOn = true;
        play.Advance(seconds: 3);
        Assert.All(everybody.Keys, name => Assert.True(HeadOf(name) < 0.6f, name));
        foreach (var animator in animators)
        {
            var ragdoll = animator.Object.Get<Ragdoll>();
            // Asked while the ragdoll is still on, because the answer chooses the movement for
            // getting up and the pose is lost once the animator takes over.
            bool onBack = ragdoll.LiesOnBack;
            ragdoll.IsOn = false;
            // Sunbathe is still set from before the fall; without this the figure would have a
            // reason to lie down again.
            animator[pastime] = (int)Pastime.Stand;
            animator.Set(Parameter.Id(onBack ? "GetUpFromBack" : "GetUpFromChest"), true);
        }
        play.Advance(seconds: 3);
        Assert.Equal(small, HeadOf("grandmother"), 0.05f);
        Assert.Equal(tall, HeadOf("gang_boss"), 0.05f);

        SceneObject Add(SceneObject person, int i)
        {
            // They stand in a row 3 apart: the first at x = -27, the tenth at 0. The ground's top
            // is at y = 0, since its box is 2 high around -1.
            person.Transform.Position = new(i * 3 - 27, 0, 0);
            return play.World.Add(person);
        }
        Dictionary<string, Vector3> Places() => everybody.ToDictionary(static person => person.Key, static person => person.Value.Transform.Position);
    }
}
