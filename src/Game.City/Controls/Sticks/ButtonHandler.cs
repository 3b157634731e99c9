namespace Game.GlobalComponent;

/// <summary>Lets any element of a panel hold named buttons.</summary>
public sealed class ButtonHandler : Component
{
    public void SetDownState(string name) => World.Input.Registry.Press(name);
    public void SetUpState(string name) => World.Input.Registry.Release(name);
}
