namespace Game.Cars;

/// <summary>One market serves the whole car game, whatever scene it is opened in. It closes with that scene.</summary>
public sealed class MarketParent : Component
{
    protected override void Created() => Object.OutliveScenes();

    protected override void SceneLoaded(LoadedScene scene) => Object.IsOn = false;
}
