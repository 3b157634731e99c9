namespace Game.Cars;

/// <summary>Shows the current car as a plain model in a place of its own.</summary>
public sealed class PerformanceManager : Component
{
    public SceneObject carPosition = null!;

    protected override void Created() => CarAssembly.CreateCarForMenu(carPosition.Transform, true);
}
