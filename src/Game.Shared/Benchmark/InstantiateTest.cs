/*
 * Init works out the pace, Step makes objects until the wanted number is reached, and EndTesting
 * reports Result. Make queues what it creates in order of age, which is how it finds the oldest to
 * destroy.
 */
namespace Game.GlobalComponent;

/// <summary>Makes many objects and lets the oldest go. Its score only falls when one can't be made.</summary>
public sealed class InstantiateTest : PerformanceTest
{
    public Template[] InstantiateObjects = [];
    public SceneObject[] InstantiatePoints = [];
    public int MaxObjectOnScene = 20;
    public int InstantiateObjectsCount = 60;        // in all

    const float FailurePenalty = 10;

    readonly Queue<SceneObject> ObjectsInScene = [];
    float timer, Counter;
    int count;
    bool isInit;

    public override void Init()
    {
        (IsEnd, isInit, count) = (false, true, 0);
        timer = DetectingTime / InstantiateObjectsCount;
        // At least one for each step, more if steps are longer than the share of time for one
        // object: 0.6 seconds for 60 objects is 0.01 each, so a step of 0.02 makes 2.
        Counter = MathF.Max(1, Clock.StepLength / timer);
    }

    protected override void Step()
    {
        if (!isInit || IsEnd) return;
        if (timer <= 0)
            for (int attempts = (int)Counter; attempts > 0; attempts--) Make();
        timer -= Clock.StepLength;
        // Checked after the whole batch of a step, so a few more than the wanted number can be
        // made.
        if (count >= InstantiateObjectsCount) EndTesting();
    }

    void Make()
    {
        // One failure costs points instead of breaking off the test. The count rises only after an
        // object was made, so failed attempts aren't counted.
        try
        {
            var place = World.Random.Pick(InstantiatePoints).Transform;
            var made = World.Instantiate(World.Random.Pick(InstantiateObjects), place.Position, place.Rotation);
            made.Name = $"{count++}";
            ObjectsInScene.Enqueue(made);
            if (ObjectsInScene.Count > MaxObjectOnScene) ObjectsInScene.Dequeue().Destroy();
        }
        catch (Exception failure)
        {
            Result -= FailurePenalty;
            World.Log.Warning($"An object can't be made: {failure.Message}", Object);
        }
    }

    public override void EndTesting()
    {
        CallEndTestingEvent(Result, this);
        World.Log.Message($"{Object.Name} {Result}", Object);
    }
}
