namespace Game.GlobalComponent;

/// <summary>A panel within a `SubPanelsController`, which alone switches it.</summary>
public class SubPanel : ControlPanel;
