using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The boat on which the lamp's lens is hidden, below a sheet. A helicopter takes it from there: it hangs below, comes to lie beside it, and stays
/// there until Bruno has looked at it.
/// </summary>
sealed class SilenceTwo : Component
{
    const string Found = "SaltWater", Fetched = "ATonOfLight";
    const float Rope = 6;                           // metres
    const float Quay = 2.45f;                       // metres above the sea: where it is set down

    static readonly Quaternion toTheSwimmer = Rotations.About(Vector3.UnitY, -90);
    static readonly Vector3 berth = new(-75.5f, 0, -361.5f), deck = new(0, 0.75f, 1.9f);

    readonly SceneObject boat = new("Silence Two", berth, new(0, 180, 0), isOn: false), lens = new("Lens", isOn: false), rope = new("Rope", isOn: false);

    protected override void Started()
    {
        Object.Add(boat);
        Object.Add(lens);
        lens.Add(rope);
    }

    void Build()
    {
        boat.Add(new MovingModel("Courses/Port/fishing_boat"));
        lens.Add(new MovingModel(Sheet()));
        rope.Add(new MovingModel(new MeshBuilder("Rope", World.Graphics.Materials) { Colour = Palette.Charcoal }
            .Box(new(0.05f, Rope, 0.05f), new(0, Rope / 2, 0), edge: 0.01f).Finish()));
    }

    /// <summary>Also while people speak of it, and the game stands still.</summary>
    protected override void Frame()
    {
        var runner = GameEventManager.Instance;
        var fetching = runner.ActiveQwests.Find(static quest => quest.Name == Fetched);
        bool isNeeded = fetching != null || runner.Runs(Found);
        if (isNeeded && boat.Find<MovingModel>() == null) Build();
        boat.IsOn = lens.IsOn = isNeeded;
        if (!isNeeded) return;
        var step = fetching?.currentTask;
        bool hangs = step is LeaveACarAtPointTask && PlayerInteractionsManager.Instance.IsDrivingAVehicle();
        rope.IsOn = hangs;
        if (hangs) Hang(PlayerInteractionsManager.Instance.LastDrivableVehicle!.Transform);
        else if (step is not ReachPointTask { PointPosition.Y: > 2 }) lens.Transform.Place(boat.Transform.ToWorld(deck), toTheSwimmer);
    }

    /// <summary>Where there is no room below, it lies beside him.</summary>
    void Hang(Transform copter)
    {
        var place = copter.Position - Vector3.UnitY * Rope;
        float above = MathF.Max(0, Quay - place.Y);
        lens.Transform.Position = place + new Vector3(0, above, 0) + copter.Right.Level * above;
        rope.IsOn = above == 0;
    }

    /// <summary>Out of a gap it looks at whoever comes.</summary>
    static Mesh Sheet()
    {
        const int folds = 14;
        var mesh = new MeshBuilder("Sheet", World.Current.Graphics.Materials) { Colour = Colour.FromHex(0xF1E6D2) };
        (float Wide, float High)[] rings = [(0.98f, 0), (0.84f, 0.75f), (0.68f, 1.35f), (0.3f, 1.62f)];
        for (int fold = 0; fold < folds; fold++)
        {
            for (int ring = 1; ring < rings.Length; ring++) mesh.Face(At(ring - 1, fold + 1), At(ring, fold + 1), At(ring, fold), At(ring - 1, fold));
            mesh.Face(At(rings.Length - 1, fold + 1), new(0, 1.66f, 0), At(rings.Length - 1, fold));
        }
        Disc(0.46f, 0.9f, Palette.Charcoal);
        Disc(0.38f, 0.93f, Colour.FromHex(0x8FE0DC));
        Disc(0.14f, 0.96f, Palette.Pure);
        return mesh.Finish();

        Vector3 At(int ring, int fold)
        {
            var (wide, high) = rings[ring];
            float hem = wide * (fold % 2 == 0 ? 1 : 0.9f);
            var (sin, cos) = MathF.SinCos(fold % folds * MathF.Tau / folds);
            return new(sin * hem, high, cos * hem);
        }

        void Disc(float radius, float ahead, Colour colour)
        {
            mesh.Colour = colour;
            var corners = new Vector3[12];
            for (int i = 0; i < corners.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners.Length);
                corners[i] = new(-sin * radius, 0.72f + cos * radius, ahead);
            }
            mesh.Face(corners);
        }
    }
}
