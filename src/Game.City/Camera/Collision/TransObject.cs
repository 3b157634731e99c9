namespace Game.Character;

/// <summary>Something that the camera looks through. The opacity is its own, so its neighbours of the same make stay whole.</summary>
sealed class TransObject(SceneObject item, float alpha, float least)
{
    public readonly float originalAlpha = alpha;
    public float least = least;         // opacity that it gets
    public bool fadeIn = true;
    public float fadeoutTimer;          // seconds since it was last in the way
    public float fadeVelocity;

    public SceneObject Object => item;
}
