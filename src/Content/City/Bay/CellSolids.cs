namespace RooftopRedline.Content;

/// <summary>The boxes of one cell of the city. What is light is an object of its own and falls when it is hit; all that stands fast and is turned alike shares one.</summary>
sealed class CellSolids
{
    public const int PropLooks = 2;                     // shapes of one thing, for the eye near and far; they follow each other
    const int TreeLooks = 3;
    const float Heavy = 6;                              // square metres; what covers more stands fast
    const float Trunk = 0.4f;                           // metres by which it may lean from where the tree was planted

    static readonly Vector3 container = new(6.1f, 2.6f, 2.44f);     // metres

    /// <summary>Whoever gets on top stands on the seat or the table, not in the air as high as their backs, and not to his knees in a planter.</summary>
    static readonly Dictionary<string, float> seats = new() { ["bench"] = 0.48f, ["bistro"] = 0.76f, ["planter"] = 1.22f };       // metres

    readonly CityKit kit;
    readonly CityCell cell;
    readonly (StillBlock Block, int Piece)[] shown;

    // The plan only says that a box is there, not what it is. A cell has thousands of things, so those that count are looked up once.
    readonly int[] vanishing, signs, trees, containers, rails, seating;
    readonly Dictionary<int, (List<SolidBox> Boxes, Func<SceneObject> AsProp)> joined;          // by what is seating

    /// <param name="shown">Where each placement is drawn.</param>
    public CellSolids(CityKit kit, CityCell cell, (StillBlock Block, int Piece)[] shown)
    {
        (this.kit, this.cell, this.shown) = (kit, cell, shown);
        vanishing = Find(static kind => kind.IsAiry, Detail.Full, Detail.Large);
        signs = Find(static kind => kind.IsSign, Detail.Full, Detail.Large);
        trees = Find(static kind => kind.IsTree, Detail.Full);
        containers = Find(static kind => kind.IsContainer, Detail.Full);
        rails = Find(static kind => kind.IsRail, Detail.Fine);
        seating = [.. Find(static kind => kind.IsSeating, Detail.Fine), .. Find(static kind => kind.IsRoofGarden, Detail.Full)];
        joined = seating.ToDictionary(static thing => thing, thing => (new List<SolidBox>(), (Func<SceneObject>)(() => Join(thing))));
    }

    int[] Find(Predicate<PieceKind> isOne, params Detail[] details) => [.. Enumerable.Range(0, cell.Placements.Length)
        .Where(thing => cell.Placements[thing] is var placed && details.Contains(placed.Detail) && isOne(kit.KindOf(placed)))];

    public void AddTo(SceneObject things)
    {
        foreach (var box in cell.Boxes)
            if (!StandsFast(box)) things.Add(Prop(box, box.Thing, FamilyOf(cell.Placements[box.Thing]), Layers.ComplexStaticObject, LetsLook(box)));
        foreach (var alike in cell.Boxes.Where(StandsFast).GroupBy(box => (box.Yaw, box.IsHouse, LetsLook(box) || ContainerAt(box) >= 0)))
        {
            var (yaw, isHouse, letsLook) = alike.Key;
            var fast = isHouse
                ? new SceneObject("Houses", angles: new(0, yaw, 0), layer: Layers.SimpleStaticObject)
                : new SceneObject("Trees", angles: new(0, yaw, 0), layer: Layers.ComplexStaticObject);
            foreach (var box in alike)
            {
                var solid = Solid(box, Vector3.Zero);
                fast.Add(solid);
                if (Loosen(box, fast.Layer) is var (family, asProp)) (fast.Find<Cargo>() ?? fast.Add(new Cargo())).Add(solid, family, asProp);
            }
            if (letsLook) fast.Add(new IgnoreCollision());
            things.Add(fast);
        }
    }

    static bool StandsFast(SolidBox box) => box.Thing < 0 || box.Size.X * box.Size.Z > Heavy;

    PdoConfiguration FamilyOf(in Placement thing)
        => thing.Detail == Detail.Full ? kit.Families.Trees : kit.KindOf(thing).IsBush ? kit.Families.Bushes : kit.Families.Props;

    /// <summary>What tears out something that stands fast, and what it is from then on. Nothing for a wall.</summary>
    (PdoConfiguration Family, Func<SceneObject> AsProp)? Loosen(SolidBox box, int layer)
    {
        if (ContainerAt(box) is >= 0 and var container) return Alone(box, container, kit.Families.Cargo, layer);
        if (RailAt(box) is >= 0 and var rail) return Alone(box, rail, kit.Families.Rails, layer);
        if (TreeAt(box) is >= 0 and var tree) return Alone(box, tree, kit.Families.Trees, layer);
        if (box.IsHouse || PartOf(box, seating) is not (>= 0 and var whole)) return null;
        joined[whole].Boxes.Add(box);
        return (kit.Families.Props, joined[whole].AsProp);
    }

