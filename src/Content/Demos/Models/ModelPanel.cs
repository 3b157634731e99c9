using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a model consists of, and two buttons that show the others.</summary>
sealed class ModelPanel : Element
{
    const int Names = 14;                           // of parts, materials and movements; the rest is counted

    readonly Viewer viewer;
    readonly Text name = new("", TextStyle.Heading), figures = new(""), parts = new("", TextStyle.Small), materials = new("", TextStyle.Small),
        movements = new("", TextStyle.Small);

    public ModelPanel(Viewer viewer) : base("Models")
    {
        this.viewer = viewer;
        this.InReach();
        Add(new Column(8) { name, figures, parts, materials, movements }.On(Skin.Glass).In(Palette.Pure).Padded(28, 22).Wide(640).TopLeft(0, 0));
        Add(new Row(20)
        {
            new Button("Previous", viewer.Previous) { Key = Key.Left }.With(new KeyCap(Key.Left)),
            new Button("Next", viewer.Next) { Key = Key.Right }.With(new KeyCap(Key.Right)),
        }.Bottom(0));
    }

    protected override void Frame()
    {
        if (viewer.activeObject is not { } model) return;
        viewer.UpdateMeshInfo();
        figures.Value = $"LOD Count: {viewer.lodCount}   Mesh Count (LOD 0): {viewer.meshCount}   Total Tris: {viewer.totalTriangles / 3}";
        if (name.Value == model.Name) return;
        var mesh = model.Get<MovingModel>().Mesh;
        name.Value = model.Name;
        parts.Value = List("Parts", mesh.PartNames);
        materials.Value = List("Materials", mesh.MaterialNames);
        movements.Value = List("Movements", MovementsOf(model.Name));
    }

    /// <summary>Machines bring their own, people share theirs.</summary>
    IEnumerable<string> MovementsOf(string path) => path.Split('/')[0] switch
    {
        "Machines" or "Bosses" => World.Assets.Get<ClipSet>(path).Names,
        "People" => World.Assets.FindAll<ClipSet>("People").SelectMany(static clips => clips.Names),
        _ => [],
    };

    static string List(string kind, IEnumerable<string> names)
    {
        string[] all = [.. names];
        return all.Length == 0 ? "" : $"{kind}: {string.Join(", ", all.Take(Names))}{(all.Length > Names ? $" and {all.Length - Names} more" : "")}";
    }
}
