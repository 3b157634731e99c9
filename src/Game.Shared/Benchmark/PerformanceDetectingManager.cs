namespace Game.GlobalComponent;

/// <summary>Sends the first run to the tests.</summary>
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

    /// <summary>This computer hasn't been measured yet.</summary>
    public static bool IsDue => !IsSkipped && !BaseProfile.ResolveValue(nameof(SystemSettingsList.PerformanceDetected), false);

    protected override void Started()
    {
        if (!IsDue) return;
        MenuPanelManager.FirstOpen?.Object.IsOn = false;
        MenuPanelManager.FirstOpen = null;
        Object.Get<LoadSceneController>().Load();
    }
}
