/*
 * Makes the whole scene object of a boss from its BossPlan. The parts are created first and handed
 * to each other, so that mind, movement, shooting, health and animation share the same instances;
 * then they are added to one object together with bones, model, music and the ring for warnings.
 * What needs the finished object, such as the manager, the colliders and the weapons, follows
 * after that. Shots have to be in the plan before Build is called, since each weapon looks its own
 * up there.
 */
using Game.Mission.Boss;
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Puts a boss together.</summary>
static class BossTemplate
{
    const float Mass = 8000;                            // kilograms
    const float Weight = 7;                             // metres per second that it gains and loses in a second

    public static SceneObject Build(BossPlan plan)
    {
        var clips = World.Current.Assets.Get<ClipSet>("Bosses/" + plan.Name);
        // Eyes and muzzles are looked up among these bones by name, so the skeleton needs one
        // called "eyes" and one for each m_ShotPosition.
        var (bones, model) = (clips.Skeleton.BuildBones(), new MovingModel("Bosses/" + plan.Name) { KeepsDetail = true, OpensAround = true });
        var (audio, moves, agent) = (new SoundSource { Range = 90 },
            new BossAnimationController(), new Agent(plan.IsLong ? Arenas.Long : Arenas.Upright)
        {
            CarriesObject = true, Speed = plan.Speed, Acceleration = Weight, TurnSpeed = plan.Turns, StoppingDistance = plan.Keeps, IsOn = false,
        });
        var health = new BossHitEntity
        {
            Faction = Faction.BossMafia, HitEffect = HitEffectType.Sparks,
            NpcShootVectorOffset = new(0, plan.AimHeight, 0), m_DieEvent = () => moves.SetDie(true),
        };
        var movement = new BossMovment { m_BossAnimationController = moves, m_NavMeshAgent = agent };
        // The weapons keep the order of the plan: BossPresence uses one index for both lists.
        var shooting = new BossShooting
        {
            m_AnimationController = moves, m_ShootingAudio = audio, weapons = [.. plan.weapons.Select(blow => Weapon(blow))],
        };
        var mind = new StateController
        {
            m_AiGragh = plan.Mind, m_EnemyStats = plan.EnemyStats, eyes = bones.Bone("eyes").Transform,
            m_HitEntity = health, m_Movment = movement, m_Shooting = shooting,
        };
        // The agent moves the boss, hence the kinematic body and an animator that doesn't move it.
        // BossPresence searches for the BlowRing below this object, so the "Ring" child must stay.
        var boss = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = Mass, IsKinematic = true },
            agent, new Animator(clips.Skeleton, BossGraph.Build(plan, clips)) { MovesBody = false },
            moves, movement, health, mind, shooting, audio, model,
            new BossManager { m_Shooting = shooting, m_HitEntity = health, m_StateController = mind, m_HitEntityConfig = plan.HitEntityConfig },
            new MachineToMachine(plan.HitEntityConfig.m_BaseDefence), new BossPresence(plan, model), new BossMusic(plan.Music), bones, new SceneObject("Ring") { new BlowRing() },
        };
        // Shooting and manager refer to each other, so one of the two links can only be set once
        // both exist.
        shooting.manager = boss.Get<BossManager>();
        // Six numbers a box: [4, 3, 6, 0, 1.5, 0] is 4 wide, 3 high and 6 long, with its middle
        // 1.5 above the boss's origin.
        foreach (float[] box in plan.Body) boss.Add(new BoxCollider(box[0], box[1], box[2]) { Centre = new(box.AsSpan(3)) });
        foreach (var weapon in shooting.weapons) boss.Add(weapon);
        if (plan.HasCloth) boss.Add(new Canopy());
        return boss;

        MachineToMachine.Blow Weapon(BossPlan.Blow blow) => new()
        {
            reloadTime = blow.reloadTime, m_ShotPosition = bones.Bone(blow.m_ShotPosition).Transform, m_ShotPrefab = plan.Shots[blow.m_ShotPrefab],
            weaponAnimationClip = Clip(clips, blow), weaponShotClip = World.Current.Assets.Get<Sound>("Sounds/" + blow.weaponShotClip),
        };
    }

    /// <summary>
    /// Events are placed by their share of the clip, while the plan gives seconds. In a clip of 2
    /// seconds, Action 1.2 and EndAction 1.8 land at 0.6 and 0.9. A new length therefore needs no
    /// change here, but the blow still falls at the same second.
    /// </summary>
    static Clip Clip(ClipSet clips, BossPlan.Blow blow)
    {
        var clip = clips[blow.weaponAnimationClip];
        clip.Events =
        [
            new(0, nameof(BossAnimationController.StartAction)), new(blow.Action / clip.Length, nameof(BossAnimationController.Action)),
            new(blow.EndAction / clip.Length, nameof(BossAnimationController.EndAction)),
        ];
        return clip;
    }
}
