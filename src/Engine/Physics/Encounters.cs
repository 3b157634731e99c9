using System.Reflection;
using System.Runtime.CompilerServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;

namespace RooftopRedline.Engine;

/// <summary>
/// Lets those whose boxes overlap meet in the order of their age. The library would do it in the order of a table that is another one in every
/// process, and whoever meets first is woken first and gets another place in its tree: some minutes later an explosion reaches people in
/// another order, and the same seed is another game.
/// </summary>
sealed class Encounters
{
    static readonly Comparison<(RigidBodyShape Older, RigidBodyShape Younger)> byAge = static (one, other) => one.Older == other.Older
        ? one.Younger.ShapeId.CompareTo(other.Younger.ShapeId) : one.Older.ShapeId.CompareTo(other.Older.ShapeId);

    /// <summary>
    /// For overlapping pairs, of which a busy street has 200. The library reads all places twice in a step, taken or not, and would begin with
    /// 16,384. When half of them are taken it makes more by itself.
    /// </summary>
    const int Places = 2048;

    readonly DynamicTree tree;
    readonly Action<IDynamicTreeProxy, IDynamicTreeProxy> meet, consider;
    readonly List<(RigidBodyShape Older, RigidBodyShape Younger)> waiting = [];

    public Encounters(Jitter2.World library)
    {
        (tree, consider) = (library.DynamicTree, Consider);
        ref var own = ref Meeting(library);
        (meet, own) = (own, static (_, _) => { });          // when its turn comes, all have met
        library.PreStep += _ => LetAllMeet();
        MakeSmall(tree);
    }

    void LetAllMeet()
    {
        tree.EnumerateOverlaps(consider);
        waiting.Sort(byAge);
        foreach (var (older, younger) in waiting) meet(older, younger);
        waiting.Clear();
    }

    void Consider(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var (older, younger) = ((RigidBodyShape)one, (RigidBodyShape)other);
        if (((IColliderShape)one).Collider.IsTrigger || ((IColliderShape)other).Collider.IsTrigger) meet(one, other);    // triggers sort for themselves
        else if (older.RigidBody.IsActive || younger.RigidBody.IsActive)
            waiting.Add(older.ShapeId < younger.ShapeId ? (older, younger) : (younger, older));
    }

    // The library has no public place for either.

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "detect")]
    static extern ref Action<IDynamicTreeProxy, IDynamicTreeProxy> Meeting(Jitter2.World library);

    static void MakeSmall(DynamicTree tree)
    {
        const BindingFlags hidden = BindingFlags.Instance | BindingFlags.NonPublic;
        object pairs = typeof(DynamicTree).GetField("potentialPairs", hidden)!.GetValue(tree)!;
        pairs.GetType().GetMethod("Resize", hidden)!.Invoke(pairs, [Places]);
    }
}
