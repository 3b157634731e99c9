/*
 * Drives the car through the looping of HarbourNight from either end with only the gas held, and
 * checks that it comes out upright. Each test places the car before an entrance and sets its
 * velocity directly, so that no run-up decides the speed. The greatest height above the looping's
 * origin then tells whether it went over the top, beyond 15 m, without being flung higher than 17
 * m.
 */
namespace Game.Cars.Tests;

/// <summary>The looping at the harbour is a screw, so that nobody has to steer.</summary>
public sealed class LoopingTests
{
    [Theory]
    [InlineData(90, 0, 0), InlineData(125, 0, 0), InlineData(100, 6, 0), InlineData(100, -6, 0), InlineData(120, 4, 0), InlineData(120, -4, 0)]
    [InlineData(110, 0, 2), InlineData(110, 0, -2), InlineData(110, 0, 3), InlineData(110, 0, -3), InlineData(110, 0, 3.8f), InlineData(110, 0, -3.8f)]
    public void WhoeverIsQuickGetsThroughItAlsoAskewOrFromItsEdge(float speed, float askew, float aside)
    {
        using var play = PlaySession.Open("HarbourNight");
        play.Advance(1);
        var (car, body) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>());
        var looping = play.Find<Looping>().Transform.Position;
        // Heading 90 faces +X, so he starts 12 m before it and aside shifts him along Z.
        car.Place(looping + new Vector3(-12, 0.2f, aside), Rotations.About(Vector3.UnitY, 90 + askew));
        (body.Spin, body.Velocity) = (Vector3.Zero, car.Forward * speed / 3.6f);
        play.Hold(Key.W);
        int cash = Saved.Int(SavedKeys.Cash);
        float highest = 0;
        // The maximum outlasts the descent, so both conditions can hold together once he is 20 m
        // beyond.
        play.AdvanceUntil(() => (highest = MathF.Max(highest, car.Position.Y - looping.Y)) > 15 && car.Position.X > looping.X + 20, atMost: 5);
        Assert.InRange(highest, 15, 17);
        Assert.True(car.Up.Y > 0.9f);
        Assert.Equal(cash + 3 * 200, Saved.Int(SavedKeys.Cash));            // the best ride of the harbour paid nothing
    }

    /// <summary>From there one comes first, and was thrown out each time.</summary>
    [Theory, InlineData(90, 0), InlineData(110, 0), InlineData(110, 2), InlineData(110, -2)]
    public void AlsoFromItsOtherEnd(float speed, float aside)
    {
        using var play = PlaySession.Open("HarbourNight");
        play.Advance(1);
        var (car, body, looping) = (TheManager.carObject.Transform, TheManager.carObject.Get<Body>(), play.Find<Looping>());
        var (end, before) = (looping.Transform.ToWorld(looping.Way[^1]), looping.Transform.ToWorld(looping.Way[^2]));
        // From the last point towards the one before it, hence inwards; subtracting 6 m of it puts
        // the car outside.
        var way = (before - end).Level.Normalized;
        car.Place(end - way * 6 + Vector3.Cross(Vector3.UnitY, way) * aside + Vector3.UnitY * 0.3f, Rotations.Looking(way)!.Value);
        (body.Spin, body.Velocity) = (Vector3.Zero, way * speed / 3.6f);
        play.Hold(Key.W);
        float highest = 0;
        // Progress is measured along way, as this end needn't face along an axis.
        play.AdvanceUntil(() => (highest = MathF.Max(highest, car.Position.Y - looping.Transform.Position.Y)) > 15 && Vector3.Dot(car.Position - end, way) > 20, atMost: 6);
        Assert.True(highest < 17 && car.Up.Y > 0.9f);
    }
}
