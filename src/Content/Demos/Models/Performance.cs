/*
 * Makes a model that can play its clips by name and steps through them in a circle. Of loads the
 * clip sets that the first folder of the path calls for, makes one state for each clip and adds
 * the animator, the bones and this component. Started plays the first movement, and Turn moves on
 * from there.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>All movements that a model knows, one after the other. Machines bring their own, people share theirs.</summary>
sealed class Performance : Component
{
    const float Fade = 0.2f;                        // seconds

    readonly string[] movements;
    int at;

    Performance(string[] movements) => this.movements = movements;

    public string Movement => movements[at];
    public IReadOnlyList<string> Movements => movements;

    /// <summary>The model with its bones, if it has any movement.</summary>
    public static SceneObject Of(string path, Vector3 place)
    {
        var model = new SceneObject(path, place, tag: Viewer.Tag) { new MovingModel(path) { KeepsDetail = true } };
        var sets = SetsOf(path);
        if (sets.Count == 0) return model;
        var graph = new AnimationGraph();
        var layer = graph.Layer("Body");
        string[] names = [.. sets.SelectMany(static set => set.Names)];
        foreach (var set in sets)
            foreach (string name in set.Names) layer.State(name, set.Looping(name));
        model.Add(new Animator(sets[0].Skeleton, graph) { MovesBody = false });
        model.Add(sets[0].Skeleton.BuildBones());
        // Begins with "idle" if there is one; otherwise IndexOf gives -1, which Max turns into the
        // first movement.
        model.Add(new Performance(names) { at = Math.Max(0, Array.IndexOf(names, "idle")) });
        return model;
    }

    /// <summary>
    /// An empty list means a model that stands still, and Of then adds neither animator nor
    /// Performance.
    /// </summary>
    static List<ClipSet> SetsOf(string path) => path.Split('/')[0] switch
    {
        "Machines" or "Bosses" => [World.Current.Assets.Get<ClipSet>(path)],
        "People" => World.Current.Assets.FindAll<ClipSet>("People"),
        _ => [],
    };

    protected override void Started() => Turn(0);

    public void Turn(int by)
    {
        // Adding the length keeps a step back from going below zero: with 5 movements, -1 from 0
        // gives 4, and 1 from 4 gives 0.
        at = (at + by + movements.Length) % movements.Length;
        Object.Get<Animator>().Play(Movement, Fade);
    }
}
