/// <summary>Turns one model at a time in front of the camera. What it shows also goes to the log.</summary>
public sealed class Viewer : Component
{
    public const string Tag = "ObjectOfInterest";

    public int activeObjectIdx;
    public float cameraDistance = 15;               // metres, for a model that shows nothing
    public float turnAnglePerSecond = 90;
    public Vector3 cameraOffset = new(0, 1, 0);

    const float Follow = 5;                         // share of the way each second
    const float Moment = 0.5f;                      // seconds until a model is in the picture

    /// <summary>
    /// Those of the shown model, refilled by SetActiveObject and read again when the meshes are
    /// counted.
    /// </summary>
    readonly List<Renderer> renderers = [];
    public SceneObject? activeObject { get; private set; }
    Quaternion originalRotation;
    float size;

    public SceneObject[] objects { get; private set; } = [];
    public int lodCount { get; private set; }
    public int meshCount { get; private set; }
    public int totalTriangles { get; private set; }         // corners of them: three each

    protected override void Started()
    {
        var found = new List<SceneObject>();
        World.FindAllTagged(Tag, found);
        // Sorted along x, so Next and Previous walk through the models as they stand in the scene.
        objects = [.. found.OrderBy(static model => model.Transform.Position.X)];
        if (objects.Length > 0) Show(activeObjectIdx);
    }

    public void Next() => Show(activeObjectIdx + 1);
    public void Previous() => Show(activeObjectIdx - 1);

    void Show(int index)
    {
        if (objects.Length == 0) return;
        // Wraps round at both ends: with 5 models, -1 becomes 4 and 5 becomes 0. The length is
        // added once, which is enough for single steps; a starting index must not lie below minus
        // the count.
        activeObjectIdx = (index + objects.Length) % objects.Length;
        SetActiveObject(objects[activeObjectIdx]);
        // The count takes in only what the camera sees, so it waits until the camera has had time
        // to glide there.
        After(Moment, Report);
    }

    void Report()
    {
        UpdateMeshInfo();
        World.Log.Message($"{activeObject}: {lodCount} levels of detail, {meshCount} meshes, {totalTriangles / 3} triangles", Object);
    }

    /// <summary>
    /// Expects activeObjectIdx to point at this model already, as Show arranges, because the
    /// renderers and the camera's goal are looked up by that index.
    /// </summary>
    public void SetActiveObject(SceneObject model)
    {
        // The former model gets its own rotation back, and this must come before originalRotation
        // is overwritten with that of the new one.
        activeObject?.Transform.Rotation = originalRotation;
        (activeObject, originalRotation, size) = (model, model.Transform.Rotation, cameraDistance);
        renderers.Clear();
        objects[activeObjectIdx].FindAllBelow(renderers);
        // The longest diagonal among the meshes becomes the camera's distance, so big models are
        // seen from further away. A mesh of 3 by 4 by 12 gives 13.
        if (renderers.Count > 0) size = renderers.Max(static renderer => renderer.Mesh.Bounds.Size.Length());
    }

    protected override void Frame()
    {
        if (activeObject == null || World.Graphics.MainCamera?.Transform is not { } eye) return;
        activeObject.Transform.Turn(new(0, turnAnglePerSecond * Clock.FrameTime, 0));
        // Steps back along the camera's present view. The camera is only moved, never turned, so
        // its direction in the scene decides from which side the models are seen.
        var goal = objects[activeObjectIdx].Transform.Position - eye.Forward * size + cameraOffset;
        eye.Position = Blend.Linear(eye.Position, goal, Follow * Clock.FrameTime);
    }

    public void UpdateMeshInfo()
    {
        (totalTriangles, meshCount) = (0, 0);
        // One renderer with a plain twin is enough to report two levels.
        lodCount = renderers.Exists(static renderer => renderer.HasPlainTwin) ? 2 : 1;
        foreach (var renderer in renderers)
        {
            // Comparing with true also skips everything when there is no main camera, and the
            // counts then stay zero.
            if (World.Graphics.MainCamera?.Sees(renderer.Bounds) != true) continue;
            totalTriangles += renderer.Mesh.TriangleCount * 3;
            meshCount++;
        }
    }
}
