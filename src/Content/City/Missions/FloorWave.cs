/*
 * Started finds the floor below the blow and puts a ring and dust there; Frame then widens the
 * ring to the blow's reach on that floor and fades it out.
 */
using Game.Mission.Boss;

namespace RooftopRedline.Content;

/// <summary>A ring that runs over the floor as far as its blow hurts.</summary>
sealed class FloorWave(string model, SmashShot blast) : Component
{
    const float Runs = 0.35f, Fades = 0.4f;             // seconds

    readonly MovingModel look = new(model) { KeepsDetail = true, CastsShadow = false };
    SceneObject ring = null!;
    float radius;
    double began;

    protected override void Started()
    {
        (var place, radius) = GroundRing.Under(Transform.Position, blast.m_ExplosionRadius);
        began = Clock.GameTime;
        ring = World.Instantiate(new(model, () => new("Wave") { look }), place, parent: Object);
        Object.Add(new SceneObject("Dust", angles: VehicleDamage.Upwards) { Blasts.Dust(plays: true) }).Transform.Position = place;
        Show(0);
    }

    protected override void Frame() => Show((float)(Clock.GameTime - began));

    /// <summary>
    /// The ring is at full width after 0.35 seconds and only then begins to fade: opacity is 0.5 at
    /// 0.55 seconds and 0 at 0.75, where it is switched off. The least share of 0.05 keeps it from
    /// starting with no width at all.
    /// </summary>
    void Show(float time)
    {
        float share = Math.Clamp(time / Runs, 0.05f, 1);
        ring.Transform.LocalScale = new(radius * share, 1 + share, radius * share);
        look.Opacity = Math.Clamp(1 - (time - Runs) / Fades, 0, 1);
        if (look.Opacity == 0) ring.IsOn = false;
    }
}
