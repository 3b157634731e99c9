/*
 * Plays quests whose steps need a vehicle: taking one, driving it somewhere, parking it, or trying
 * one that is on offer. Most of the tests open a QuestStage with a quest in JSON, park vehicles
 * with HeroStage, put the player in or out through Riding, and then look at the runner's current
 * task, its target and its words. Cars are often set down at the goal or given a speed by hand,
 * after which the clock has to run for the game to notice. The last tests work with
 * StartSpontaiousQuest, which keeps one vehicle on offer in questCar, and the tasks that lay it
 * out. Two tests open the full game, because they need its traffic or its ground.
 */
using RooftopRedline.Engine.Ui;
using RooftopRedline.Engine.Navigation;
using static Game.Tests.QuestStage;

namespace Game.Tests;

/// <summary>Jobs that need a vehicle, and those that wait for him on the way.</summary>
public sealed class QuestVehicleTests
{
    /// <summary>On foot, in the wrong car, in the right one.</summary>
    [Fact]
    public void ADriveEndsInTheRightCarOnly()
    {
        using var stage = new QuestStage(Quest("Bread",
            Task("DriveToPointTaskNode", "\"VehicleName\": \"Van\", \"PointRadius\": 4, \"PointPosition\": [0, 0, 60]")));
        stage.TakeAll();
        // On foot at the goal the quest has to go on, since the step wants a van.
        stage.Stand(new(0, 0, 60));
        Assert.Equal("Bread", Names(Runner.ActiveQwests));
        // The order matters: the Breadline is the van and ends the quest, so the wrong car has to
        // come first.
        foreach (var plan in (VehiclePlan[])[CityCars.Notary, CityCars.Breadline])
        {
            stage.Stand(default);
            var car = HeroStage.Park<DrivableCar>(plan, x: 4);
            stage.Play.Advance(0.5f);
            Riding.InstantEnterVehicle(car, false);
            stage.Play.Advance(0.5f);
            // The car is set down at the goal instead of being driven there. The half second
            // afterwards lets the step see it.
            car.Transform.Position = new(0, 0.3f, 60);
            stage.Play.Advance(0.5f);
            Assert.Equal(plan == CityCars.Notary ? "Bread" : "", Names(Runner.ActiveQwests));
            Riding.InstantExitVehicle(false);
            // He gets out first, and then the car goes back to the pool, which leaves its place
            // free for the next one at the same spot.
            PoolManager.Instance.ReturnToPool(car);
        }
    }

    /// <summary>Seen almost from its edge one took it for a little roof. A helicopter follows no street.</summary>
    /// <param name="aside">Degrees from where he looks.</param>
    [Theory, InlineData(0), InlineData(40), InlineData(-90), InlineData(180), InlineData(0, true)]
    public void TheArrowOverACarCanBeReadLikeARoadSign(float aside, bool flies = false)
    {
        var goal = Vector3.Transform(Vector3.UnitZ * 300, Rotations.About(Vector3.UnitY, aside));
        // The numbers are written with a decimal point whatever the culture of the machine,
        // because a comma would break the JSON.
        using var stage = new QuestStage(Quest("Far", Task("ReachPointTaskNode", FormattableString.Invariant($"\"PointPosition\": [{goal.X:f1}, 0, {goal.Z:f1}]"))));
        stage.TakeAll();
        Riding.InstantEnterVehicle(HeroStage.Park<DrivableVehicle>(flies ? Fleet.CeilingFan : CityCars.Notary, x: 0), false);
        stage.Play.Advance(3);
        var (sign, eye) = (Runner.Arrow!, CameraManager.Instance.CorvaneCamera!.Transform);
        // The sign is there for a car and hidden for a helicopter, for which the test ends here.
        Assert.Equal(!flies, sign.Paper!.IsActive);
        if (flies) return;
        // A goal straight behind him, at 180 degrees, gets the sign for turning back, and the
        // other directions get the arm.
        Assert.Equal((aside == 180, aside != 180), (sign.Back!.IsActive, sign.Arm!.IsActive));
        // 0.9 is the cosine of about 26 degrees, so the sign may be tilted by that much at most
        // from facing the eye squarely.
        Assert.InRange(MathF.Abs(Vector3.Dot(sign.Paper.Transform.Up, eye.Forward)), 0.9f, 1);
        // The arm is measured in the plane of the picture: upwards is 0, to the right is positive.
        // A goal 40 degrees to the right has to give about 40, one at -90 an arm that points left.
        if (aside != 180) Assert.Equal(aside, MathF.Atan2(Vector3.Dot(sign.Arm.Transform.Forward, eye.Right), Vector3.Dot(sign.Arm.Transform.Forward, eye.Up)) * Angles.ToDegrees, tolerance: 5f);
        Riding.LastDrivableVehicle!.DeepInWater = true;             // from the bed of the canal it led him round the next corner
        // One frame has to be enough to hide the sign once the car is in deep water.
        stage.Play.Advance(1 / 60f);
        Assert.False(sign.Paper.IsActive);
    }

