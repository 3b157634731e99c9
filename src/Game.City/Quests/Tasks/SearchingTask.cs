namespace Game.GlobalComponent.Qwest;

/// <summary>A task that looks for people or things, over which signs float until it ends.</summary>
public abstract class SearchingTask : BaseTask
{
    public SceneObject? searchGo;

    /// <summary>To whoever stands beside the vehicle that he has to take.</summary>
    protected string HowToGetIn => Target?.Object.Find<DrivableVehicle>()?.GetVehicleType() is VehicleType.Bicycle or VehicleType.Motorbike
        ? "Get on" : "Get in, beside its door";

    public override void Finished()
    {
        searchGo?.Destroy();
        searchGo = null;
        base.Finished();
    }
}
