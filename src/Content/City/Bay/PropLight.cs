namespace RooftopRedline.Content;

/// <summary>Shines on a prop without being part of it, and is out while that is down.</summary>
/// <param name="prop">Where that stands.</param>
sealed class PropLight(Vector3 prop) : Component
{
    static readonly PerWorld<Dictionary<Vector3, PropLight>> all = new(static () => []);

    protected override void Created() => all.Value[prop] = this;

    /// <summary>The scene that comes may have put another one there.</summary>
    protected override void Destroyed()
    {
        if (all.Value.GetValueOrDefault(prop) == this) all.Value.Remove(prop);
    }

    public static void Show(Vector3 prop, bool isOn)
    {
        if (all.Value.TryGetValue(prop, out var light)) light.Object.IsOn = isOn;
    }
}
