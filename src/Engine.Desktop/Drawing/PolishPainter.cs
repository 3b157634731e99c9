/*
 * Gathers the finely drawn models in view, sorts them so that equal meshes are neighbours, and
 * draws each run of copies with one call. Look or LookAtFloors fills the list first; Draw may then
 * go over it once for each pass. DrawShadows gathers a list of its own for the sun. Both ways of
 * drawing let PlaceCopies count a run and fill the shared array of places, which holds only until
 * the next run.
 */
namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// Draws what one looks at from near: lacquered cars with their wheels, and floors that mirror them. Copies in the same finish, as the wheels
/// of a car are, share a call.
/// </summary>
sealed class PolishPainter
{
    /// <summary>
    /// Copies travel in the same "bones" array as the parts of a single mesh, so they share its
    /// limit.
    /// </summary>
    const int MostCopies = Mesh.MostParts;

    readonly record struct Seen(MovingModel Model, Puppet Puppet, CardMesh Card);

    /// <summary>
    /// Two lists, so that drawing shadows leaves what Look has found untouched.
    /// </summary>
    readonly List<Seen> seen = [], shades = [];
    readonly Affine[] places = new Affine[MostCopies];
    readonly Vector4[] colours = new Vector4[Mesh.MostMaterials], finishes = new Vector4[Mesh.MostMaterials];
    readonly Vector4[] dents = new Vector4[2 * MovingModel.MostDents];
    /// <summary>
    /// Finishes of a candidate go here, because the arrays above must keep those of the run's first
    /// model for comparison.
    /// </summary>
    readonly Vector4[] nextColours = new Vector4[Mesh.MostMaterials], nextFinishes = new Vector4[Mesh.MostMaterials];

    public bool IsEmpty => seen.Count == 0;

    /// <summary>The height of the floor in which one sees what moves on it.</summary>
    public float? MirrorHeight { get; private set; }

    public void Look(List<MovingModel> models, Sight sight, Camera camera, Quality quality)
    {
        seen.Clear();
        MirrorHeight = null;
        foreach (var model in models)
        {
            // The mask has a bit for each layer: layer 3 is seen if bit 3, worth 8, is set.
            if (!model.IsFine || (camera.Mask >> model.Object.Layer & 1) == 0) continue;
            float distance = Vector3.Distance(model.Transform.Position, sight.Eye);
            if (distance > camera.Far || !sight.Sees(model.Room)) continue;
            model.MarkSeen();
            Add(seen, model, model.Puppet(isPlain: distance > quality.MovingReach));
            // With several mirroring floors in view, the last in the list decides.
            if (model.Mirrors > 0) MirrorHeight = model.Transform.Position.Y;
        }
        // PlaceCopies joins only neighbours, so equal cards have to lie side by side.
        seen.Sort(static (a, b) => a.Card.Number.CompareTo(b.Card.Number));
    }

    /// <summary>Nothing but what belongs to the room.</summary>
    public void LookAtFloors(List<MovingModel> models)
    {
        // Replaces what Look found, without asking camera or distance, and leaves MirrorHeight as
        // it was.
        seen.Clear();
        foreach (var model in models)
            if (model.Mirrors > 0) Add(seen, model, model.Puppet(isPlain: false));
    }

    static void Add(List<Seen> list, MovingModel model, Puppet puppet) => list.Add(new(model, puppet, MovingPainter.CardOf(puppet.Mesh)));

    public void Draw(ShaderProgram program, PolishedPass pass, Tally tally)
    {
        program.Set("shines", pass is PolishedPass.Solid or PolishedPass.Mirrored ? 1 : 0);
        for (int i = 0; i < seen.Count;)
        {
            var (model, puppet, card) = seen[i];
            // Mirroring models are drawn in the Floors pass and in no other; the rest in the other
            // three. Panes also skips cards that have nothing clear.
            if (model.Mirrors > 0 != (pass == PolishedPass.Floors) || pass == PolishedPass.Panes && card.Clear == 0)
            {
                i++;
                continue;
            }
            int rows = puppet.Mesh.Materials.Length;
            // Must come before PlaceCopies, which compares the next models with these arrays. Rows
            // beyond this mesh's materials may still hold another's.
            var (vinyl, tint) = model.Polish(puppet.Mesh, colours, finishes);
            program.Set("colours", colours.AsSpan(0, rows));
            program.Set("finishes", finishes.AsSpan(0, rows));
            program.Set("vinylTint", vinyl == null ? default : Material.Paint(tint, tint.A));
            program.Set("mirrors", model.Mirrors);
            model.FillDents(dents);
            program.Set("dents", dents);
            if (vinyl != null) program.SetTexture("vinyl", 4, Textures.Of(vinyl).Id);
            int copies = PlaceCopies(seen, i, sameFinish: true);
            program.Set("bones", copies == 1 ? puppet.Pose() : places.AsSpan(0, copies));
            // Solid draws only the solid part and Panes only the clear one; Mirrored and Floors
            // draw both at once.
            card.DrawMany(copies, tally, solid: pass != PolishedPass.Panes, clear: pass != PolishedPass.Solid);
            i += copies;
        }
    }

    public void DrawShadows(List<MovingModel> models, Sight sun, ShaderProgram program, Tally tally)
    {
        shades.Clear();
        foreach (var model in models)
            if (model.IsFine && model.CastsShadow && sun.Sees(model.Room)) Add(shades, model, model.Shade());
        shades.Sort(static (a, b) => a.Card.Number.CompareTo(b.Card.Number));
        for (int i = 0; i < shades.Count;)
        {
            // Finishes don't matter to a shadow, so differently painted copies still share a call.
            int copies = PlaceCopies(shades, i, sameFinish: false);
            program.Set("bones", copies == 1 ? shades[i].Puppet.Pose() : places.AsSpan(0, copies));
            shades[i].Card.DrawMany(copies, tally);
            i += copies;
        }
    }

    /// <summary>How many in a row can be drawn at once. Whatever has moving parts is drawn by itself.</summary>
    int PlaceCopies(List<Seen> list, int first, bool sameFinish)
    {
        var card = list[first].Card;
        var mesh = list[first].Puppet.Mesh;
        if (mesh.Parts.Length > 0) return 1;
        int count = 0;
        // The first always fits its own card and skips the check of finishes, so the count is at
        // least 1 and the callers' loops move on. Four equal wheels in a row give 4.
        while (count < MostCopies && first + count < list.Count && list[first + count] is var next && next.Card == card
            && (count == 0 || !sameFinish || WearsTheSame(next.Model, mesh)))
            places[count++] = next.Puppet.Pose()[0];
        return count;
    }

    bool WearsTheSame(MovingModel model, Mesh mesh)
    {
        int rows = mesh.Materials.Length;
        // A model with vinyl never joins a run that another has begun.
        return model.Polish(mesh, nextColours, nextFinishes).Vinyl == null && nextColours.AsSpan(0, rows).SequenceEqual(colours.AsSpan(0, rows))
            && nextFinishes.AsSpan(0, rows).SequenceEqual(finishes.AsSpan(0, rows));
    }
}
