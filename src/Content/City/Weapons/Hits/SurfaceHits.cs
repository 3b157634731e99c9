namespace RooftopRedline.Content;

/// <summary>Shots that hurt nobody: walls crumble, panes break, lamp posts ring, water leaps.</summary>
sealed class SurfaceHits : SparksSFX
{
    const float Reach = 90, Near = 0.25f;           // metres

    Debris debris = null!;

    protected override void Created()
    {
        base.Created();
        debris = new(Object);
    }

    /// <summary>A glance from the player's eye finds out what it was. Where that doesn't get through, there is nothing to show.</summary>
    public override void Emit(Vector3 pos)
    {
        if (World.Graphics.MainCamera is not { } eye) return;
        var from = eye.Transform.Position;
        var (way, distance) = (pos - from, Vector3.Distance(pos, from));
        var (queries, hero) = (World.Physics.Queries, PlayerManager.Instance.Player.MainRigidbody);        // the eye looks past him
        bool isSolid = queries.Ray(from, way, MathF.Min(Reach, distance + Near), out var hit, Layers.Solids, hero, withTriggers: false);
        float free = isSolid ? hit.Distance : MathF.Min(Reach, distance);
        if (queries.Ray(from, way, free, out var surface, Layers.Mask(Layers.Water))) debris.Emit(Stuff.Water, surface.Point, Vector3.UnitY);
        else if (isSolid && MathF.Abs(hit.Distance - distance) < Near) Crumble(hit, way.Normalized);
    }

    void Crumble(Hit hit, Vector3 way)
    {
        if (hit.Object.Find<WeatherTank>() is { } tank)
        {
            tank.Splinter(hit.Point, debris);
            return;
        }
        var (stuff, coat) = Stuffs.Of(hit, way, World.Graphics);
        var place = coat?.Place ?? hit.Point;
        debris.Emit(stuff, place, hit.Normal, coat?.Colour);
        if (hit.Body != null || hit.Object.FindAbove<PseudoDynamicObject>() != null) return;         // it falls, and its holes would hang in the air
        if (stuff == Stuff.Glass) Scars.Instance?.Crack(place, hit.Normal);
        else if (stuff is Stuff.Stone or Stuff.Wood) Scars.Instance?.Pierce(place, hit.Normal);
    }
}
