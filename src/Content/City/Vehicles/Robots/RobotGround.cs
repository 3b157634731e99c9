namespace RooftopRedline.Content;

/// <summary>
/// By the machine at the quarry, which one may need then, robots come one after the other. Whoever has been sent there to walk that machine somewhere
/// is left in peace, and so is for a while whoever comes up from an old machine: there people clap, and he has hardly any health left.
/// </summary>
sealed class RobotGround : Component
{
    const string Quest = "DustAndIron";
    const float Period = 0.5f;                  // seconds
    const float Range = 28;                     // metres
    const float Feast = 60;                     // seconds

    readonly SceneObject ground = new("Ground", layer: Layers.Places) { new SphereCollider(Range) { IsTrigger = true }, new FastSpawnArea() };

    double returnsAt;

    protected override void Created() => Object.Add(ground);

    protected override void Started()
    {
        Object.Add(new GameEventListener { Event = MissionServices.Manager.OnMissionEnded, Response = () => returnsAt = Clock.GameTime + Feast });
        Every(Period, () => ground.IsOn = Clock.GameTime >= returnsAt && (!GameEventManager.IsHere || GameEventManager.Instance.MarkedQwest?.Name != Quest));
    }
}
