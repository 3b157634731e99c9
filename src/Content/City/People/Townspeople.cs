using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>The bodies of those who live here. All share one skeleton and its movements; each has a size and a way to walk.</summary>
public static class Townspeople
{
    const float Radius = 0.3f, Height = 1.8f;           // of somebody of the usual size

    static readonly string[] waysToListen = ["stand_listen", "stand_listen_hips", "stand_listen_behind"];

    internal static Skeleton Skeleton => World.Current.Assets.Get<ClipSet>("People/clips_city").Skeleton;

    /// <summary>Somebody on his feet, who can be knocked over. `Walk` of his animator sets him going.</summary>
    public static SceneObject Build(string name, string walk = "walk")
    {
        var bones = Bones(name);
        float size = bones.Transform.LocalScale.Y;
        var animator = new Animator(Skeleton, StreetGraph.Value) { Mode = AnimatorMode.Step };
        StreetGraph.Walks(animator, walk);
        StreetGraph.Listens(animator, waysToListen[name.Length % waysToListen.Length]);
        return new SceneObject(name, layer: Layers.Character)
        {
            new Body { Mass = 80 * size * size },
            new CapsuleCollider(Radius, Height * size) { Centre = new(0, Height * size / 2, 0) },
            new Walker { StepsBetweenLooks = 3 },
            new Ragdoll(Skeleton) { IsOn = false },
            animator,
            new MovingModel("People/" + name),
            bones,
        };
    }

    /// <summary>Somebody who is only there to be seen: he touches nothing, and whoever places him says where the ground is.</summary>
    public static SceneObject Figure(string name, string walk = "walk")
    {
        var animator = new Animator(Skeleton, StreetGraph.Value);
        StreetGraph.Walks(animator, walk);
        return new(name, layer: Layers.Character) { animator, new MovingModel("People/" + name), Bones(name) };
    }

    /// <summary>What stands in for somebody who lies on the ground: his looks, his size, and limbs that fall.</summary>
    public static SceneObject Fallen(string name)
    {
        var bones = Bones(name);
        LetCameraThrough(bones);
        return new SceneObject(name + " lying", layer: Layers.SmallDynamic)
        {
            new Ragdoll(Skeleton),
            new Animator(Skeleton) { Mode = AnimatorMode.Step, IsOn = false },
            new MovingModel("People/" + name),
            bones,
        };
    }

    /// <summary>It follows the hero's hips, between his own arms and legs.</summary>
    static void LetCameraThrough(SceneObject bone)
    {
        bone.Add(new IgnoreCollision());
        foreach (var next in bone.Children) LetCameraThrough(next);
    }

    /// <summary>The shared skeleton at the size for which a model was made.</summary>
    public static SceneObject Bones(string name)
    {
        var bones = Skeleton.BuildBones();
        float hips = World.Current.Assets.Get<Mesh>("People/" + name).PlaceOf("hips")!.Value.Y;
        bones.Transform.LocalScale = new(hips / Skeleton.Offsets[0].Y);
        return bones;
    }
}
