namespace Game.Vehicle;

/// <summary>
/// How he climbs out. He stands beside the vehicle from the beginning, where nothing is in his way; what one sees of him starts in the seat
/// and is led there by his movement.
/// </summary>
public sealed partial class DummyDriver
{
    const float Arriving = 0.6f;            // share of the way after which he makes up for what the movement leaves open

    Vector3 wayOut;                         // of his bones, seen from where he stands

    /// <summary>Until he is out he belongs to the vehicle, and nothing pushes him.</summary>
    void Hold(BaseNPC npc, bool force)
    {
        npc.Object.SetParent(vehicle.Object);
        SetFree(npc, false);
        var pools = PoolManager.Instance;
        pools.AddBeforeReturnEvent(npc, _ => Release(npc));
        pools.AddBeforeReturnEvent(vehicle, _ =>
        {
            if (npc.Object.Parent == vehicle.Object) pools.ReturnToPool(npc);
        });
        npc.ChangeController(NPCControllerType.Smart, out var controller);
        if (controller is SmartHumanoidController fighter)
        {
            fighter.AnimationController.StartInCar(vehicle.GetVehicleType(), force, DriverDead);
            fighter.WeaponController.HideWeapon();
            fighter.IsOn = false;
        }
        wayOut = npc.Transform.ToLocal((vehicle.VehiclePoints.DriverPosition ?? vehicle.Transform).Position);
        npc.NPCAnimator.Moving = (way, _) => wayOut += Vector3.Transform(way, Quaternion.Conjugate(npc.Transform.Rotation));
        LeadOut(npc, 0);
    }

    void LeadOut(BaseNPC npc, float share)
        => BonesOf(npc).LocalPosition = wayOut * Math.Clamp((1 - share) / (1 - Arriving), 0, 1);

    void Release(BaseNPC npc)
    {
        if (npc.NPCAnimator.Moving == null) return;
        npc.NPCAnimator.Moving = null;
        BonesOf(npc).LocalPosition = Vector3.Zero;
        if (npc.Object.Parent == vehicle.Object) npc.Object.SetParent(TrafficManager.Instance.Object);
        SetFree(npc, true);
        if (npc.CurrentController is not SmartHumanoidController fighter) return;
        fighter.WeaponController.ShowWeapon();
        fighter.IsOn = true;
    }

    static Transform BonesOf(BaseNPC npc) => npc.Object.Child("metarig")!.Transform;

    static void SetFree(BaseNPC npc, bool isFree)
    {
        npc.NPCRigidbody.IsKinematic = !isFree;
        npc.Object.Get<Collider>().IsOn = isFree;
        npc.Object.Find<Walker>()?.IsOn = isFree;
    }
}
