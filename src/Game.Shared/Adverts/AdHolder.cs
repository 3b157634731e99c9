/// <summary>Carries all that has to do with adverts through the whole run. A second one goes at once.</summary>
[Order(-100)]
public sealed class AdHolder : Component
{
    static readonly PerWorld<AdHolder?> first = new();

    protected override void Created()
    {
        if (!first.KeepFirst(this)) return;
        Adverts.Service ??= Object.Find<IAdverts>();
    }

    /// <summary>The one that lasts, not one that is about to go.</summary>
    public bool IsFirst => first.Value == this;
}
