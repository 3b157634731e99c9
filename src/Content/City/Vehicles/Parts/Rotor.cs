namespace RooftopRedline.Content;

/// <summary>What one sees of a rotor that runs: blades too fast for the eye, and what they blow off the ground.</summary>
/// <param name="discs">Each lies where a rotor turns.</param>
/// <param name="dust">Flat over the ground, all around.</param>
sealed class Rotor(WorldSprite[] discs, Particles dust) : Component
{
    public float Blurs = 0.2f, Whirls = 0.45f;          // of its highest speed: from here on one sees a disc, and here no blades any more
    // The engine counts slower turns than one wants to see.
    public float Turns = 1025, RunsOut = 0.2f;           // degrees a second at its highest speed; share of it that it loses in a second
    public float Thickness = 0.42f;                     // of the disc
    public float Reach = 11;                            // metres above the ground within which dust flies
    public float Rate = 130;                            // puffs a second, close to the ground

    const float Veils = 230;                            // degrees a second, as the eye makes them out
    const float Hub = 0.12f;                            // of a rotor, once its blades are a disc
    static readonly Colour sand = Colour.FromHex(0xEBE3D3), spray = Colour.FromHex(0xEAF6F8);

    DrivableHelicopter helicopter = null!;
    float run;                                          // share of its highest speed that one sees
    bool isWhirling;

    protected override void Created() => helicopter = Object.Get<DrivableHelicopter>();

    protected override void Enabled() => run = 0;

    protected override void Frame()
    {
        run = MathF.Max(helicopter.RotorShare, run - RunsOut * Clock.FrameTime);
        if (run > 0)
        {
            helicopter.BigBlade!.Transform.Turn(new(0, run * Turns * Clock.FrameTime, 0));
            helicopter.SmallBlade!.Transform.Turn(new(run * Turns * Clock.FrameTime, 0, 0));
        }
        float share = Math.Clamp((run - Blurs) / (Whirls - Blurs), 0, 1);
        foreach (var disc in discs)
        {
            disc.IsOn = share > 0;
            disc.Colour = new(0.06f, 0.06f, 0.07f, Thickness * share);
            disc.Transform.Turn(new(0, 0, Veils * Clock.FrameTime));
        }
        if (isWhirling != share >= 1) ShowBlades(isWhirling);
        Blow(share);
    }

    void ShowBlades(bool areSeen)
    {
        isWhirling = !areSeen;
        helicopter.BigBlade!.Transform.LocalScale = areSeen ? Vector3.One : new(Hub, 1, Hub);
        helicopter.SmallBlade!.Transform.LocalScale = areSeen ? Vector3.One : new(1, Hub, Hub);
    }

    void Blow(float share)
    {
        dust.IsEmitting = false;
        if (share <= 0) return;
        var place = Transform.Position;
        if (!World.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, Reach + 1, out var ground, Layers.Surface, helicopter.MainRigidbody))
            return;
        var colour = ground.Collider.Layer == Layers.Water ? spray : sand;
        float near = 1 - ground.Distance / (Reach + 1);
        dust.Transform.Position = ground.Point + Vector3.UnitY * 0.15f;
        (dust.First, dust.Last) = (colour.Fade(0.75f * near), colour.Fade(0));
        (dust.Rate, dust.IsEmitting) = (Rate * share * near, true);
    }
}
