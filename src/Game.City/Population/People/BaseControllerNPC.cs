using RooftopRedline.Engine.Animation;

namespace Game.Enemy;

/// <summary>One way to steer somebody. It hangs below him while it does.</summary>
public abstract class BaseControllerNPC : Component
{
    public AnimationGraph? AnimatorWithController;      // how he moves meanwhile

    public BaseNPC? CurrentControlledNpc { get; private set; }
    public bool IsInited { get; private set; }

    public virtual void Init(BaseNPC controlledNPC)
    {
        (IsInited, CurrentControlledNpc) = (true, controlledNPC);
        if (AnimatorWithController != null && controlledNPC.NPCAnimator.Graph != AnimatorWithController)
            controlledNPC.NPCAnimator.Graph = AnimatorWithController;
    }

    public virtual void DeInit() => (CurrentControlledNpc, IsInited) = (null, false);
}
