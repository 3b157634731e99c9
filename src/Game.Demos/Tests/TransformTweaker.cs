/*
 * Copies position, rotation and scale, as chosen, from one tree of transforms to another. Tweak
 * checks the settings and resets the counter, then Copy sets one pair and calls itself for
 * children whose names match.
 */
namespace Game.Tools;

/// <summary>Gives one tree of objects the poses of another one, by their names.</summary>
public sealed class TransformTweaker : Component
{
    public Transform? TargetTransform, ChangeableTransform;
    public bool recursive, copyLocalValue;
    public int howDeep;                     // one less than there may be objects whose children are visited
    public bool copyPosition, copyRotation, copyScale;

    /// <summary>
    /// Counts visits over the whole tree, not levels, as nothing lowers it on the way back. With
    /// howDeep at 2, three objects have their children visited.
    /// </summary>
    int counterDepth;

    public void Tweak()
    {
        if (TargetTransform == null || ChangeableTransform == null) World.Log.Warning("Not set target transform or changable transform", Object);
        else if (!copyPosition && !copyRotation && !copyScale)
            World.Log.Warning("At least one option should be selected in 'what to copy'", Object);
        else
        {
            counterDepth = 0;
            Copy(TargetTransform, ChangeableTransform);
        }
    }

    /// <summary>
    /// A parent is set before its children, since moving it later would carry along world positions
    /// they had already been given.
    /// </summary>
    void Copy(Transform from, Transform to)
    {
        if (copyPosition && copyLocalValue) to.LocalPosition = from.LocalPosition;
        else if (copyPosition) to.Position = from.Position;
        if (copyRotation && copyLocalValue) to.LocalRotation = from.LocalRotation;
        else if (copyRotation) to.Rotation = from.Rotation;
        if (copyScale) to.LocalScale = from.LocalScale;
        if (!recursive || counterDepth > howDeep) return;
        counterDepth++;
        // A child without a namesake on the other side is left out, with all that is below it.
        foreach (var child in to.Object.Children)
            if (from.Object.Child(child.Name) is { } twin) Copy(twin.Transform, child.Transform);
    }
}
