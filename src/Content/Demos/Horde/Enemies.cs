/*
 * Builds the two enemies of the Horde scene, a zombie and a worm. Both go through Build, which
 * joins a collider, a kinematic body, a navigation agent, the given mind and an animator. Their
 * animation graphs differ in kind: the zombie's moves between states by parameters, while the
 * worm's only offers states under the clip names that its mind is given.
 */
using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Navigation;

namespace RooftopRedline.Content;

/// <summary>Those who chase the hero, on the skeleton that all people share.</summary>
static class Enemies
{
    /// <summary>
    /// One graph of each kind serves all enemies of a world.
    /// </summary>
    static readonly PerWorld<AnimationGraph> zombie = new(BuildZombie), worm = new(BuildWorm);

    /// <summary>
    /// Looked up at each use and not kept in a field, since the current world can change.
    /// </summary>
    static ClipSet Moves => World.Current.Assets.Get<ClipSet>("People/clips_move");
    static ClipSet Fights => World.Current.Assets.Get<ClipSet>("People/clips_fight");

    public static SceneObject Zombie(Vector3 place) => Build("Zombie", place, "People/grandfather", zombie.Value, new Zombie());

    /// <summary>It keeps low.</summary>
    public static SceneObject Worm(Vector3 place) => Build("Worm", place, "People/builder", worm.Value,
        new CaveWorm { ClipIdle = "crouch_idle", ClipMove = "crouch_walk", ClipAttack = "ground_smash", ClipDead = "death_front" });

    static SceneObject Build(string name, Vector3 place, string model, AnimationGraph graph, EnemyAI mind)
    {
        // A height of 1.8 around a centre at 0.9 puts the feet at the object's origin.
        var body = new CapsuleCollider(0.3f, 1.8f) { Centre = new(0, 0.9f, 0) };
        mind.MainCollider = body;
        mind.NpcShootVectorOffset = new(0, 1.2f, 0);
        mind.Faction = Faction.Gang;
        return new(name, place, layer: Layers.Character)
        {
            new Body { Mass = 80, IsKinematic = true }, body, new Agent(AgentKind.People),
            mind, new Animator(Moves.Skeleton, graph) { MovesBody = false },
            new MovingModel(model), Moves.Skeleton.BuildBones(),
        };
    }

    /// <summary>
    /// Speed runs from 0 to 1, with walking at 0.5. From Hurt there is no way back to Healthy, and
    /// none leads out of Falls.
    /// </summary>
    static AnimationGraph BuildZombie()
    {
        var graph = new AnimationGraph();
        var layer = graph.Layer("Body");
        layer.State("Healthy", Motion.Along("Speed", (0, Moves.Looping("idle")), (0.5f, Moves.Looping("walk")), (1, Moves.Looping("run"))));
        var limps = layer.State("Hurt",
            Motion.Along("Speed", (0, Moves.Looping("idle_tired")), (0.5f, Moves.Looping("crouch_walk")), (1, Moves.Looping("run"))));
        layer.Start!.To(limps, 0.2f).When("Injured");
        var falls = layer.State("Falls", Fights["death_back"]);
        // Both living states need their own way into Falls; without the second, an injured zombie
        // would not drop.
        layer.Start.To(falls, 0.1f).When("Die");
        limps.To(falls, 0.1f).When("Die");
        return graph;
    }

    /// <summary>
    /// No transitions here. The state names have to match the four clips set in Worm, and only the
    /// death is taken without Looping.
    /// </summary>
    static AnimationGraph BuildWorm()
    {
        var graph = new AnimationGraph();
        var layer = graph.Layer("Body");
        layer.State("crouch_idle", Moves.Looping("crouch_idle"));
        layer.State("crouch_walk", Moves.Looping("crouch_walk"));
        layer.State("ground_smash", Fights.Looping("ground_smash"));
        layer.State("death_front", Fights["death_front"]);
        return graph;
    }
}
