namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Some time into the game somebody calls with a job that nobody asked for. At its end the hero may buy what it was about for less: a vehicle or
/// a weapon that he doesn't own yet.
/// </summary>
public sealed class StartSpontaiousQuest : Component
{
    public float probability = 1;                   // of each roll; below 0 it is 1
    public float timeBeforQuestRun = 420;           // seconds from one roll to the next
    public float timerTime;
    public SceneObject[] spontaneousQuestBranches = [];     // objects of quests, of which this game has chosen one
    public GameItem[] bunchOfWeaponRewards = [], bunchOfVehicleRewards = [];
    public float discountValue = 0.3f;              // share of the shop's price

    public SceneObject? spontaneousQuestBranche;
    public GameItem? rewardItemCar, rewardItemWeapon;
    public SceneObject? questCar;

    static readonly PerWorld<StartSpontaiousQuest?> instance = new();

    public static StartSpontaiousQuest Instance => instance.Needed;

    protected override void Created() => instance.Value = this;

    protected override void Started()
    {
        RandomiseTheRewards();
        spontaneousQuestBranche = spontaneousQuestBranches.ElementAtOrDefault((int)Clock.GameTime % 2);
        timerTime = timeBeforQuestRun;
        if (probability < 0) probability = 1;
    }

    /// <summary>A branch for which nothing is left to offer is given up.</summary>
    public void RandomiseTheRewards()
    {
        if (spontaneousQuestBranche is not { } branch)
        {
            (rewardItemWeapon, rewardItemCar) = (takeRandomItemFromArray(bunchOfWeaponRewards), takeRandomItemFromArray(bunchOfVehicleRewards));
            return;
        }
        List<QuestNodeBuyItem> offers = [];
        branch.FindAllBelow(offers);
        foreach (var offer in offers)
        {
            bool isCar = offer.BuyItemReward.rewardIsACarNotAWeapon;
            var item = takeRandomItemFromArray(isCar ? bunchOfVehicleRewards : bunchOfWeaponRewards);
            if (isCar) rewardItemCar = item;
            else rewardItemWeapon = item;
            if (item == null) spontaneousQuestBranche = null;
        }
    }

    /// <summary>The last one comes only when he owns all others.</summary>
    public GameItem? takeRandomItemFromArray(GameItem[] arrayGameItems)
    {
        if (arrayGameItems.Length == 0) return null;
        var shop = ShopManager.Instance!;
        var picked = arrayGameItems[World.Random.Below(0, arrayGameItems.Length - 1)];
        return shop.BoughtAlredy(picked) ? Array.Find(arrayGameItems, item => !shop.BoughtAlredy(item)) : picked;
    }

    // ---- the vehicle that he may try -----------------------------------------------------------------------------------

    public void SummonCar(Vector3 position)
    {
        HideTheCar();
        if (rewardItemCar is not GameItemVehicle item) return;
        // Its nose points to the road on which it will leave, not to the door behind it.
        var road = TrafficManager.InstanceExists ? TrafficManager.Instance.FindClosestRoadPointFullSearch(position) : null;
        var way = road != null ? road.Point - position : Vector3.UnitZ;
        questCar = PoolManager.Instance.GetFromPool(item.VehiclePrefab, position, Rotations.About(Vector3.UnitY, Angles.Heading(way)));
        PoolManager.Instance.AddBeforeReturnEvent(questCar, gone =>         // the city clears away what nobody sees, and uses it again
        {
            if (questCar == gone) questCar = null;
        });
    }

    /// <summary>Nobody loses the seat on which he sits, or is carried off with a car that he is just getting out of.</summary>
    public void HideTheCar()
    {
        const float beside = 8;             // metres
        var riding = PlayerInteractionsManager.Instance;
        bool isHis = questCar != null && (riding.Player.Object.IsWithin(questCar)
            || riding.LastDrivableVehicle?.Object == questCar && Vector3.Distance(riding.GetPlayerPosition(), questCar.Transform.Position) < beside);
        if (questCar != null && !isHis) PoolManager.Instance.ReturnToPool(questCar);
        questCar = null;
    }
}
