/*
 * Keeps a map from control type to panel and remembers which panel is active. Created fills the
 * map and opens the first panel; from then on SwitchPanel closes the active one and opens the
 * next. SwitchSubPanel goes on from there to choose a part within the panel.
 */
namespace Game.GlobalComponent;

/// <summary>Shows one touch panel at a time: the hero's, or that of what he drives.</summary>
public sealed class ControlsPanelManager : Component
{
    const string Place = "UI/Canvas/Game/Controls";

    static readonly PerWorld<ControlsPanelManager?> instance = new();

    readonly Dictionary<ControlsType, ControlPanel> panels = [];
    readonly List<ControlPanel> found = [];
    ControlPanel activePanel = null!;
    MenuPanelManager? panelManager;

    public static ControlsPanelManager Instance
    {
        get
        {
            // Finds the manager by its path if it is asked for before Created has run, or after
            // the kept one has died.
            if (!instance.Value.IsAlive) instance.Value = World.Current.Find(Place)?.Find<ControlsPanelManager>();
            return instance.Value!;
        }
    }

    MenuPanelManager PanelManager => panelManager ??= Object.Get<MenuPanelManager>();

    protected override void Created()
    {
        instance.Value = this;
        SetUpPanels();
        activePanel = GetControlPanel(PanelManager);
        activePanel.OnOpen();
    }

    public void SetUpPanels()
    {
        panels.Clear();
        found.Clear();
        Object.FindAllBelow(found, alsoInactive: true);
        // Add throws if two panels share a type. Sub-panels stay out, since their controller
        // switches them.
        foreach (var panel in found)
            if (panel is not SubPanel) panels.Add(panel.GetPanelType(), panel);
    }

    public Transform GetControlPanel(ControlsType type)
    {
        SetUpPanels();
        return panels[type].Transform;
    }

    /// <summary>The panel that a chain of panel managers opens first.</summary>
    public ControlPanel GetControlPanel(MenuPanelManager manager)
    {
        // Goes down from manager to manager: if the first one opens an object that has only
        // another manager, that one's FirstOpen is tried next. With neither, next is null and the
        // loop ends in the exception.
        for (var next = manager; next != null;)
        {
            var first = next.FirstOpen!.Object;
            if (first.Find<ControlPanel>() is { } panel) return panel;
            next = first.Find<MenuPanelManager>();
            if (next == null) World.Log.Warning($"{first} needs a control panel or a menu panel manager.", first);
        }
        throw new ArgumentException("Can't find ControlPanel component or MenuPanelManager");
    }

    public void SwitchPanel(ControlsType type)
    {
        var panel = panels[type];
        // Asking for the open panel again does nothing, so its OnOpen isn't repeated. A type
        // missing from the map has already thrown above.
        if (!panel.IsAlive || panel == activePanel) return;
        activePanel.OnClose();
        PanelManager.OpenPanel(panel.GetPanelAnimator());
        panel.OnOpen();
        activePanel = panel;
    }

    public void SwitchSubPanel(ControlsType type, int index)
    {
        SwitchPanel(type);
        // Reached even if the panel was open already, so the part can change by itself.
        if (activePanel is SubPanelsController parts) parts.OnOpen(index);
    }
}
