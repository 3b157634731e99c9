namespace Game.Traffic;

/// <summary>Now and then cars come that stand up and fight. After each wave there is a long pause, unless the hero goes where they live.</summary>
public sealed partial class TrafficManager
{
    const float FastSpawnCooldown = 1;                  // seconds

    public Template? TransformerAutopilotPrefab;
    public Template[] TransformerVehiclesPrefab = [];
    public float TransformerSpawnCooldown;              // seconds between waves; below 1 they only come in fast-spawn areas

    int currentTransformersCount, sentInWave;
    double lastTransformerSpawnTime;
    float deffTransformerSpawnTime;

    /// <summary>Cars and robots together.</summary>
    public static int TransformersMaxCount => 3;

    public void TakeTransformerVehicleSlot() => currentTransformersCount++;
    public void FreeTransformerVehicleSlot() => currentTransformersCount--;

    public void ResetTransformersSpawnTime() => lastTransformerSpawnTime = Clock.GameTime;

    public void UpdateTransformerSpawnRate() => TransformerSpawnCooldown = FastSpawnArea.PlayerInArea ? FastSpawnCooldown : deffTransformerSpawnTime;

    bool IsTransformerDue => TransformerVehiclesPrefab.Length > 0 && currentTransformersCount < TransformersMaxCount
        && (FastSpawnArea.PlayerInArea || deffTransformerSpawnTime >= 1 && Clock.GameTime - lastTransformerSpawnTime > TransformerSpawnCooldown);

    /// <summary>Reading so many parts takes longer than a picture may, so it's done while the scene loads.</summary>
    static void Prepare(Template car)
    {
        PoolManager.Instance.InitPoolingPrefab(car);
        if (car.Prototype.Find<CarTransformer>()?.NPCRobotPrefab is { } robot) PoolManager.Instance.InitPoolingPrefab(robot);
    }

    /// <summary>Nobody sits in it, and it is as strong as the robot that it will be.</summary>
    void SendTransformer(DrivableVehicle car, Template template, Faction faction)
    {
        var status = car.GetVehicleStatus();
        status.Faction = faction;
        status.Health.Setup();
        var autopilot = Seat<TransformerAutopilot>(car, template);
        TakeTransformerVehicleSlot();
        PoolManager.Instance.AddBeforeReturnEvent(autopilot, _ =>
        {
            FreeTransformerVehicleSlot();
            autopilot.DeInit();
        });
        autopilot.InitChase(car.MainRigidbody);
        // Whoever beats them one by one has earned the pause as well.
        if (++sentInWave < TransformersMaxCount && currentTransformersCount < TransformersMaxCount) return;
        sentInWave = 0;
        ResetTransformersSpawnTime();
    }
}
