namespace Game.Character.CharacterController;

public sealed partial class Player
{
    const float FlyToggleTime = 0.3f;       // seconds
    const float Brawls = 3;                 // seconds after a blow or a shot in which one still sees him from the side, and not only his back

    public MoveState state, defMoveState;   // of this step, and the one to fall back to
    double moveStateSwitchTime;
    bool needToSwitchDefMoveState, nearWalls, brawls;
    double lastBlow = double.NegativeInfinity;

    /// <summary>In super-flight.</summary>
    public bool IsFlying => defMoveState == MoveState.Fly;

    public bool IsSprinting => state is MoveState.Sprint or MoveState.FlySprint;

    /// <summary>Out of flight, if he is in it.</summary>
    public void ResetMoveState()
    {
        defMoveState = MoveState.Default;
        animController.ResetDrag();
        if (animController.IsSuperFlying) animController.StopSuperFlying();
    }

    void ProceedState(bool wantsToAim)
    {
        var previous = state;
        state = Choose(wantsToAim);
        if (attackState is { MeleeAttackState: not MeleeAttackState.None } or { RangedAttackState: RangedAttackState.Shoot }) lastBlow = Clock.GameTime;
        bool brawled = brawls;
        brawls = Clock.GameTime < lastBlow + Brawls;
        if (state == previous && (brawls == brawled || state != MoveState.Default))
        {
            ProceedNearWalls();
            return;
        }
        if (state == MoveState.Fly) Controls.SetControlsSubPanel(ControlsType.Character, 1);
        if (state == MoveState.Default) Controls.SetControlsSubPanel(ControlsType.Character, 0);
        ProceedNearWalls();
        if (previous == MoveState.Sprint) EffectManager.Instance?.Create<SprintShake>().Stop();
        mode.SetCameraConfigMode(CameraSet(state, clicks: brawled && !wantsToAim));
        if (state != MoveState.Sprint || EffectManager.Instance?.Create<SprintShake>() is not { } shake) return;
        shake.Loop = true;
        shake.Play();
    }

    MoveState Choose(bool wantsToAim)
    {
        bool isSwitching = needToSwitchDefMoveState;
        if (inputs.sprint && !inputs.fly && !isSwitching)
            return IsFlying ? MoveState.FlySprint : animController.AnimOnGround ? MoveState.Sprint : MoveState.Default;
        if ((wantsToAim || attackState.Aim) && !isSwitching) return IsFlying ? MoveState.FlyAim : MoveState.Aim;
        if (inputs.crouch && !isSwitching) return MoveState.Crouch;
        if (animController.UseSuperFly && inputs.fly && animController.CanStartSuperFly)
        {
            ToggleFlight();
            return state;                   // counts from the moment at which the control is let go
        }
        needToSwitchDefMoveState = false;
        return defMoveState;
    }

    /// <summary>On a wall and at an edge the key for it is also heard from whoever sprints.</summary>
    bool LetsGo => state is MoveState.Default or MoveState.Sprint && (animController.IsHeldAtAnEdge || animController.LetDown.IsOffered || !animController.AnimOnGround);

    void ToggleFlight()
    {
        if (Clock.GameTime - moveStateSwitchTime <= FlyToggleTime) return;
        if (IsFlying) ResetMoveState();
        else defMoveState = MoveState.Fly;
        (needToSwitchDefMoveState, moveStateSwitchTime) = (true, Clock.GameTime);
    }

    void ProceedNearWalls()
    {
        if (animController.FlyNearWalls == nearWalls) return;
        nearWalls = animController.FlyNearWalls;
        mode.SetCameraConfigMode(nearWalls ? "SuperFlyNearWalls" : state == MoveState.FlySprint ? "SuperFlySprint" : "SuperFly");
    }

    /// <param name="clicks">Shot by shot: the view would spring to and fro.</param>
    string CameraSet(MoveState state, bool clicks) => state switch
    {
        MoveState.Aim or MoveState.FlyAim => !clicks && attackState.RangedAttackState != RangedAttackState.None ? "Aim" : "MeleeAim",
        MoveState.Crouch => "Crouch",
        MoveState.Sprint => "Sprint",
        MoveState.Fly => "SuperFly",
        MoveState.FlySprint => "SuperFlySprint",
        _ => brawls ? "MeleeAim" : "Default",
    };
}
