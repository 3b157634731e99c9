/*
 * Builds the figures that pose in the shop: the hero's double with changeable clothes and weapons,
 * and plain persons who only stand there. Both take their Animator's poses from one graph per
 * world, which BuildGraph fills with a looping state for each listed PreviewAnimType. Their
 * animators run on real time, so a paused game doesn't freeze them.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>The hero's double, who shows what is for sale. He also moves while the game stands still.</summary>
static class ShopDummy
{
    /// <summary>
    /// Shared by all the figures of a world, so a state added or changed in BuildGraph reaches both
    /// Build and Person.
    /// </summary>
    static readonly PerWorld<AnimationGraph> graph = new(BuildGraph);

    public static SceneObject Build()
    {
        var skeleton = Figure.Skeleton;
        var bones = skeleton.BuildBones();
        var (fist, handle, leftFist) = (Armoury.Fist(skeleton), new SceneObject("LeftHandOnGun"), Armoury.Fist(skeleton, "hand.L"));
        bones.Bone("hand.R").Add(fist);
        // The left hand's target hangs on the right hand, which holds the weapon, so it follows
        // the weapon through every pose. PreviewIKHandler gets it below.
        bones.Bone("hand.R").Add(handle);
        bones.Bone("hand.L").Add(leftFist);
        var model = new MovingModel("People/hero");
        var clothes = Wardrobe.For<PreviewStuffHelper>(model, bones);
        // Weapons are to be placed in the right fist; the left fist goes to the IK handler
        // instead.
        clothes.PreviewWeaponPlaceholder = fist;
        return new("Dummy")
        {
            new Animator(skeleton, graph.Value) { Mode = AnimatorMode.RealTime },
            new PrevewAnimationController(),
            new PreviewIKHandler { leftIKHandTarget = handle.Transform, LeftFist = leftFist.Transform },
            clothes,
            model, bones,
        };
    }

    /// <summary>Somebody else who waits on the stage.</summary>
    public static Template Person(string look) => new(look, () => new("Shown")
    {
        new Animator(Figure.Skeleton, graph.Value) { Mode = AnimatorMode.RealTime }, new MovingModel("People/" + look), Figure.Skeleton.BuildBones(),
    });

    static AnimationGraph BuildGraph()
    {
        // Needs a current world, and a clip in this set for each name below with "shop_" before
        // it.
        var clips = World.Current.Assets.Get<ClipSet>("People/clips_shop");
        var graph = new AnimationGraph();
        var body = graph.Layer("Body");
        // The state is named after the enum member and not after the clip: RPG gives a state "RPG"
        // that plays "shop_launcher". Renaming a member renames its state. Melee and Knife are two
        // states on the same clip.
        foreach (var (pose, clip) in (ReadOnlySpan<(PreviewAnimType, string)>)
        [
            (PreviewAnimType.Idle, "idle"), (PreviewAnimType.Rifle, "rifle"), (PreviewAnimType.Pistol, "pistol"),
            (PreviewAnimType.Melee, "knife"), (PreviewAnimType.Shotgun, "shotgun"), (PreviewAnimType.Minigun, "minigun"),
            (PreviewAnimType.RPG, "launcher"), (PreviewAnimType.Braslet, "bracelet"), (PreviewAnimType.Body, "body"),
            (PreviewAnimType.Hands, "hands"), (PreviewAnimType.Legs, "legs"), (PreviewAnimType.Knife, "knife"),
            (PreviewAnimType.BaseBoll, "bat"), (PreviewAnimType.ShowMeThatShit, "hat"), (PreviewAnimType.AXE, "axe"),
            (PreviewAnimType.IronFly, "fly"), (PreviewAnimType.ShootRope, "rope"), (PreviewAnimType.SuperLanding, "landing"),
            (PreviewAnimType.ClimbWalls, "climb"), (PreviewAnimType.SuperKick, "kick"),
        ])
            body.State(pose.ToString(), clips.Looping("shop_" + clip));
        return graph;
    }
}
