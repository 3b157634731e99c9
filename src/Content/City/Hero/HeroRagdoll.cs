/*
 * Makes the body that lies where somebody fell, and the helper that gets him up again. Of gives a
 * template for the look it is handed, while WakeUper carries the animation graph and the times of
 * its two clips, both from the same fight set.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>How the hero lies on the ground, and how he gets up.</summary>
public static class HeroRagdoll
{
    const float Blend = 0.5f;               // seconds from how he lies into the clip

    static readonly PerWorld<AnimationGraph> gettingUp = new(BuildGraph);

    static ClipSet Clips => World.Current.Assets.Get<ClipSet>("People/clips_fight");

    public static readonly Template Ragdoll = Of("hero");

    public static Template Of(string look) => new($"HeroRagdoll {look}", () =>
    {
        var lying = Townspeople.Fallen(look);
        // Only the hero's look is dressed, and for that the lying body must have a child named
        // metarig. Another look gets a plain helper.
        lying.Add(look == "hero" ? Wardrobe.For(lying.Get<MovingModel>(), lying.Child("metarig")!) : new StuffHelper());
        lying.Add(new NearFade { HeadHeight = 0 });
        return lying;
    });

    public static readonly Template WakeUper = new("RagdollWakeUper", static () => new SceneObject("RagdollWakeUper")
    {
        new RagdollWakeUper
        {
            // The same half second is taken off both clip lengths below, since it passes during
            // the blend: a clip of 2 s counts as 1.5.
            BlendTime = Blend,
            WakeUpAnimController = gettingUp.Value,
            WakeUpFromBackAnimationLength = Clips["get_up_back"].Length - Blend,
            WakeUpFromChestAnimLength = Clips["get_up_chest"].Length - Blend,
        },
        new RagdollStatus(),
    });

    static AnimationGraph BuildGraph()
    {
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        body.State("Lying", null);
        body.To(body.State("Back", Clips["get_up_back"]), Blend).On("GetUpFromBack").Again();
        body.To(body.State("Chest", Clips["get_up_chest"]), Blend).On("GetUpFromChest").Again();
        return graph;
    }
}
