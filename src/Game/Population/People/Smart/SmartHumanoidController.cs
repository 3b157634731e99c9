/*
 * Makes a disturbed NPC flee from the nearest of his living targets, then gives him back to his
 * quiet controller. AddTarget fills the list and puts off calmAt; Step reads both. He returns only
 * after InitBackToDummyLogic has been called, and Init takes that permission back. DeInit ends the
 * panic and forgets the targets, so that the next use starts without them.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace Game.Enemy;

/// <summary>Somebody who has been disturbed: he runs from whoever did it, until he has calmed down.</summary>
public class SmartHumanoidController : BaseControllerNPC
{
    const float SafeDistance = 30;          // metres
    const float CalmTime = 12;              // seconds

    static readonly int panic = Parameter.Id("Panic");

    public float RotateSpeed = 360;         // degrees a second

    readonly List<HitEntity> targets = [];
    Agent? agent;
    double calmAt;
    bool returns;

    public override void Init(BaseNPC controlledNPC)
    {
        base.Init(controlledNPC);
        agent = controlledNPC.Object.Find<Agent>();
        (calmAt, returns) = (Clock.GameTime + CalmTime, false);
    }

    public override void DeInit()
    {
        CurrentControlledNpc!.NPCAnimator.Set(panic, false);
        targets.Clear();
        base.DeInit();
    }

    public void AddPersonalTarget(HitEntity target) => AddTarget(target, isSecondary: false);

    public void AddTarget(HitEntity target, bool isSecondary)
    {
        // A target already in the list doesn't put off the calm: added at 100 it sets calmAt to
        // 112, and adding it again at 110 leaves it there.
        if (target == CurrentControlledNpc?.StatusNpc || targets.Contains(target)) return;
        targets.Add(target);
        calmAt = Clock.GameTime + CalmTime;
    }

    /// <summary>He goes back to his business when nobody threatens him any more.</summary>
    public void InitBackToDummyLogic() => returns = true;

    protected override void Step()
    {
        if (!IsInited) return;
        var npc = CurrentControlledNpc!;
        targets.RemoveAll(static target => !target.IsAlive || target.IsDead);
        var threat = targets.MinBy(target => Vector3.DistanceSquared(target.Transform.Position, npc.Transform.Position));
        // Once he may return, either reason is enough: after calmAt he goes back even if a threat
        // still stands beside him.
        if (returns && (threat == null || Clock.GameTime > calmAt))
        {
            npc.ChangeController(npc.QuietControllerType);
            return;
        }
        if (threat == null) return;
        var away = (npc.Transform.Position - threat.Transform.Position).Level;
        bool runs = away.Length() < SafeDistance;
        // The agent gets a new goal ten metres off in each step, and he turns where its path
        // leads. Without an agent he turns straight away from the threat.
        if (runs && agent != null)
        {
            agent.GoTo(npc.Transform.Position + away.Normalized * 10);
            away = agent.DesiredVelocity.Level;
        }
        // When there is no direction to look in, he keeps his heading. At 360 degrees a second a
        // step of 0.02 s turns him by 7.2 degrees at most.
        if (Rotations.Looking(away) is { } ahead) npc.Transform.Rotation = Rotations.Towards(npc.Transform.Rotation, ahead, RotateSpeed * Clock.StepLength);
        npc.NPCAnimator.Set(panic, runs);
    }
}
