/*
 * Supplies the looks of a car robot on foot. Standing gives the bare model, Changing a look with
 * its own animator, bones, sparks and dust that starts switched off, and Lying the fallen robot
 * with a fire on it. The last two get their dust through Steps, whose caller must put the returned
 * object into the scene beside the component.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>What one sees of a car that stands up: on its feet, on its way there, and fallen.</summary>
static class RobotModel
{
    const string Model = "Machines/transformer";

    /// <summary>
    /// It has neither animator nor bones of its own: Robots.Build puts both on the robot beside it.
    /// </summary>
    public static SceneObject Standing() => new("Look") { new MovingModel(Model) };

    /// <summary>Hidden until he changes.</summary>
    public static SceneObject Changing()
    {
        var steps = Steps(out var dust);
        // The same particles hang under the object Sparks below. PlaysAtOnce is off, so the burst
        // of 44 waits until it is told to play.
        steps.Sparks = new()
        {
            PlaysAtOnce = false, Rate = 0, Burst = 44, Spot = Spot.Spark,
            LifeTime = (0.25f, 0.7f), Speed = (3, 10), Size = (0.06f, 0.13f), Spread = 180,
            Area = new(2, 2, 1), Stretch = 0.03f, Pull = new(0, -9, 0), First = new(1, 0.7f, 0.2f), Last = new(1, 0.3f, 0.05f, 0),
        };
        return new("Change", isOn: false)
        {
            new Animator(RobotGraph.Clips.Skeleton, RobotGraph.Change) { MovesBody = false },
            new MovingModel(Model),
            RobotGraph.Clips.Skeleton.BuildBones(),
            steps, dust,
            new SceneObject("Sparks", position: new(0, 2, 0)) { steps.Sparks },
        };
    }

    public static readonly Template Lying = new("Robot lying", static () => new SceneObject("Robot lying")
    {
        new Animator(RobotGraph.Clips.Skeleton, RobotGraph.End) { MovesBody = false },
        new FallsAgain(),
        new MovingModel(Model),
        RobotGraph.Clips.Skeleton.BuildBones(),
        Steps(out var dust), dust,
        VehicleDamage.Fire(new(0, 0.5f, -1.4f), VehicleDamage.Upwards),
    });

    /// <summary>With a cloud that belongs beside it.</summary>
    public static HeavySteps Steps(out SceneObject dust)
    {
        // One cloud goes both into the dust object and to HeavySteps; with two, the steps would
        // hold particles that stand in no scene.
        var cloud = Blasts.Dust();
        dust = new SceneObject("Dust", position: new(0, 0.1f, 0), angles: VehicleDamage.Upwards) { cloud };
        return new() { Dust = cloud };
    }
}
