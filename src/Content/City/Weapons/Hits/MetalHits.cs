/*
 * Chooses between metal and glass debris for a hit on a machine, by looking up the model at that
 * point and the coat that a short line through it meets.
 */
namespace RooftopRedline.Content;

/// <summary>Vehicles and machines: sparks fly and the sheet rings, but their windows splinter.</summary>
sealed class MetalHits : SparksHitEffect
{
    const float Reach = 0.35f, Near = 0.02f;        // metres

    readonly Collider[] struck = new Collider[4];
    Debris debris = null!;

    protected override void Created()
    {
        base.Created();
        debris = new(Object);
    }

    public override void Emit(Vector3 pos)
    {
        if (pos == Vector3.Zero || World.Graphics.MainCamera is not { } eye) return;
        int count = World.Physics.Queries.Overlap(pos, Near, struck, Layers.Mask(Layers.BigDynamic));
        var model = count == 0 ? null : (struck[0].Body?.Object ?? struck[0].Object).FindBelow<MovingModel>();
        var outwards = (eye.Transform.Position - pos).Normalized;
        // The line runs from 0.35 m on the camera's side to 0.35 m beyond, so a pane slightly off
        // the collider is still met. Without a model the coat is null, which counts as metal.
        debris.Emit(Stuffs.IsGlass(model?.CoatBetween(pos + outwards * Reach, pos - outwards * Reach)) ? Stuff.Glass : Stuff.Metal, pos, outwards);
        Array.Clear(struck);
    }
}
