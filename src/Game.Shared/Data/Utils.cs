namespace Game.GlobalComponent;

public static class Utils
{
    /// <summary>Gives a tree the local poses of another one like it. Children match by place and name, or else by name.</summary>
    public static void CopyTransforms(SceneObject ethalon, SceneObject subject)
    {
        subject.Transform.PlaceLocally(ethalon.Transform.LocalPosition, ethalon.Transform.LocalRotation);
        subject.Transform.LocalScale = ethalon.Transform.LocalScale;
        for (int i = 0; i < ethalon.Children.Count; i++)
        {
            var child = ethalon.Children[i];
            var twin = i < subject.Children.Count && subject.Children[i].Name == child.Name ? subject.Children[i] : subject.Child(child.Name);
            if (twin != null) CopyTransforms(child, twin);
        }
    }
}
