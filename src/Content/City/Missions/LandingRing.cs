/*
 * Draws two rings below a shot's end point: a red edge sized by the explosion, and an amber one
 * that shrinks to nothing as the shot arrives.
 */
using Game.Mission.Boss;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Shows where something that flies will come down. It closes in as that comes nearer.</summary>
sealed class LandingRing(RocketShot shot) : Component
{
    readonly GroundRing edge = new(), hand = new();

    protected override void Created()
    {
        (edge.Line.Width, edge.Line.Colour) = (0.14f, Palette.Red);
        (hand.Line.Width, hand.Line.Colour) = (0.1f, Palette.Amber);
        Object.Add(edge.Line);
        Object.Add(hand.Line);
    }

    protected override void Late()
    {
        // The share of the flight still ahead: with 5 of 20 metres left it is 0.25, so amber has a
        // quarter of the radius.
        float left = shot.active ? Safe.Divide(Vector3.Distance(shot.currentPosition, shot.endPosition), shot.distance) : 0;
        var (place, radius) = GroundRing.Under(shot.endPosition, shot.m_ExplosionRadius);
        edge.Draw(place, radius, shot.active ? 1 - left * 0.5f : 0);
        hand.Draw(place, radius * left, shot.active ? 0.8f : 0);
    }
}
