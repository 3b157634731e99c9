namespace Game.GlobalComponent;

/// <summary>All objects of one template: those in use are only counted, the others wait below a holder.</summary>
sealed class Pool(Template prefab, SceneObject wrapper)
{
    public const int MaximumCount = 100;

    public readonly List<SceneObject> Vacant = [];
    public int ItemsInUse;
    public int ToFillCount;                 // objects that are still to be made in advance

    public Template Prefab => prefab;

    public bool IsFull => ItemsInUse + Vacant.Count >= MaximumCount;

    /// <summary>Its components are created now, and must not be heard or seen.</summary>
    public void Make()
    {
        var made = prefab.Build();
        wrapper.Add(made);
        Vacant.Add(made);
        made.IsOn = false;
    }

    public void Park(SceneObject item)
    {
        item.SetParent(wrapper, keepWorldPose: false);
        Vacant.Add(item);
    }
}
