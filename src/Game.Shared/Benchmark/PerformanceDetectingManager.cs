namespace Game.GlobalComponent;

/// <summary>Sends the first run from the menu to the tests, before any panel opens.</summary>
[Order(-10)]
public sealed class PerformanceDetectingManager : Component
{
    public MenuPanelManager MenuPanelManager = null!;

    static readonly PerWorld<bool> isSkipped = new();

    /// <summary>Somebody has asked for the menu itself, in this run.</summary>
    public static bool IsSkipped
    {
        get => isSkipped.Value;
        set => isSkipped.Value = value;
    }

    protected override void Started()
    {
        if (IsSkipped || BaseProfile.ResolveValue(nameof(SystemSettingsList.PerformanceDetected), false)) return;
        MenuPanelManager.FirstOpen?.Object.IsOn = false;
        MenuPanelManager.FirstOpen = null;
        Object.Get<LoadSceneController>().Load();
    }
}
