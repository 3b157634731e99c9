namespace Game.Cars;

/// <summary>Decides whether everything below it throws shadows.</summary>
public sealed class MeshShadowEditor : Component
{
    public bool castShadows;
    public bool callManually;               // does nothing until it is told to

    protected override void Created()
    {
        if (!callManually) EditRenderers();
    }

    public void EditRenderers()
    {
        var renderers = new List<Renderer>();
        Object.FindAllBelow(renderers);
        foreach (var renderer in renderers) renderer.CastsShadow = castShadows;
    }
}
