namespace Game.GlobalComponent;

/// <summary>An axis that the buttons of a panel set.</summary>
public sealed class ControlButtonManager : Component
{
    public string AxisName = "Vertical";

    InputAxis? axis;

    protected override void Enabled() => World.Input.Registry.Add(axis = new(AxisName));
    protected override void Disabled() => World.Input.Registry.RemoveAxis(AxisName);

    public void SetAxis(float value) => axis?.Value = value;
}
