using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>The panel of a vehicle with a gun that takes its time. The gun finds the panel by its class.</summary>
public abstract class GunPanel<T> : VehicleControlPanel where T : GunPanel<T>
{
    public Picture ReloadIndicator = null!;

    static readonly PerWorld<T?> instance = new();

    public static T Instance => instance.Needed;

    protected override void Created() => instance.Value = (T)this;
}
