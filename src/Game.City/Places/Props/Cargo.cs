namespace Game.GlobalComponent;

/// <summary>
/// Containers and the trees of parks: thousands of boxes that share an object and stand as fast as walls, until something heavy enough runs into
/// one. From then on it is a prop like others, with all that stood on it.
/// </summary>
public sealed class Cargo : Component
{
    const float SamePlace = 1;              // metres

    readonly Dictionary<Collider, (PdoConfiguration Family, Func<SceneObject> AsProp)> standing = [];

    /// <param name="asProp">The same thing, as an object of its own. Boxes that share it are one thing.</param>
    public void Add(BoxCollider box, PdoConfiguration family, Func<SceneObject> asProp) => standing.Add(box, (family, asProp));

    /// <summary>Nothing if it is a wall after all.</summary>
    public PdoConfiguration? FamilyOf(Collider hit) => standing.GetValueOrDefault(hit).Family;

    /// <summary>Nothing if it is a wall after all.</summary>
    public PseudoDynamicObject? Loosen(Collider hit)
    {
        if (hit is not BoxCollider below || !standing.TryGetValue(hit, out var thing)) return null;
        PseudoDynamicObject? found = null;
        foreach (var (collider, (_, asProp)) in standing)
        {
            bool isPart = asProp == thing.AsProp;
            var way = ((BoxCollider)collider).Centre - below.Centre;
            if (!isPart && (way.Y < 0 || way.Level.Length() > SamePlace)) continue;
            standing.Remove(collider);
            collider.IsOn = false;
            if (isPart && found != null) continue;
            var prop = asProp();
            Object.Parent!.Add(prop);
            prop.Get<PseudoDynamicObject>().ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
            if (isPart) found = prop.Get<PseudoDynamicObject>();
        }
        return found;
    }
}
