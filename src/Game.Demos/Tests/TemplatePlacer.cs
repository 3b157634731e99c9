/// <summary>Shows what will stand at places that fill themselves only in play.</summary>
public sealed class TemplatePlacer : Component
{
    public Template? Prefab;                // for places that don't know better
    public SceneObject[] Holders = [];

    readonly List<SceneObject> lastCreated = [];
    bool holdersEnabled = true;

    public void SetMeUp()
    {
        lastCreated.Clear();
        // Prefab steps in only where a holder has no respawner. A respawner without a template
        // leaves its holder empty.
        foreach (var holder in Holders)
            if ((holder.Find<ObjectRespawner>() is { } respawner ? respawner.ObjectPrefab : Prefab) is { } template)
                lastCreated.Add(World.Instantiate(template, holder.Transform.Position, holder.Transform.Rotation, holder));
    }

    public void DeleteLastCreated()
    {
        // A copy may have been destroyed by other means since it was made, so condemned ones are
        // passed over.
        foreach (var copy in lastCreated)
            if (!copy.IsCondemned) copy.DestroyNow();
        lastCreated.Clear();
    }

    public void ActivateHolder()
    {
        // The first call switches off. Holders all get the same state, even if they differed
        // before.
        holdersEnabled ^= true;
        foreach (var holder in Holders) holder.IsOn = holdersEnabled;
    }
}
