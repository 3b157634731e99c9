namespace Game.GlobalComponent;

/// <summary>
/// Boxes among walls that stand as fast as those, until something very heavy runs into them. From then on they are props like others, with all that
/// stood on them.
/// </summary>
public sealed class Cargo : Component
{
    const float SamePlace = 1;              // metres

    readonly Dictionary<Collider, Func<SceneObject>> standing = [];

    /// <param name="asProp">The same box, as an object of its own.</param>
    public void Add(BoxCollider box, Func<SceneObject> asProp) => standing.Add(box, asProp);

    /// <summary>Nothing if it is a wall after all.</summary>
    public PseudoDynamicObject? Loosen(Collider hit)
    {
        if (hit is not BoxCollider below || !standing.ContainsKey(hit)) return null;
        PseudoDynamicObject? found = null;
        foreach (var (collider, asProp) in standing)
        {
            var way = ((BoxCollider)collider).Centre - below.Centre;
            if (way.Y < 0 || way.Level.Length() > SamePlace) continue;
            standing.Remove(collider);
            collider.IsOn = false;
            var prop = asProp();
            Object.Parent!.Add(prop);
            prop.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
            if (collider == hit) found = prop.Get<PseudoDynamicObject>();
        }
        return found;
    }
}
