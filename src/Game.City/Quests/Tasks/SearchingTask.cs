namespace Game.GlobalComponent.Qwest;

/// <summary>A task that looks for people or things, over which signs float until it ends.</summary>
public abstract class SearchingTask : BaseTask
{
    public SceneObject? searchGo;

    /// <summary>To whoever stands beside the vehicle that he has to take, until he is on his way to its door.</summary>
    protected StepHint HowToGetIn => Riding.Player.MoveToCar ? default
        : AtHand(Key.E, Target?.Object.Find<DrivableVehicle>()?.GetVehicleType() is VehicleType.Bicycle or VehicleType.Motorbike ? "Get on" : "Get in");

    public override void Finished()
    {
        searchGo?.Destroy();
        searchGo = null;
        base.Finished();
    }
}
