/*
 * Walks the tree once, on creation or, with `useStart`, at start; `callManually` leaves it to
 * callers of `EditLayers`.
 */
namespace Game.Cars;

/// <summary>Puts everything below its object on another layer.</summary>
public sealed class LayerEditor : Component
{
    public bool useStart, callManually;
    public int layerNo;

    protected override void Created()
    {
        if (!callManually && !useStart) EditLayers();
    }

    protected override void Started()
    {
        if (!callManually && useStart) EditLayers();
    }

    public void EditLayers() => Edit(Object);

    /// <summary>
    /// Sets children only, never `above` itself, so the object that carries this keeps its layer.
    /// </summary>
    void Edit(SceneObject above)
    {
        foreach (var child in above.Children)
        {
            child.Layer = layerNo;
            Edit(child);
        }
    }
}
