/// <summary>Loading leaves as much memory behind as the scene takes, and the scene before it what only it has used.</summary>
public sealed class TidyAfterLoading : Component
{
    protected override void SceneLoaded(LoadedScene scene)
    {
        if (!scene.IsOnTop && World.Outside.IsAlone) StartRoutine(Tidy());
    }

    IEnumerator<Wait> Tidy()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;        // everybody has begun, and the first picture is there
        World.Assets.FreeUnused();
        GC.WaitForPendingFinalizers();      // they hold on to a third of it
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }
}
