namespace Game.Traffic;

/// <summary>What the wanted stars send after the hero.</summary>
public sealed partial class TrafficManager
{
    const float OfficersSight = 40, FarSight = 80;      // metres; nothing hides a swimmer from whoever stands on the quay, nor a tank or a walking machine
    const float LongestWay = 40, Search = 20;           // seconds in which the first of them should be there, and after the last look at him
    const float ReportPause = 1.4f, Earshot = 30;       // seconds between two calls, which come with every third look; metres
    const float KeepsTrack = 1.5f;                      // seconds for each star: the more of them, the longer one sees round which corner he went
    const float CalmsDown = 4;                          // seconds
    const float AtHisHeels = 25, LeftBehind = 55;       // metres
    const float Lead = 30;                  // metres from where they lose his track to where he is by then
    const float StrangeCar = 12;            // metres from which they know him in one in which nobody has seen him
    const float Splash = 15;                // metres from which they hear him swim

    public CopsSpawnLists m_CopsSpawnList = new();
    public float CopsSpawnCooldown = 1;     // seconds from the full number to the next car
    public int CopsPerStar = 4;

    public int currentCopsVehicleCount;
    int maxCopsVehicle, currStarsCount;
    double lastCopsSpawnTime, calledAt, seenAt = double.NegativeInfinity, searchedSince = double.NegativeInfinity, reportedAt = double.NegativeInfinity,
        attackedAt = double.NegativeInfinity, misledAt = double.NegativeInfinity;
    bool isHunting;
    Vector3 track;
    DrivableVehicle? knownCar;

    /// <summary>
    /// Where they lost him, or what he is wanted for has happened: there they look for him, and after the first ones no others come until somebody has
    /// seen or heard him again.
    /// </summary>
    public Vector3? LostAt { get; private set; }

    public void TakeCopVehicleSlot() => currentCopsVehicleCount++;
    public void FreeCopVehicleSlot() => currentCopsVehicleCount--;

    /// <summary>
    /// He takes a train, or goes down to an old machine: they look for him where he went, whatever he has just done there, and nobody knows where he will
    /// come up again.
    /// </summary>
    public void Mislead()
        => (seenAt, searchedSince, misledAt, LostAt) = (double.NegativeInfinity, Clock.GameTime, Clock.GameTime, PlayerInteractionsManager.Instance.GetPlayerPosition());

    public bool CheckCopsSpawn()
    {
        float value = FactionsManager.Instance.GetPlayerRelationsValue(Faction.Police);
        currStarsCount = (int)(MathF.Abs(value) / PlayerRelations.OneStarWeight);
        maxCopsVehicle = CopsPerStar * currStarsCount;
        return FactionsManager.Instance.IsPlayerWanted && m_CopsSpawnList.m_Details.Length > 0
            && (LostAt == null || AreOnTheirWay) && Clock.GameTime - lastCopsSpawnTime >= CopsSpawnCooldown
            && currentCopsVehicleCount < maxCopsVehicle && currentTransformersCount < TransformersMaxCount;
    }

    /// <summary>A place counts for the car, then for the officer who left it alive.</summary>
    void SendAutopilot(DrivableVehicle car, Template template)
    {
        var autopilot = Seat<Autopilot>(car, template);
        TakeCopVehicleSlot();
        PoolManager.Instance.AddBeforeReturnEvent(autopilot, _ =>
        {
            if (!autopilot.DriverExit && !autopilot.DriverWasKilled) FreeCopVehicleSlot();
            else if (!autopilot.DriverWasKilled) autopilot.ChangeDropedCopKillEvent();
            autopilot.DeInit();
        });
        autopilot.InitChase(car.MainRigidbody);
        if (currentCopsVehicleCount >= maxCopsVehicle) lastCopsSpawnTime = Clock.GameTime;
    }

    /// <summary>
    /// Whoever is seen stays wanted. With the last star goes the reason to shoot: cars that the player sees only stop, and are gone when he
    /// looks away.
    /// </summary>
    void UpdateHunt()
    {
        var factions = FactionsManager.Instance;
        bool isWanted = factions.IsPlayerWanted;
        bool isAskedToFight = GameEventManager.IsFightOn;
        bool shoots = !isWanted && !isAskedToFight && factions.HasJustShot && !DefendsHimself;
        if (!isWanted && (factions.IsOutrageFresh && !isAskedToFight || shoots) && IsWatched)
        {
            if (shoots) factions.CommitedACrime(Crime.Shots);
            while (!factions.IsPlayerWanted) factions.CommitedACrime();         // before an officer's eyes the first one is worth a star
            isWanted = true;
        }
        else if (shoots && Clock.GameTime > reportedAt + ReportPause && IsHeard())
        {
            reportedAt = Clock.GameTime;
            factions.CommitedACrime(Crime.Shots);
        }
        if (isHunting && !isWanted) LetOfficersStroll(all: true);
        if (isWanted && !isHunting) (calledAt, track) = (Clock.GameTime, PlayerInteractionsManager.Instance.GetPlayerPosition());
        isHunting = isWanted;
        HuntOnTheRoofs();
        if (isWanted)
        {
            Track();
            SendStragglersHome();
            return;
        }
        LostAt = null;
        LetOfficersStroll(all: false);                                  // some were still climbing out of their cars
        for (int i = spawnedVehicle.Count - 1; i >= 0; i--)
        {
            if (spawnedVehicle[i] is not { controller: null } car
                || car.Object.FindBelow<Autopilot>() is not { } pilot || pilot is TransformerAutopilot) continue;
            if (IsSeen(car.Transform.Position)) pilot.Rest();
            else PoolManager.Instance.ReturnToPool(car);
        }
    }

