/*
 * Shows the figures, parts, materials and movements of the model that the viewer holds at the
 * moment. The buttons only tell the viewer or the model's Performance to move on; Frame then reads
 * the new state from them. Figures and movement are written in every frame, the longer lists only
 * when the name changes.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What a model consists of, and two buttons that show the others.</summary>
sealed class ModelPanel : Element
{
    const int Names = 14;                           // of parts, materials and movements; the rest is counted

    readonly Viewer viewer;
    readonly Element movement;
    readonly Text name = new("", TextStyle.Heading), figures = new(""), parts = new("", TextStyle.Small), materials = new("", TextStyle.Small),
        movements = new("", TextStyle.Small);

    public ModelPanel(Viewer viewer) : base("Models")
    {
        this.viewer = viewer;
        movement = new Button("Next movement", () => Perform(1)) { Key = Key.Down }.With(new KeyCap(Key.Down));
        this.InReach();
        Add(new Column(8) { name, figures, parts, materials, movements }.On(Skin.Glass).In(Palette.Pure).Padded(28, 22).Wide(640).TopLeft(0, 0));
        Add(new Row(20)
        {
            new Button("Previous", viewer.Previous) { Key = Key.Left }.With(new KeyCap(Key.Left)),
            new Button("Next", viewer.Next) { Key = Key.Right }.With(new KeyCap(Key.Right)), movement,
        }.Bottom(0));
    }

    protected override void Frame()
    {
        // Without a model the panel keeps its last words.
        if (viewer.activeObject is not { } model) return;
        viewer.UpdateMeshInfo();
        // The viewer's total is divided by three for display: 3000 there reads as 1000 here.
        // UpdateMeshInfo has to run first, or the figures belong to an earlier state.
        figures.Value = $"LOD Count: {viewer.lodCount}   Mesh Count (LOD 0): {viewer.meshCount}   Total Tris: {viewer.totalTriangles / 3}";
        var performance = model.Find<Performance>();
        movements.Value = performance == null ? "" : $"Movement: {performance.Movement}, one of {performance.Movements.Count}";
        movement.IsShown = performance != null;
        // The name shown doubles as the mark of what is already listed. Models are named by their
        // path, so a new one gets past this line.
        if (name.Value == model.Name) return;
        var mesh = model.Get<MovingModel>().Mesh;
        name.Value = model.Name;
        parts.Value = List("Parts", mesh.PartNames);
        materials.Value = List("Materials", mesh.MaterialNames);
    }

    void Perform(int by) => viewer.activeObject?.Find<Performance>()?.Turn(by);

    static string List(string kind, IEnumerable<string> names)
    {
        string[] all = [.. names];
        // With 17 names the first 14 are written, then "and 3 more"; with 14 or fewer nothing is
        // added, and with none the whole line stays empty.
        return all.Length == 0 ? "" : $"{kind}: {string.Join(", ", all.Take(Names))}{(all.Length > Names ? $" and {all.Length - Names} more" : "")}";
    }
}
