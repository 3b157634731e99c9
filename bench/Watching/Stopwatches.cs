using System.Diagnostics;
using Game.Character;

namespace RooftopRedline.Bench;

/// <summary>What the camera costs in a picture: one looks at the clock right before it, the other right after it.</summary>
sealed class Stopwatches
{
    const float Undisturbed = 0.95f;        // of the pictures; in the others the machine had something else to do

    [Order(CameraManager.Last - 1)]
    sealed class Before : Component
    {
        public long Began;

        protected internal override void Step() => Began = Stopwatch.GetTimestamp();
        protected internal override void Late() => Began = Stopwatch.GetTimestamp();
    }

    [Order(CameraManager.Last + 1)]
    sealed class After(Before before) : Component
    {
        public long Took;

        protected internal override void Step() => Took += Stopwatch.GetTimestamp() - before.Began;
        protected internal override void Late() => Took += Stopwatch.GetTimestamp() - before.Began;
    }

    readonly After after;
    readonly List<long> costs = [];

    public Stopwatches(World world)
    {
        var before = new Before();
        world.Add(new SceneObject("Stopwatches") { before, (after = new(before)) });
    }

    public void Read()
    {
        costs.Add(after.Took);
        after.Took = 0;
    }

    /// <summary>Microseconds.</summary>
    public double Cost => costs.Count == 0 ? 0 : costs.Order().Take((int)MathF.Ceiling(costs.Count * Undisturbed)).Average() * 1e6 / Stopwatch.Frequency;
}
