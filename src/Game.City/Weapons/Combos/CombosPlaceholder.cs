/// <summary>Holds rewards for combos, wherever they were laid out, and brings them to those who count.</summary>
public sealed class CombosPlaceholder : Component
{
    protected override void Started() => Object.SetParent(ComboManager.Instance?.Object);
}
