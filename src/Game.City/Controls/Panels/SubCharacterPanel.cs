namespace Game.GlobalComponent;

/// <summary>The hero's controls on foot, or those in flight.</summary>
public sealed class SubCharacterPanel : SubPanel
{
    public override void OnOpen() => EnableSticks(true);
    public override void OnClose() => EnableSticks(false);
}
