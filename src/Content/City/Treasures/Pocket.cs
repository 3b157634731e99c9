namespace RooftopRedline.Content;

/// <summary>Shows how it is taken, once it is.</summary>
public sealed class Pocket : Component, IInitable
{
    public required Template Taken;
    public float Height;                        // metres above its place

    public void Init() { }

    public void DeInit()
    {
        if (PickUpManager.InstanceExists && PickUpManager.Instance.PickupWasTaked(Object.Get<PickUp>()))
            PoolManager.Instance.GetFromPool(Taken, Transform.Position + Vector3.UnitY * Height, Quaternion.Identity);
    }
}
