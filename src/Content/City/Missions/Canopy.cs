namespace RooftopRedline.Content;

/// <summary>Cloth that swings on ribs, far beyond what is solid of its machine. The whole machine is seen through while some of it hangs before the hero, or nearer than he in the picture's middle.</summary>
[Order(CameraManager.Last + 1)]
sealed class Canopy(Transform[] ribs) : Component
{
    const float Reach = 4.2f, Drop = 0.85f;             // metres from a rib's joint to the rim, while it is a roof
    const float Opacity = 0.3f;
    const float Before = 0.85f;                         // share of the way to him: he leans on it when he strikes

    static readonly float[] heights = [1.5f, 1, 0.5f];              // metres above his feet

    readonly Vector3[] rim = new Vector3[ribs.Length];

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { Subject: { } whom } camera) return;
        for (int i = 0; i < ribs.Length; i++)
            rim[i] = ribs[i].ToWorld(ribs[i].LocalPosition.Level.Normalized * Reach - Vector3.UnitY * Drop);
        var eye = camera.Transform.Position;
        bool hides = Hides(eye, camera.Transform.Forward * (Vector3.Distance(eye, whom.Position) * Before));
        foreach (float height in heights) hides |= Hides(eye, (whom.Position + Vector3.UnitY * height - eye) * Before);
        if (hides) TransparencyManager.Instance.UpdateObject(Object, Opacity);
    }

    bool Hides(Vector3 eye, Vector3 way)
    {
        for (int i = 0; i < rim.Length; i++)
            if (Triangle.Meet(eye, way, ribs[i].Position, rim[i], rim[(i + 1) % rim.Length], out _) < 1) return true;
        return false;
    }
}