    /// <summary>"There's bread on board" isn't said beside the car.</summary>
    [Fact]
    public void WhoeverGetsInSitsBeforeAnybodySpeaks()
    {
        // The step Get in has a closing word and is followed by another step, so the word falls
        // due as he takes the car. The walking surface lets him get to the door by himself.
        using var stage = new QuestStage(Quest("Wheels",
            $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"EndDialogData\": \"Gently\", \"NextTask\": \"Step\"", "Get in")}, {Reach()}"),
            ["Gently"], things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }, new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        stage.Play.Advance(1.5f);
        stage.Play.Tap(Key.E);
        // Stops at the first moment at which somebody speaks. Looked at later he would be sitting
        // in either case.
        stage.Play.AdvanceUntil(static () => DialogManager.IsSpeaking, atMost: 12);
        Assert.True(Riding.sitInVehicle);
    }

    /// <summary>Whoever pulls a driver out is a criminal, unless a neighbour has asked for wheels.</summary>
    [Theory, InlineData(true, 0), InlineData(false, -1)]
    public void ABorrowedCarBringsNoStar(bool isAsked, float relation)
    {
        using var stage = new QuestStage(Quest("Wheels", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"NextTask\": \"Step\"", "Get in")}, {Reach()}"),
            things: static () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }, HeroStage.NoStreets(), new("Parked") { new ParkedVehicles() }]);
        // The quest is loaded in both cases, but just one of them takes it. What excuses him is
        // the step that is under way, not the story.
        if (isAsked) stage.TakeAll();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 3.2f);
        var model = Fleet.TemplateOf(CityCars.Notary);
        // The driver is picked by the weights for this model, comes out of the pool, and is hung
        // on the car before InitDriver ties him to it. Without him the car would be merely parked,
        // and nobody would be pulled out.
        var driver = PoolManager.Instance.GetFromPool<DummyDriver>(StreetDrivers.Weights([model]).GetVehicleDriver(model)!, car.Transform.Position, Quaternion.Identity);
        driver.Object.SetParent(car.Object);
        driver.InitDriver(car);
        stage.Play.Advance(1.5f);
        stage.Play.Tap(Key.E);
        stage.Play.AdvanceUntil(static () => Riding.inVehicle, atMost: 8);
        // Another 5 seconds after he has the car, so that a penalty which comes late would still
        // be seen.
        stage.Play.Advance(5);
        Assert.Equal(relation, FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police));
    }

    /// <summary>He got out of the wrong car and into it again, and it was the right one. So was the first one after the second.</summary>
    [Fact]
    public void ThreeCarsAreThreeCars()
    {
        // Look and Count send him to and fro: a car that is accepted raises the count, and the
        // counter returns him to Look until there are three.
        string look = Task("StealAVehicleTaskNode", "\"VehicleType\": \"Car\", \"NextTask\": \"Count\"", "Look"),
            count = Task("CounterTaskNode", "\"Counts\": 3, \"ReturnTask\": \"Look\"", "Count");
        using var stage = new QuestStage(Quest("Gloveboxes", $"{look}, {count}"), things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        DrivableCar[] cars = [HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 12), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 20)];
        // Pairs of a car and the count expected after getting in. Car 0 gives 1 and then nothing
        // more, car 1 gives 2 and then nothing more, and car 0 again leaves it at 2. Car 2 is the
        // third and ends the quest, so nothing is marked and the count reads as 0.
        foreach (var (car, done) in ((int, int)[])[(0, 1), (0, 1), (1, 2), (1, 2), (0, 2), (2, 0)])
        {
            Riding.InstantEnterVehicle(cars[car], false);
            stage.Play.Advance(0.5f);
            Assert.Equal(done, Runner.MarkedQwest?.currentTask.Progress.Done ?? 0);
            Riding.GetOutFromVehicle(false);
            // Getting out takes time here, unlike InstantExitVehicle, and he has to be out before
            // the next car.
            stage.Play.Advance(4);
        }
    }

    /// <summary>"Pick a car you can hear": what else could one hear as well?</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void ATankMayPassForACar(bool passes)
    {
        string kind = $"\"VehicleType\": \"Car\", \"OrTank\": {(passes ? "true" : "false")}";
        // A task without a name of its own is called Step, which is why Drive can name that as its
        // PrevTask. Both steps carry the same OrTank, so that the tank is judged alike when he
        // takes it and when he arrives.
        using var stage = new QuestStage(Quest("Loud", $"{Task("StealAVehicleTaskNode", $"{kind}, \"NextTask\": \"Drive\"")}, "
            + Task("DriveToPointTaskNode", $"{kind}, \"PointRadius\": 4, \"PointPosition\": [0, 0, 60], \"PrevTask\": \"Step\"", "Drive")), things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        var tank = HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 5);
        stage.Play.Advance(0.5f);
        Riding.InstantEnterVehicle(tank, false);
        stage.Play.Advance(0.5f);
        tank.Transform.Position = new(0, 0.3f, 60);
        stage.Play.Advance(0.5f);
        // Where the tank passes, one ride ends both steps. Where it doesn't, the quest stays
        // active although the tank stands right at the goal.
        Assert.Equal(passes ? "" : "Loud", Names(Runner.ActiveQwests));
    }

    /// <summary>Any van did that stood at the kerb. It drives about, waits for him once he has it, and if he sinks it, it hums elsewhere.</summary>
    [Fact]
    public void OnlyOneVanHums()
    {
        // The full game with its traffic, and with a fixed seed so that the streets don't differ
        // from run to run.
        using var play = PlaySession.Open("Game", seed: 5);
        var player = new StoryPlayer(play);
        play.Advance(1);
        Riding.TeleportPlayerToPosition(Runner.questnewStartpoint!.Transform.Position + new Vector3(-6, 0.3f, 0));
        play.Advance(1);
        var quest = Begin("TongueOfTheBell");
        player.Listen();
        // Another van of the same model. Sitting in it mustn't end the step, or any van would do.
        var other = HeroStage.Park<DrivableCar>(CityCars.Breadline, x: 0);
        Riding.InstantEnterVehicle(other, false);
        play.Advance(1);
        var take = Assert.IsType<StealAVehicleTask>(quest.currentTask);
        Riding.InstantExitVehicle(false);
        // Taken away so that the van which the traffic brings is the one left to be found.
        PoolManager.Instance.ReturnToPool(other);

        // The target is empty until the traffic has brought the sought van, which may take up to 8
        // seconds.
        play.AdvanceUntil(() => take.Target != null, atMost: 8);
        var van = TrafficManager.Instance.Sought!;
        Assert.Equal((VehicleList.Van, van.Transform), (van.VehicleSpecificPrefab.Name, take.Target));
        player.FinishStep(quest);
        Assert.Equal((true, van), (Riding.inVehicle, Riding.LastDrivableVehicle));
        play.Advance(1);
        Riding.InstantExitVehicle(false);
        play.Advance(1);
        // Once he has got out, the step leads back to this very van and its words change from
        // looking for one to getting back in.
        Assert.Equal((van.Transform, "Back into the van. It misses you in B flat"), (quest.currentTask.Target, quest.currentTask.Says));
        van.DeepInWater = true;
        // With the van lost in the water, the target has to move on to a different one, and the
        // words have to return to the plain text of the task.
        play.AdvanceUntil(() => quest.currentTask.Target is { } next && next != van.Transform, atMost: 8);
        Assert.Equal(quest.currentTask.TaskText, quest.currentTask.Says);
    }

    /// <summary>They tell of his death when he is up again for a while. And whoever has only got out needs no other car.</summary>
    [Theory, InlineData(false, "Back into the car"), InlineData(true, "Back onto the motorbike")]
    public void WhoeverHasTakenTheNextCarDrivesOnAfterADeath(bool hasSaddle, string says)
    {
        // The inner text is a plain string, so {in} reaches the game as it stands and is filled in
        // there by the kind of vehicle: "into the car" or "onto the motorbike".
        using var stage = new QuestStage(Quest("Bread", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"BackIn\": \"Back {in}\", \"NextTask\": \"Drive\"")}, "
            + Task("DriveToPointTaskNode", "\"PointPosition\": [0, 0, 600], \"PrevTask\": \"Step\"", "Drive")), things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        DrivableVehicle car = hasSaddle ? HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 4) : HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        Riding.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        var drive = Assert.IsType<DriveToPointTask>(Runner.MarkedQwest!.currentTask);
        // His death is reported while he sits in the next car. The drive must stay the current
        // task and not fall back to the step before.
        Runner.Event.PlayerDeadEvent(default);
        Assert.Same(drive, Runner.MarkedQwest.currentTask);
        Riding.GetOutFromVehicle(false);
        stage.Play.Advance(4);
        // Getting out does lead back to the first step, but with his own car as the target and the
        // words for getting back in.
        var back = Assert.IsType<StealAVehicleTask>(Runner.MarkedQwest.currentTask);
        Assert.Equal((says, car.Transform), (back.Says, back.Target));
        car.DeepInWater = true;
        // No time passes in between: the words are worked out from the state of the car when they
        // are read.
        Assert.Equal(back.TaskText, back.Says);
    }

    /// <summary>The door of the first one shut when he sat in the second, which then wasn't good enough.</summary>
    [Fact]
    public void WhoeverChangesCarsInAHurryDrivesOn()
    {
        using var stage = new QuestStage(Quest("Bread", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"NextTask\": \"Drive\"")}, "
            + Task("DriveToPointTaskNode", "\"PointPosition\": [0, 0, 600], \"PrevTask\": \"Step\"", "Drive")), things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        var (first, next) = (HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4), HeroStage.Park<DrivableCar>(CityCars.Notary, x: -4));
        foreach (var car in (DrivableCar[])[first, next])
        {
            Riding.InstantEnterVehicle(car, false);
            stage.Play.Advance(0.5f);
            // He is out of the first car without delay and gets into the second straight away,
            // which brings him back to the drive.
            if (car == first) Riding.InstantExitVehicle(false);
        }
        Assert.IsType<DriveToPointTask>(Runner.MarkedQwest!.currentTask);
        // The late news that he has left the first car, raised by hand while he sits in the
        // second. It must not send him back to the step before.
        Runner.Event.GetOutVehicleEvent(first);
        Assert.IsType<DriveToPointTask>(Runner.MarkedQwest.currentTask);
    }

    /// <summary>Somebody takes it away a moment later, but never from under him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGetsInAgainKeepsWhatHeHasParked(bool getsIn)
    {
        // The car stands close enough to the point at the origin that getting in and out again is
        // enough to have parked it. Reach follows so that the quest is still going while the car
        // waits to be fetched.
        using var stage = new QuestStage(Quest("Parking",
            $"{Task("LeaveACarAtPointTaskNode", "\"PointPosition\": [0, 0, 0], \"PrevTask\": \"Park\", \"NextTask\": \"Step\"", "Park")}, {Reach()}"));
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        stage.TakeAll();
        Riding.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        Riding.GetOutFromVehicle(false);
        stage.Play.Advance(3);
        Assert.IsType<ReachPointTask>(Runner.MarkedQwest!.currentTask);
        if (getsIn) Riding.InstantEnterVehicle(car, false);
        // 20 seconds are enough for an empty parked car to be taken away. If he has got in again,
        // both the car and his seat in it have to last.
        stage.Play.Advance(20);
        Assert.Equal((getsIn, getsIn), (car.IsActive, Riding.inVehicle));
    }

    /// <summary>"Not on the flowers!" stopped whoever shunted to and fro there again and again.</summary>
    [Fact]
    public void WhoeverParksHearsTheirWordOnce()
    {
        using var stage = new QuestStage(Quest("Parking", Task("LeaveACarAtPointTaskNode", "\"PointPosition\": [0, 0, 30], \"AtPointDialog\": \"Flowers\"")), ["Flowers"]);
        stage.TakeAll();
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        Riding.InstantEnterVehicle(car, false);
        bool[] spoke = [false, false];
        for (int time = 0; time < 2; time++)
        {
            car.Transform.Position = new(0, 0.3f, 30);
            // Looks twenty times, a tenth of a second apart, because the word comes up somewhere
            // within these 2 seconds.
            for (int i = 0; i < 20; i++, stage.Play.Advance(0.1f)) spoke[time] |= DialogManager.IsSpeaking;
            // The word is cut off and the car moved away for a second, so that the second visit is
            // a real arrival and isn't credited with speech left over from the first.
            DialogManager.Instance.ExitFromDialog();
            car.Transform.Position = new(0, 0.3f, 0);
            stage.Play.Advance(1);
        }
        Assert.Equal([true, false], spoke);
    }

    /// <summary>It used to be ticked off as gently done.</summary>
    [Theory, InlineData(8, false), InlineData(15, true)]
    public void WhoeverCrashesHasntDrivenGently(float speed, bool isBumpy)
    {
        // Bumped holds the words that take the place of TaskText after a crash. The goal is 600
        // away, so the step can't end during the test.
        using var stage = new QuestStage(Quest("Bread", Task("LeaveACarAtPointTaskNode", "\"TaskText\": \"Gently\", \"Bumped\": \"Crumbs\", \"PointPosition\": [0, 0, 600]")),
            things: static () => [HeroStage.Block(new(4, 0, 12), new(12, 4, 2))]);
        var car = HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4);
        stage.Play.Advance(0.5f);
        Riding.InstantEnterVehicle(car, false);
        // The quest is started directly, which leaves him in the car in front of the block instead
        // of sending him to the line.
        Runner.StartQwest(Runner.availableQwests[0]);
        stage.Play.Advance(0.5f);
        car.MainRigidbody.Velocity = new(0, 0, speed);
        stage.Play.Advance(3);
        var drive = Runner.MarkedQwest!.currentTask;
        // The first pair checks what the step says, Gently at a speed of 8 and Crumbs at 15. The
        // second checks that it is ticked off in those same words.
        Assert.Equal((isBumpy ? "Crumbs" : "Gently", drive.Says), (drive.Says, drive.Did));
    }

    /// <summary>Thrown off his motorbike he was told to get back onto it, and took the bus that had stopped beside him.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void WhoeverIsToldToGetBackGetsBackThere(bool wantedOut)
    {
        using var stage = new QuestStage(Quest("Wheels", $"{Task("StealAVehicleTaskNode", "\"VehicleType\": \"Any\", \"BackIn\": \"Back\"", "Get in")}"),
            things: static () => [new("Parked") { new ParkedVehicles() }]);
        var own = HeroStage.Park<DrivableCar>(CityCars.Notary, x: -4);
        // The wrong one stands 2.5 from the middle and his own 4, so going by distance alone he
        // would take the wrong one.
        HeroStage.Park<DrivableCar>(CityCars.Breadline, x: 2.5f);
        Riding.InstantEnterVehicle(own, false);
        stage.Play.Advance(0.5f);
        // Either he climbs out by himself and gets 2 seconds for it, or he is out at once, as if
        // he had been thrown off. Both have to lead to the same car.
        if (wantedOut) Riding.GetOutFromVehicle(false);
        stage.Play.Advance(wantedOut ? 2 : 0);
        if (!wantedOut) Riding.InstantExitVehicle(false);
        stage.TakeAll();
        stage.Stand(default);
        stage.Play.Advance(1.5f);
        // Had he got into the other one, that would be the last vehicle by now.
        Assert.Same(own, Riding.LastDrivableVehicle);
    }

    /// <summary>Parked bumper to bumper, and he stands nearer to the wrong one.</summary>
    [Theory]
    [InlineData("Van", "Breadline")]
    [InlineData("None", "Notary")]
    public void OfTwoCarsHeGetsIntoTheOneThatHeWasSentFor(string sentFor, string gets)
    {
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", $"\"VehicleName\": \"{sentFor}\", \"VehicleType\": \"Any\"")),
            things: static () => [new("Parked") { new ParkedVehicles() }]);
        stage.TakeAll();
        var (van, other) = (HeroStage.Park<DrivableCar>(CityCars.Breadline, x: 4), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 4));
        // The two stand 5.2 apart along Z and he stands at -2.9, past the half of 2.6, so the
        // Notary is the nearer one. A step that asks for a van has to overrule that, and one with
        // the name None takes what is nearest.
        other.Transform.Position -= Vector3.UnitZ * 5.2f;
        stage.Player.Transform.Position = new(2.4f, 0, -2.9f);
        stage.Player.Transform.Forward = Vector3.UnitX;
        // No key is pressed: with such a step under way, standing beside the car and facing it is
        // enough to get in.
        stage.Play.Advance(0.8f);
        Assert.Same(gets == "Notary" ? other : van, Riding.LastDrivableVehicle);
    }

    [Fact]
    public void NobodyIsLedToACarOnItsRoof()
    {
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", "\"VehicleName\": \"None\", \"VehicleType\": \"Any\"")),
            things: static () => [new("Parked") { new ParkedVehicles() }]);
        // The wreck is the nearer one, 5 away against 15, so it would be the target if its
        // position alone counted.
        var (wreck, car) = (HeroStage.Park<DrivableCar>(CityCars.Notary, x: 5), HeroStage.Park<DrivableCar>(CityCars.Notary, x: 15));
        wreck.Transform.Place(wreck.Transform.Position + Vector3.UnitY * 1.5f, Rotations.FromAngles(new(0, 0, 180)));
        stage.TakeAll();
        stage.Play.Advance(2);
        Assert.Same(car.Transform, Runner.MarkedQwest!.currentTask.TaskTarget());
    }

    /// <summary>With every stroke that he swam, another place was the nearest one out of sight.</summary>
    [Fact]
    public void TheSignOfAParkingPlaceStaysUntilHeSeesThatItIsEmpty()
    {
        const float InSight = 110;                      // metres
        // Two places, one at 111 and one at -114, both just out of sight from the origin, with the
        // first a little nearer.
        var places = (from north in (float[])[InSight + 1, -InSight - 4] select new ParkedVehicles.Place(new(0, 0, north), 0, Fleet.TemplateOf(CityCars.Notary)));
        // Most is 0, so no car is put on either place and he will find the first one empty.
        using var stage = new QuestStage(Quest("Wheels", Task("StealAVehicleTaskNode", "\"VehicleName\": \"None\", \"VehicleType\": \"Any\"")),
            things: () => [HeroStage.NoStreets(), new("Parked") { new ParkedVehicles { InSight = InSight, Most = 0, Others = [.. places] } }]);
        stage.TakeAll();
        // At 0 the place at 111 is the nearest. At 2 it is 109 away, which is within InSight, and
        // at 60 it is 51 away, yet the sign stays. At 80 he is 31 away, sees that nothing stands
        // there, and the sign moves to -114.
        foreach (var (stands, sign) in (ReadOnlySpan<(float, float)>)[(0, InSight + 1), (2, InSight + 1), (60, InSight + 1), (80, -InSight - 4)])
        {
            stage.Player.Transform.Position = new(0, 0, stands);
            stage.Play.Advance(1.2f);
            Assert.Equal(sign, Runner.MarkedQwest!.currentTask.TaskTarget()!.Position.Z);
        }
    }

    /// <summary>The city clears away what nobody sees.</summary>
    [Fact]
    public void TheVehicleOnOfferWaitsForWhoeverComesBack()
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(10, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offers.SummonCar(offer.carSpawnPoint);
        // Stands for the city clearing the car away: back in the pool, it is no longer the car on
        // offer.
        PoolManager.Instance.ReturnToPool(offers.questCar);
        Assert.Null(offers.questCar);
        // Asking the task for its car lays it out again at the spawn point. The next step relies
        // on that, because questCar was empty a moment ago.
        Assert.Equal(offer.carSpawnPoint, offer.Car!.Position);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(offers.questCar!.Get<DrivableVehicle>(), false);
        stage.Play.Advance(0.2f);
        // Hiding the offer has to spare a car that he is sitting in.
        offers.HideTheCar();
        Assert.True(Riding.inVehicle && Riding.LastDrivableVehicle!.IsActive);
    }

    /// <summary>A robot folded into such a car, and had got into the one on offer.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void OnlyWhoeverGetsInSitsInTheVehicleOnOffer(bool isRobot)
    {
        using var stage = new QuestStage(Quest("Try", $"{Task("UseAVehicleTaskNode", "\"carSpawnPointPosition\": [10, 0.1, 0], \"NextTask\": \"Step\"", "Sit")}, {Reach()}"));
        if (isRobot) HeroStage.BecomeRobot(stage.Play);
        var offers = StartSpontaiousQuest.Instance;
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        Begin("Try");
        // The event is raised by hand and nobody has got in. For a man it ends the step; for a
        // robot, which raises it by folding into such a car, the step has to stay.
        Runner.Event.GetIntoVehicleEvent(offers.questCar!.Get<DrivableVehicle>());
        Assert.Equal(isRobot, Runner.MarkedQwest!.currentTask is CheckAVehicleTast);
    }

    /// <summary>It stood with its nose to the garage's doors.</summary>
    [Fact]
    public void TheVehicleOnOfferLooksAtTheRoad()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 0.5f);
        var offers = StartSpontaiousQuest.Instance;
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        // A spot in the real city, since which way the road lies can't be tested on the empty
        // stage.
        offers.SummonCar(new(449, 15.4f, 70.3f));
        // Its heading may be off by 40 degrees to either side of 193.
        Assert.InRange(Angles.Between(offers.questCar!.Transform.Angles.Y, 193), -40, 40);
    }

    /// <summary>Getting out leads back to the step that lays it out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheVehicleOnOfferStaysWhereHeGotOutUnlessItIsLost(bool isLost)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(10, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offer.TaskStart();
        var car = offers.questCar!;
        // As if he had driven it 150 and more away from the spot where it was laid out.
        car.Transform.Position = new(10, 0.1f, 160);
        car.Get<DrivableVehicle>().DeepInWater = isLost;
        // Ending the task and starting it again is what getting out does to the quest.
        offer.Finished();
        offer.TaskStart();
        // A car that is still good stays at Z 160, within a tolerance of 1. One that is lost is
        // laid out anew at the spawn point, at Z 0.
        Assert.Equal(isLost ? 0 : 160, offer.Car!.Position.Z, tolerance: 1f);
        offer.Finished();
    }

    /// <summary>The next one is laid out while he still climbs out of the wreck.</summary>
    [Theory, InlineData(0), InlineData(0.3f), InlineData(1.5f)]
    public void NobodyIsCarriedOffWithTheWreckOfAnOffer(float later)
    {
        using var stage = new QuestStage(Quest("Any", Reach()));
        // The next offer belongs at X 60 and the first car stands at 10, so where he ends up tells
        // which of the two he went with.
        var (offers, offer) = (StartSpontaiousQuest.Instance, new CheckAVehicleTast { carSpawnPoint = new(60, 0.1f, 0) });
        offers.rewardItemCar = ItemsManager.Instance.Items.Values.OfType<GameItemVehicle>().First();
        offers.SummonCar(new(10, 0.1f, 0));
        var car = offers.questCar!.Get<DrivableVehicle>();
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, false);
        stage.Play.Advance(0.5f);
        // Laid on its side, so that he has to climb out of a wreck.
        car.Transform.Place(car.Transform.Position + Vector3.UnitY, Rotations.FromAngles(new(0, 0, 90)));
        stage.Play.Advance(1);
        PlayerInteractionsManager.Instance.GetOutFromVehicle(false);
        // 0, 0.3 and 1.5 seconds catch him at different moments of getting out, when he may still
        // be tied to the car.
        stage.Play.Advance(later);
        car.DeepInWater = true;
        // Lays out the new car at X 60 while the old one is lost. If he were moved along with it,
        // he would be there too and not between 0 and 20.
        offer.TaskStart();
        stage.Play.Advance(3);
        Assert.InRange(PlayerInteractionsManager.Instance.GetPlayerPosition().X, 0, 20);
        offer.Finished();
    }
}
