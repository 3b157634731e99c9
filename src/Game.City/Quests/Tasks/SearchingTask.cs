namespace Game.GlobalComponent.Qwest;

/// <summary>A task that looks for people or things, over which signs float until it ends.</summary>
public abstract class SearchingTask : BaseTask
{
    public SceneObject? searchGo;

    public override void Finished()
    {
        searchGo?.Destroy();
        searchGo = null;
        base.Finished();
    }
}