    void Track()
    {
        var (factions, here, now) = (FactionsManager.Instance, PlayerInteractionsManager.Instance.GetPlayerPosition(), Clock.GameTime);
        if (IsWatched)
        {
            seenAt = searchedSince = now;
            factions.SeenByPolice();
        }
        else if (AreOnTheirWay && !IsSearched(LostAt ?? here)) factions.PoliceIsComing();
        else
        {
            if (searchedSince < calledAt) searchedSince = now;
            if (now < searchedSince + Search && IsSearched(here)) factions.PoliceIsNear();
        }
        // Who only brushes somebody round the corner isn't reported.
        bool isReported = factions.IsOutrageFresh && factions.lastCrimeTime > misledAt;
        if (isReported || now == seenAt) track = here;
        else if (Vector3.Distance(track, here) > Lead) track = here + (track - here).Normalized * Lead;
        if (isReported || now < seenAt + KeepsTrack * currStarsCount) (LostAt, knownCar) = (null, Wheels);
        else LostAt ??= track;
    }

    static DrivableVehicle? Wheels => PlayerInteractionsManager.Instance is { inVehicle: true } riding ? riding.LastDrivableVehicle : null;

    /// <summary>He has changed it out of their sight. A tank is strange enough by itself.</summary>
    public bool IsInStrangeCar => LostAt != null && Wheels is { IsArmed: false } car && car != knownCar;

    bool AreOnTheirWay => searchedSince < calledAt && Clock.GameTime < calledAt + LongestWay;

    /// <summary>Somebody calls the police if that goes on.</summary>
    static bool IsHeard()
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(here, Earshot, onPlayerSignlineOnly: false))
            if (npc.Faction == Faction.Civilian) return true;
        return false;
    }

    /// <summary>Whoever was about to get him looks round the corner, and up to a low roof, before he gives up.</summary>
    bool IsSearched(Vector3 place) => HasHunterWithin(Reach(AtHisHeels), place);

    bool HasHunterWithin(float reach, Vector3 place)
    {
        foreach (var npc in spawnedNpcs)
            if (IsHunter(npc) && Vector3.Distance(npc.Transform.Position, place) < reach) return true;
        return false;
    }

    /// <summary>Whom he has left behind makes room for the next car.</summary>
    void SendStragglersHome()
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        for (int i = spawnedNpcs.Count - 1; i >= 0; i--)
            if (spawnedNpcs[i] is var npc && IsHunter(npc) && Vector3.Distance(npc.Transform.Position, here) > Reach(LeftBehind) && !IsSeen(npc.Transform.Position))
                PoolManager.Instance.ReturnToPool(npc);
    }

    static bool IsHunter(BaseNPC npc)
        => npc.StatusNpc.Faction == Faction.Police && npc.CurrentController is SmartHumanoidController { IsAfterPlayer: true };

    /// <summary>He may shoot, and nobody stops in the very moment in which the other one falls.</summary>
    bool DefendsHimself
    {
        get
        {
            if (IsAttacked()) attackedAt = Clock.GameTime;
            return Clock.GameTime < attackedAt + CalmsDown;
        }
    }

    static bool IsAttacked()
    {
        var here = PlayerInteractionsManager.Instance.GetPlayerPosition();
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(here, OfficersSight, onPlayerSignlineOnly: false))
            if (npc.Faction != Faction.Police && npc.BaseNPC.CurrentController is SmartHumanoidController { IsAfterPlayer: true, IsFleeing: false })
                return true;
        return false;
    }

    bool IsWatched => EntityManager.Instance.IsPlayerWatched(Faction.Police, IsInStrangeCar ? StrangeCar : Reach(OfficersSight)) || IsHeardInTheWater;

    /// <summary>Below a quay nobody sees him, but whoever looks for him up there bends over its edge.</summary>
    bool IsHeardInTheWater => Wheels == null && PlayerManager.Instance.Player is { IsInWater: true } hero && HasHunterWithin(Splash, hero.Transform.Position);

    static float Reach(float onLand) => PlayerManager.Instance.Player.IsSwiming
        || PlayerInteractionsManager.Instance is { inVehicle: true, LastDrivableVehicle.IsArmed: true } ? FarSight : onLand;

    /// <param name="all">Or only those who are still after the hero; others may have a gang to deal with.</param>
    void LetOfficersStroll(bool all)
    {
        foreach (var npc in spawnedNpcs)
            if (all ? npc.StatusNpc.Faction == Faction.Police : IsHunter(npc))
                npc.ChangeController(npc.QuietControllerType);
    }

    /// <summary>The hunt is over: who is on foot strolls again, and the cars are gone.</summary>
    public void CalmDownCops()
    {
        LetOfficersStroll(all: true);
        foreach (var car in spawnedVehicle.FindAll(static car => car.controller == null && car.Object.FindBelow<Autopilot>() != null))
            PoolManager.Instance.ReturnToPool(car);
    }
}
