using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Whoever only runs is kept from a fall that would hurt. While he pushes against the edge, this names the key that takes him over.</summary>
sealed class RoofEdgeWord : Element
{
    const float Meant = 0.3f;                       // seconds that he pushes
    const float Pushes = 0.7f, Stands = 1;          // of the stick; metres per second
    const float Ahead = 1.4f, Deep = 1.2f;            // metres to what lies behind the edge, and below it

    readonly HintLine line = new("Over", new KeyCap(Key.Space), new Text("Over the edge", TextStyle.Strong));
    float pushed;

    public RoofEdgeWord() : base("Roof's edge")
    {
        this.Fill();
        Add(line.Hidden());
    }

    protected override void Frame()
    {
        pushed = IsHeld(PlayerManager.Instance) ? pushed + Clock.FrameTime : 0;
        line.IsShown = pushed > Meant;
    }

    static bool IsHeld(PlayerManager heroes)
        => new Vector2(Controls.GetAxis("Horizontal"), Controls.GetAxis("Vertical")).Length() > Pushes
        && !PlayerInteractionsManager.Instance.inVehicle && heroes.AnimationController is { AnimOnGround: true, IsWallClimbing: false }
        && heroes.Player is { IsSwiming: false } hero && hero.MainRigidbody.Velocity.Length() < Stands && EndsBefore(hero.Transform);

    static bool EndsBefore(Transform feet) => !World.Current.Physics.Queries.Ray(feet.Position + feet.Forward * Ahead + Vector3.UnitY, -Vector3.UnitY,
        1 + Deep, out _, Layers.Surface, withTriggers: false);
}
