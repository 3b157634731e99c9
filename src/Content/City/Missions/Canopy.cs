using Game.Mission.Boss;

namespace RooftopRedline.Content;

/// <summary>
/// Cloth that swings on ribs, far beyond what is solid of its machine. It opens around the hero while some of it hangs before him; where it fills half of
/// the picture from right before the eye, the whole machine is gone. It comes down on nobody: whoever has beaten the machine is pushed out from below it.
/// </summary>
[Order(CameraManager.Last + 1)]
sealed class Canopy(Transform[] ribs) : Component
{
    const float Reach = 4.2f, Drop = 0.85f;             // metres from a rib's joint to the rim, while it is a roof
    const float Before = 0.85f, Near = 0.6f;            // share of the way to him: he leans on it when he strikes
    const float Shoulder = 0.4f;                        // metres
    const float Heap = 3.6f, Push = 3;                  // metres from the middle of what is left; metres per second

    static readonly float[] heights = [1.5f, 1, 0.5f];              // metres above his feet
    static readonly float[] columns = [-0.8f, -0.4f, 0, 0.4f, 0.8f], rows = [-0.4f, 0, 0.4f];           // of the way ahead

    readonly Vector3[] rim = new Vector3[ribs.Length];

    protected override void Step()
    {
        if (!Object.Get<BossHitEntity>().IsDead) return;
        var hero = PlayerManager.Instance.Player.Transform;
        var way = (hero.Position - Transform.Position).Level;
        float left = Heap - way.Length();
        if (left > 0) hero.Position += (way == Vector3.Zero ? Transform.Forward : way.Normalized) * MathF.Min(left, Push * Clock.StepLength);
    }

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { Subject: { } whom } camera) return;
        for (int i = 0; i < ribs.Length; i++)
            rim[i] = ribs[i].ToWorld(ribs[i].LocalPosition.Level.Normalized * Reach - Vector3.UnitY * Drop);
        if (FillsPicture(camera.Transform, whom.Position)) TransparencyManager.Instance.UpdateObject(Object, 0);
        else if (HidesHim(camera.Transform, whom.Position)) TransparencyManager.Instance.UpdateObject(Object, TransparencyManager.Opened);
    }

    bool HidesHim(Transform eye, Vector3 feet)
    {
        foreach (float height in heights)
            for (int side = -1; side <= 1; side++)
                if (Hangs(eye.Position, (feet + Vector3.UnitY * height + eye.Right * (side * Shoulder) - eye.Position) * Before)) return true;
        return false;
    }

    bool FillsPicture(Transform eye, Vector3 feet)
    {
        float near = Vector3.Distance(eye.Position, feet) * Near;
        int full = 0;
        foreach (float x in columns)
            foreach (float y in rows)
                if (Hangs(eye.Position, (eye.Forward + eye.Right * x + eye.Up * y) * near)) full++;
        return full * 2 >= columns.Length * rows.Length;
    }

    bool Hangs(Vector3 eye, Vector3 way)
    {
        for (int i = 0; i < rim.Length; i++)
            if (Triangle.Meet(eye, way, ribs[i].Position, rim[i], rim[(i + 1) % rim.Length], out _) < 1) return true;
        return false;
    }
}