    (PdoConfiguration, Func<SceneObject>) Alone(SolidBox box, int thing, PdoConfiguration family, int layer)
        => (family, () => Prop(box, thing, family, layer, LetsLook(box)));

    /// <summary>Posts, a table and benches stand and fall together.</summary>
    SceneObject Join(int thing)
    {
        var boxes = joined[thing].Boxes;
        var prop = Prop(boxes[0], thing, kit.Families.Props, Layers.ComplexStaticObject, letsLook: true);
        foreach (var box in boxes[1..]) prop.Add(Solid(box, cell.Placements[thing].At));
        return prop;
    }

    SceneObject Prop(SolidBox box, int thing, PdoConfiguration family, int layer, bool letsLook)
    {
        const float roof = 0.6f;            // metres above what is solid; the back of a bench is lower
        ref readonly var placed = ref cell.Placements[thing];
        var looks = shown.AsSpan(thing, placed.Detail == Detail.Full ? TreeLooks : PropLooks).ToArray();
        ref readonly var look = ref looks[0].Block.Pieces[looks[0].Piece];
        if (seats.TryGetValue(look.Mesh.Name, out float seat)) box = Lowered(box, seat);
        float top = Vector3.Transform(look.Mesh.Bounds.High, look.Place).Y;
        var prop = new SceneObject("Furniture", placed.At, new(0, box.Yaw, 0), layer: layer)
        {
            Solid(box, placed.At),
            new PseudoDynamicObject { m_Config = family, HasRoof = top > box.Middle.Y + box.Size.Y / 2 + roof, IsFrame = PieceKind.Begins(look.Mesh, "bicycle") },
            new Furniture(looks),
        };
        prop.Transform.LocalRotation *= Furniture.LeanOf(look.Mesh);
        if (letsLook) prop.Add(new IgnoreCollision());
        return prop;
    }

    static SolidBox Lowered(SolidBox box, float height)
        => box with { Middle = box.Middle - (box.Size.Y - height) / 2 * Vector3.UnitY, Size = box.Size with { Y = height } };

    /// <summary>Its centre is seen from an object that is turned as the box is.</summary>
    static BoxCollider Solid(SolidBox box, Vector3 at)
        => new(box.Size.X, box.Size.Y, box.Size.Z) { Centre = Vector3.Transform(box.Middle - at, Rotations.About(Vector3.UnitY, -box.Yaw)) };

    /// <summary>What vanishes before it hides him doesn't hold the eye. On roofs the plan doesn't say what it is, but letters that tall are no house.</summary>
    bool LetsLook(SolidBox box)
        => box.IsHouse ? PartOf(box, signs) is >= 0 and var sign && IsNoLarger(box.Size, cell.Placements[sign])
            : IsThin(box) || (box.Thing >= 0 ? kit.KindOf(cell.Placements[box.Thing]).IsAiry : PartOf(box, vanishing) >= 0);

    /// <summary>A trunk or a post: the camera would leap at each that passes between it and the hero.</summary>
    static bool IsThin(SolidBox box) => MathF.Min(box.Size.X, box.Size.Z) < 1;

    bool IsNoLarger(Vector3 size, in Placement thing) => size.Length() < Vector3.TransformNormal(kit.MeshOf(thing).Bounds.Size, thing.Matrix).Length();

    // Each finds the first shape of what a box stands for, or -1.
    int ContainerAt(SolidBox box) => box.Thing >= 0 || Vector3.Distance(box.Size, container) > 0.1f ? -1 : StandingOn(Foot(box), 0.1f, containers);
    int RailAt(SolidBox box) => box.Thing >= 0 || box.Size is not { Y: 1, Z: < 0.3f } ? -1 : StandingOn(Foot(box), 0.1f, rails);
    int TreeAt(SolidBox box) => box.IsHouse ? -1 : StandingOn(Foot(box), Trunk, trees);          // a cypress is as wide at its foot as above

    int PartOf(SolidBox box, int[] some)
    {
        const float widest = 8;             // metres from its middle
        foreach (int thing in some)
        {
            ref readonly var placed = ref cell.Placements[thing];
            if (Vector3.DistanceSquared(placed.At, Foot(box)) > widest * widest || !Matrix4x4.Invert(placed.Matrix, out var own)) continue;
            var (middle, bounds) = (Vector3.Transform(box.Middle, own), kit.MeshOf(placed).Bounds);
            if (Vector3.Clamp(middle, bounds.Low, bounds.High) == middle) return thing;
        }
        return -1;
    }

    int StandingOn(Vector3 place, float within, int[] some)
    {
        foreach (int thing in some)
            if (Vector3.Distance(cell.Placements[thing].At, place) < within) return thing;
        return -1;
    }

    static Vector3 Foot(SolidBox box) => box.Middle - box.Size.Y / 2 * Vector3.UnitY;
}
