namespace Game.GlobalComponent.Qwest;

/// <summary>Lets a search look around now and then, until its object goes.</summary>
public sealed class SearchProcessing : Component
{
    const float Period = 0.3f;                      // seconds

    public required ISeachProcess process;

    SlowUpdateProc updateProcess = null!;
    bool isInit;

    /// <summary>An object for the searches of one task, which destroys it when it is over.</summary>
    public static SceneObject Begin(BaseTask task, params ReadOnlySpan<ISeachProcess> searches)
    {
        var place = World.Current.Add(new SceneObject("SearchProcessing_" + task.GetType().Name));
        foreach (var search in searches) place.Add(new SearchProcessing { process = search }).Init();
        return place;
    }

    public void Init()
    {
        isInit = true;
        process.Initialize();
        updateProcess = new(process.Processing, Period);
    }

    protected override void Step()
    {
        if (isInit) updateProcess.ProceedOnFixedUpdate();
    }

    protected override void Destroyed()
    {
        if (isInit) process.Release();
    }
}
