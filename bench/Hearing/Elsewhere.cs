/*
 * Measures the hero's flight and his line on one stage, then his dive and his strokes on a second
 * one with water. The order within each stage matters: keys held for one case carry over into the
 * next until they are released, and the waits between cases keep run-ups out of the figures.
 */
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>The hero where nobody walks: on his line, in the air, and in the water.</summary>
static class Elsewhere
{
    const float Sea = 6;                    // metres

    public static void Hear(Ear ear)
    {
        using (var stage = new HeroStage(height: 30, things: static () => [CitySounds.Effects(), new("Wall", new(0, 30, 30), layer: Layers.SimpleStaticObject) { new BoxCollider(40, 60, 2) }]))
        {
            var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
            moves.UseSuperFly = true;
            play.Advance(0.5f);
            ear.Hear("takes off", -21, () => Press(play, Key.V, 1));
            ear.HearAll("hovers", -30, () => play.Advance(5));
            play.Hold(Key.S);
            play.Hold(Key.LeftShift);
            // Both keys are already down for three seconds before the measurement, so the mean
            // holds steady flight and not the change from hovering.
            play.Advance(3);
            ear.HearAll("flies fast", -21, () => play.Advance(5));
            play.Release(Key.S);
            play.Release(Key.LeftShift);
            Press(play, Key.V, 8);
            // Put back at the origin and given two seconds, so the line is measured from the
            // ground and not from wherever the flight ended.
            stage.Hero.Transform.Place(Vector3.Zero, Quaternion.Identity);
            play.Advance(2);
            ear.Hear("line", -23, () => Press(play, Key.R, 0.6f));
        }
        // The box is 6 m high and its centre lies 3 m below its object, so the water reaches from
        // 0 to 6 m and the hero starts 6 m above it.
        using (var stage = new HeroStage(height: Sea + 6, things: static () =>
            [CitySounds.Effects(), new("Sea", new(0, Sea, 0), layer: Layers.Water) { new BoxCollider(90, 6, 90) { IsTrigger = true, Centre = new(0, -3, 0) } }]))
        {
            var play = stage.Play;
            ear.Hear("dive", -19, () => play.Advance(2));
            play.Advance(3);
            play.Hold(Key.W);
            play.Advance(1);
            ear.Hear("stroke", -27, () => play.Advance(5));
        }
    }

    /// <summary>
    /// Lasts 0.1 s longer than asked: takes off, with 1, is measured over 1.1 s.
    /// </summary>
    static void Press(PlaySession play, Key key, float seconds)
    {
        play.Hold(key);
        play.Advance(0.1f);
        play.Release(key);
        play.Advance(seconds);
    }
}
