namespace Game.Tests;

public sealed class RoofCourseTests
{
    /// <summary>
    /// Up a house, over two roofs, down to the street, up the next house by rope, through the air to the beach and into the sea, with nothing but
    /// keys and mouse.
    /// </summary>
    [Fact]
    public void TheHeroCrossesTheCityByEveryMeans()
    {
        using var play = PlaySession.Open("Game");
        BeginnerKit.Give();
        var (hero, traffic) = (play.Find<Player>(), TrafficManager.Instance);
        var (moves, place) = (hero.Object.Get<AnimationController>(), hero.Transform);
        place.Place(new(-151, 2.5f, -221), Rotations.About(Vector3.UnitY, 27));
        play.Advance(1);
        traffic.MaxCountVehicles = traffic.MaxCountPedestrians = 0;         // nobody runs him over today; the first picture fills the streets
        foreach (var person in play.FindAll<BaseNPC>()) PoolManager.Instance.ReturnToPool(person);       // nor stands in his way
        foreach (var car in play.FindAll<DrivableVehicle>()) PoolManager.Instance.ReturnToPool(car);

        play.Hold(Key.W);
        play.Advance(0.9f);
        Press(Key.Space, 0.5f);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 1);
        play.Hold(Key.LeftShift);           // while its button is hidden
        play.AdvanceUntil(() => IsOnFoot(above: 16), atMost: 9);
        play.AdvanceUntil(() => hero.IsSprinting, atMost: 0.5f);
        play.AdvanceUntil(() => !moves.AnimOnGround, atMost: 3);
        play.AdvanceUntil(() => IsOnFoot(above: 7), atMost: 2);
        play.AdvanceUntil(() => place.Position.Y < 3 && IsOnFoot(above: 2), atMost: 4);
        play.Release(Key.LeftShift);

        play.AdvanceUntil(() => Look(27, 12), atMost: 2);
        play.AdvanceUntil(() => place.Position.Z > -168, atMost: 6);
        play.AdvanceUntil(() => Look(27, 12), atMost: 1);           // the view has come down on the way
        Press(Key.R, 0.2f);
        play.AdvanceUntil(() => moves.IsRopeFlying, atMost: 0.1f);
        play.AdvanceUntil(() => moves.IsWallClimbing, atMost: 4);
        play.AdvanceUntil(() => IsOnFoot(above: 18), atMost: 12);

        moves.UseSuperFly = true;
        play.Advance(0.5f);
        Press(Key.V, 0.1f);
        play.AdvanceUntil(() => Look(250, 3), atMost: 3);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() => place.Position.X < -345, atMost: 14);
        play.Release(Key.LeftShift);
        play.Release(Key.W);
        Press(Key.V, 0.1f);
        play.AdvanceUntil(() => hero.IsSwiming, atMost: 8);
        play.Advance(2);
        Assert.Equal(-1.35f, place.Position.Y, tolerance: 0.15f);
        Assert.False(hero.IsDead);

        bool IsOnFoot(float above) => moves is { AnimOnGround: true, CurAnimState: AnimState.Move } && place.Position.Y > above;

        void Press(Key key, float seconds)
        {
            play.Hold(key);
            play.Advance(seconds);
            play.Release(key);
        }

        // The mouse follows until the eye looks there.
        bool Look(float heading, float up)
        {
            var eye = CameraManager.Instance.CorvaneCamera!.Transform.Forward;
            float aside = Angles.Between(Angles.Heading(eye), heading), rise = up - MathF.Asin(eye.Y) * Angles.ToDegrees;
            play.World.Input.ReportMouse(default, new(Math.Clamp(aside, -30, 30), Math.Clamp(-rise, -30, 30)));
            return Math.Abs(aside) + Math.Abs(rise) < 2;
        }
    }
}
