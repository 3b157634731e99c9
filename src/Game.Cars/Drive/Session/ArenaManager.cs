namespace Game.Cars;

/// <summary>All that a place needs where one only drives: the player's own car at its start.</summary>
[Order(-90)]
public sealed class ArenaManager : Component
{
    public SceneObject carPosition = null!;

    protected override void Created()
    {
        GameplayUtils.BeginRunning();
        TheManager.menu = false;
        CarAssembly.CreateCarForGamePlay(carPosition.Transform);
        TheManager.carKeeper.insideCameraTransform.IsOn = false;        // one sees it from outside only
    }
}
