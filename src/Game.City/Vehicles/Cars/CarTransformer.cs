/// <summary>Marks a car of the city that is a robot in disguise.</summary>
public sealed class CarTransformer : Component
{
    public Template? NPCRobotPrefab;

    /// <summary>It is as strong as the robot.</summary>
    protected override void Created()
    {
        if (NPCRobotPrefab?.Prototype.Find<BaseStatusNPC>() is not { } robot || Object.FindBelow<VehicleStatus>() is not { } status) return;
        status.Health = new() { Name = robot.Health.Name, Max = robot.Health.Max };
        status.Defence.Set(robot.Defence);
        status.ExperienceForAKill = robot.ExperienceForAKill;
    }
}
