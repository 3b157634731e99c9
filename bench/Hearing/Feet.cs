/*
 * Measures the hero's steps, his leap and his landings on one bare stage. Go holds its keys inside
 * the measured five seconds and releases them there, so setting off counts in the mean. Fall sets
 * him in the air and measures until he has landed.
 */
using Game.Tests;

namespace RooftopRedline.Bench;

/// <summary>The hero on his way, alone on a plain.</summary>
static class Feet
{
    public static void Hear(Ear ear)
    {
        using var stage = new HeroStage(things: static () => [CitySounds.Effects()]);
        var play = stage.Play;
        play.Advance(1);
        void Go(string how, float should, params Key[] keys) => ear.HearAll(how, should, () =>
        {
            foreach (var key in keys) play.Hold(key);
            play.Advance(5);
            foreach (var key in keys) play.Release(key);
        });
        Go("strolling", -36, Key.W, Key.LeftControl);
        play.Advance(1);
        Go("crouching", -42, Key.W, Key.C);
        play.Advance(1);
        Go("running", -30, Key.W);
        Go("sprinting", -26, Key.W, Key.LeftShift);
        play.Advance(3);
        ear.Hear("leap", -30, () =>
        {
            play.Tap(Key.Space);
            play.Advance(0.4f);
        });
        play.Advance(3);
        void Fall(float height, float should) => ear.Hear($"landing, {height} m", should, () =>
        {
            // Filled up before each drop, so that the harm of one fall does not carry over into
            // the next.
            stage.Player.Health.Setup(1000, 1000);
            stage.Hero.Transform.Position = new(0, height, 0);
            // These four seconds have to cover the fall itself as well as the landing.
            play.Advance(4);
        });
        Fall(2, -26);
        Fall(25, -15);
    }
}
