namespace Game.Cars;

static class Icons
{
    /// <summary>Upright in the world, whichever way the object looks.</summary>
    public static void AddIcon(this SceneObject item, string path)
    {
        if (item.World.Assets.Find<Template>(path) is { } icon) item.World.Instantiate(icon, item.Transform.Position, Quaternion.Identity, item);
        else item.World.Log.Warning($"{item.Path} has no marker, since there is no {path}.", item);
    }
}
