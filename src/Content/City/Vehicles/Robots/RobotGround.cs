namespace RooftopRedline.Content;

/// <summary>
/// By the machine at the quarry, which one may need then, robots come one after the other. Whoever has been sent there to walk that machine somewhere
/// is left in peace.
/// </summary>
sealed class RobotGround : Component
{
    const string Quest = "DustAndIron";
    const float Period = 0.5f;                  // seconds
    const float Range = 28;                     // metres

    readonly SceneObject ground = new("Ground", layer: Layers.Places) { new SphereCollider(Range) { IsTrigger = true }, new FastSpawnArea() };

    protected override void Created() => Object.Add(ground);

    protected override void Started() => Every(Period, () => ground.IsOn = !GameEventManager.IsHere || GameEventManager.Instance.MarkedQwest?.Name != Quest);
}
