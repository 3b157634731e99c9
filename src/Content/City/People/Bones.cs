namespace RooftopRedline.Content;

static class Bones
{
    /// <summary>A bone, however deep. `FindNamed` looks only into what lives already.</summary>
    public static SceneObject Bone(this SceneObject skeleton, string name)
        => Find(skeleton, name) ?? throw new KeyNotFoundException($"{skeleton.Name} has no bone named {name}.");

    static SceneObject? Find(SceneObject above, string name)
    {
        if (above.Name == name) return above;
        foreach (var bone in above.Children)
            if (Find(bone, name) is { } found) return found;
        return null;
    }
}
