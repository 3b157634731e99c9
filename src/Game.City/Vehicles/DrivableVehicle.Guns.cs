using System.Diagnostics.CodeAnalysis;

namespace Game.Vehicle;

public abstract partial class DrivableVehicle
{
    /// <summary>While the hero drives an armed one.</summary>
    public virtual IVehicleGuns? Guns => null;

    /// <summary>True when there are new ones, which still have to be given to their driver. Without a template it is unarmed.</summary>
    protected bool TakeGuns<T>([NotNullWhen(true)] ref T? guns, Template? template) where T : Component, IVehicleGuns
    {
        if (template == null || guns != null) return false;
        var taken = guns = PoolManager.Instance.GetFromPool<T>(template, Object);
        PoolManager.Instance.AddBeforeReturnEvent(taken, _ => taken.DeInit());
        return true;
    }

    protected static void ReturnGuns<T>(ref T? guns) where T : Component, IVehicleGuns
    {
        if (guns != null) PoolManager.Instance.ReturnToPool(guns);
        guns = null;
    }
}
