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
    /// <summary>With the numbers of both, or sorting would look them up again and again.</summary>
    readonly record struct Pair(ulong First, ulong Second, RigidBodyShape Older, RigidBodyShape Younger);

    static readonly Comparison<Pair> byAge = static (one, other)
        => one.First == other.First ? one.Second.CompareTo(other.Second) : one.First.CompareTo(other.First);

    /// <summary>
    /// For overlapping pairs, of which a busy street has 200. The library reads all places twice in a step, taken or not, and would begin with
    /// 16,384. When half of them are taken it makes more by itself.
    /// </summary>
    const int Places = 2048;

    readonly DynamicTree tree;
    readonly Action<IDynamicTreeProxy, IDynamicTreeProxy> meet, consider;
    readonly List<Pair> waiting = [];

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
        foreach (var pair in waiting) meet(pair.Older, pair.Younger);
        waiting.Clear();
    }

    void Consider(IDynamicTreeProxy one, IDynamicTreeProxy other)
    {
        var (older, younger) = ((RigidBodyShape)one, (RigidBodyShape)other);
        if (older.ShapeId > younger.ShapeId) (older, younger) = (younger, older);
        var (first, second) = (((IColliderShape)older).Collider, ((IColliderShape)younger).Collider);
        if (first.IsTrigger || second.IsTrigger) meet(one, other);          // triggers sort for themselves
        else if (IsUnderfoot(older, first, second) || IsUnderfoot(younger, second, first)) return;
        else if (older.RigidBody.IsActive || younger.RigidBody.IsActive)
            waiting.Add(new(older.ShapeId, younger.ShapeId, older, younger));
    }

    /// <summary>A crowd would otherwise press its soles on the ground in every step, which is a fifth of a city's whole work.</summary>
    static bool IsUnderfoot(RigidBodyShape ground, Collider solid, Collider walker)
        => walker.HeldAbove > ground.WorldBoundingBox.Max.Y && solid.Body == null;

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
