/*
 * Takes the hero from his living body to a ragdoll and back again, and moves the camera along with
 * him. A deadly hit goes through `OnDie` to `OnDieAction`, which hands him over either to the
 * vehicle he sits in or to his own body and the `PlayerDieManager`. A fall that he survives ends
 * in `StandUpFrom`, a death in `Resurrect`, which has far more to restore. `currentRagdoll` tells
 * whether he is lying somewhere already.
 */
namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float LyingHead = 0.3f;           // metres above his hips
    /// <summary>
    /// Nearly a full turn each second, as a turn has 6.28 radians.
    /// </summary>
    const float Somersault = 6;             // radians per second

    public override void ReplaceOnRagdoll(bool canWakeUp, out SceneObject initRagdoll, bool isDrowning)
    {
        EffectManager.Instance?.Create<SprintShake>().Stop();
        FallsDeep = WillBeHurt = HasWallInReach = HasWallForHisLine = FliesTooFar = false;            // he has been
        DangerIndicator.Instance?.Deactivate();
        if (!animController.KeepFlyingAfterRagdoll) ResetMoveState();
        // Read before the base call puts the ragdoll in his place. Zero means no tumble: he can
        // wake up, drowns, stands on the ground or has no speed.
        var flight = canWakeUp || isDrowning || animController.AnimOnGround ? Vector3.Zero : rigidbody.Velocity;
        base.ReplaceOnRagdoll(canWakeUp, out initRagdoll, isDrowning);
        if (flight != Vector3.Zero) Tumble(initRagdoll, flight);
    }

    /// <summary>In the air nothing would bend his limbs: whoever dies in a leap would keep its pose.</summary>
    void Tumble(SceneObject ragdoll, Vector3 flight)
    {
        if (ragdoll.Find<Ragdoll>() is not { } limbs) return;
        var (hips, turn) = (limbs.Hips.Transform.Position, Transform.Right * Somersault);
        // All bones turn about the hips as one body. Upright, a bone 0.5 m above them gets 6 * 0.5
        // = 3 m/s on top of the flight, one as far below gets 3 m/s the other way.
        foreach (var bone in limbs.Bones) (bone.Velocity, bone.Spin) = (bone.Velocity + flight + Vector3.Cross(turn, bone.Transform.Position - hips), turn);
    }

    protected override void Watch(bool canWakeUp)
    {
        var camera = CameraManager.Instance;
        camera.SetCameraTarget(GetRagdollHips()!, LyingHead);
        // A fall changes only the settings of the current mode, which `StandUpFrom` sets back to
        // "Default"; death changes the mode itself, which `Resurrect` resets.
        if (canWakeUp) camera.GetCurrentCameraMode()?.SetCameraConfigMode("Ragdoll");
        else camera.SetMode(Modes2.Type.Dead, false);
    }

    public override void StandUpFrom(SceneObject ragdoll)
    {
        base.StandUpFrom(ragdoll);
        var camera = CameraManager.Instance;
        if (camera.GetCurrentCameraMode() != camera.ActivateModeOnStart) camera.ResetCameraMode();
        camera.SetCameraTarget(Transform);
        camera.GetCurrentCameraMode()?.SetCameraConfigMode("Default");
        ResetRotation();
        IsOn = true;
        animController.ResetCollisionNormal();
    }

    // ---- death ---------------------------------------------------------------------------------------------------------

    protected override void OnDie()
    {
        // A further hit on a dead hero ends here, so it doesn't raise `DiedEvent` again.
        if (!Dead) OnDieAction(notDie: false);
    }

    /// <summary>No kill is reported: the city doesn't earn anything by him. Who waits for his death hears of it.</summary>
    public void OnDieAction(bool notDie)
    {
        if (notDie) return;
        // Set before the event, so that whoever hears it finds him dead already.
        Dead = true;
        DiedEvent.Raise();
        if (PlayerInteractionsManager.Instance.inVehicle) PlayerInteractionsManager.Instance.DieInCar();
        else
        {
            DieAsBody();
            PlayerDieManager.Instance?.OnPlayerDie();
        }
        Transformer?.DeInit();
    }

    protected override void OnDieSpecific()
    {
        // After a hard landing he may be lying there when he dies: then that ragdoll learns of it
        // and no second one is made.
        if (currentRagdoll == null) ReplaceOnRagdoll(canWakeUp: false, IsSwiming);
        else currentRagdoll.FindBelow<RagdollWakeUper>()?.DeInitRagdoll(mainObjectDead: true, callOnDieEvent: false, instantly: false);
    }

    /// <summary>He has his body back at once, wherever he lies.</summary>
    public void ResetRagdoll()
        => currentRagdoll?.FindBelow<RagdollWakeUper>()?.DeInitRagdoll(mainObjectDead: Dead, callOnDieEvent: false, instantly: true);

    // ---- and back ------------------------------------------------------------------------------------------------------

    public override void Resurrect(bool reg)
    {
        base.Resurrect(registerInManager: true);
        ClearCurrentRagdoll();
        StopRoutines();
        Ride.Begin(Ride.Foot);
        Object.SetParent(null);
        Object.IsOn = true;
        SetFree(true);
        rigidbody.IsKinematic = false;
        rigidbody.Velocity = Vector3.Zero;
        IsOn = true;
        Dead = false;
        Health.Setup();
        stats.stamina.Setup();
        CheckReloadOnWakeUp();
        ShowWeapon();               // whoever died while he drove had put it away

        animController.MainAnimator.IsOn = true;
        animController.Rope?.Disable();
        animController.Reset();
        animController.ClimbEnd();
        var camera = CameraManager.Instance;
        camera.SetCameraTarget(Transform);
        camera.ResetCameraMode();
        camera.ActivateModeOnStart?.SetCameraConfigMode("Default");
        camera.GetCurrentCameraMode()?.Reset();
        MiniMap.Instance?.SetTarget(Object);
        if (TrafficManager.InstanceExists) TrafficManager.Instance.ResetTransformersSpawnTime();
        // `ReplaceOnRagdoll` leaves this out for a hero who keeps flying; here it is done in any
        // case.
        ResetMoveState();
        Controls.SetControlsSubPanel(ControlsType.Character, 0);
        animController.SurfaceSensor.Reset();
        animController.ResetCollisionNormal();
        // Only a transformer goes on from here: `OnDieAction` has shut his `Transformer` down, and
        // he comes back as a robot.
        if (Transformer == null) return;
        Transformer.Init(TransformerForm.Robot);
        animController.ExitAnimEnd();
    }
}
