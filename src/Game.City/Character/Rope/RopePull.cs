namespace Game.Character.CharacterController;

/// <summary>What happens to the thing at the end of the rope: people fall, loose things and vehicles come flying.</summary>
sealed class RopePull(HitEntity puller)
{
    const float People = 6, Vehicles = 1.5f;            // times the pull
    const int MostParents = 20;

    public float dragVerticalSpeedComponent = 5;        // metres per second upwards

    /// <summary>Strongest for what is 50 metres away, nothing from 99 on.</summary>
    public static float ForceScale(float distance) => MathF.Max(0, -0.01f * distance * distance + distance - 1);

    /// <summary>An awning or a cornice stays where it is, and he would pull at it in vain.</summary>
    public static bool Moves(SceneObject thing) => thing.Find<PseudoDynamicObject>() != null || thing.FindAbove<Body>() != null;

    /// <param name="thing">The object that was hit.</param>
    /// <param name="offset">From there to the end of the rope.</param>
    /// <param name="way">From the hero to the end of the rope, one metre long.</param>
    public void Drag(SceneObject thing, Vector3 offset, Vector3 way, float distance)
    {
        var pull = -way * ForceScale(distance);
        if (thing.Find<PseudoDynamicObject>() is { } prop)
        {
            prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
            if (prop.OwnBody is { } own) Hurl(own, pull + Vector3.UnitY * dragVerticalSpeedComponent, offset);
        }
        else if (thing.Find<Human>() is { } human)
        {
            human.ReplaceOnRagdoll(canWakeUp: true, out var ragdoll, isDrowning: false);
            Throw(ragdoll.Get<Ragdoll>().Hips, pull);
        }
        else if ((thing.Find<HumanoidStatusNPC>() ?? thing.Find<BodyPartDamageReciever>()?.RerouteEntity as HumanoidStatusNPC) is { } person)
        {
            if (!person.Ragdollable) return;
            person.Provoke(puller);
            person.LastHitOwner = puller;               // if he breaks his neck
            person.ReplaceOnRagdoll(person.Health.Current, out var ragdoll);
            if (ragdoll != null) Throw(ragdoll.Get<Ragdoll>().Hips, pull);
        }
        else if (thing.Layer == Layers.SmallDynamic && thing.Find<Body>() is { } loose) Throw(HipsAbove(thing) ?? loose, pull);
        else if (thing.FindAbove<Body>() is { } body) PullVehicle(body, offset, pull);
    }

    void Throw(Body body, Vector3 pull) => Hurl(body, pull * People + Vector3.UnitY * dragVerticalSpeedComponent * People, Vector3.Zero);

    static void Hurl(Body body, Vector3 speed, Vector3 offset)
    {
        body.Velocity = Vector3.Zero;
        body.AddAt(Push.Impulse, speed * body.Mass, body.Transform.Position + offset);      // by its mass, or long things would whirl
    }

    /// <summary>Who lies on the ground is pulled by his hips, and doesn't get up meanwhile.</summary>
    static Body? HipsAbove(SceneObject bone)
    {
        var hips = bone;
        for (int i = 0; i < MostParents && hips != null && hips.Name != "hips"; i++) hips = hips.Parent;
        if (hips is not { Name: "hips" } || hips.Find<Body>() is not { } body) return null;
        if (hips.FindBelow<RagdollWakeUper>() is { CurrentState: not RagdollState.Ragdolled } waker) waker.SetRagdollWakeUpStatus(false);
        return body;
    }

    void PullVehicle(Body body, Vector3 offset, Vector3 pull)
    {
        if (body.Object.Find<WheelSet>() is { } wheels)
            foreach (var wheel in wheels.Wheels) wheel.BrakeTorque = 0;
        if (body.Object.Find<DrivableMotorcycle>() is { DummyDriver: { HaveDriver: true } rider })
        {
            body.IsRollLocked = false;
            rider.DropRagdoll(puller, body.Transform.Up, canWakeUp: false, isOnWater: false, waterHight: 0);
        }
        Hurl(body, pull * Vehicles + Vector3.UnitY * dragVerticalSpeedComponent, offset);
    }
}
