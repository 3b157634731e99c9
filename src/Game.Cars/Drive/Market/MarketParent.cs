namespace Game.Cars;

/// <summary>One market serves the whole car game, whatever scene it is opened in.</summary>
public sealed class MarketParent : Component
{
    protected override void Created() => Object.OutliveScenes();
}
