using RooftopRedline.Engine.Animation;

namespace Game.Mission.Boss;

/// <summary>
/// Moves a boss's body. All its blows share one state of the graph, whose clip is changed before each; the clip itself calls `StartAction`, `Action`
/// when the blow falls, and `EndAction`.
/// </summary>
public sealed class BossAnimationController : Component
{
    public delegate void DoAction();

    public const string ActionAnimationClipName = "DummyAction", ActionStateName = "Action";

    public Animator m_MainAnimator = null!;
    public bool m_Action;                       // a blow is wanted or under way
    public bool m_Die;
    public float m_Speed;                       // metres per second
    public DoAction? ActionDelegate;            // what the blow does

    readonly int moveSpeedHash = Parameter.Id("Velocity"), dieHash = Parameter.Id("Die"), actionHash = Parameter.Id("DoAction");
    Clip? slot;

    protected override void Created()
    {
        m_MainAnimator ??= Object.Get<Animator>();
        foreach (var layer in m_MainAnimator.Graph?.Layers ?? [])
            foreach (var state in layer.States)
                foreach (var entry in state.Motion?.Entries ?? [])
                    if (entry.Clip.Name == ActionAnimationClipName) slot = entry.Clip;
    }

    protected override void Frame()
    {
        m_MainAnimator[moveSpeedHash] = m_Speed;
        m_MainAnimator.Set(actionHash, m_Action);
        m_MainAnimator.Set(dieHash, m_Die);
    }

    public void PlayAction(Clip clip, DoAction actionDelegate)
    {
        (m_Action, ActionDelegate) = (true, actionDelegate);
        if (slot != null) m_MainAnimator.Replace(slot, clip);
    }

    public void SetDie(bool die) => m_Die = die;

    public bool AnimatorIsPlaying() => m_MainAnimator.Played() < 1;

    public bool AnimatorIsPlaying(string stateName) => AnimatorIsPlaying() && m_MainAnimator.State() == stateName;

    public bool ActionIsPlaying() => AnimatorIsPlaying(ActionStateName);

    public bool CanPlayAction() => !ActionIsPlaying() && !m_Action && ActionDelegate == null;

    // ---- called by the clips -------------------------------------------------------------------------------------------

    public void StartAction() => World.Log.Message(nameof(StartAction), Object);

    public void Action()
    {
        World.Log.Message(nameof(Action), Object);
        var payload = ActionDelegate;
        ActionDelegate = null;
        payload?.Invoke();
    }

    public void EndAction()
    {
        m_Action = false;
        World.Log.Message(nameof(EndAction), Object);
    }
}
