/*
 * Plays one whole ride in the scene Game: go to the nearest car, get in, drive, brake and get out.
 * Each step needs the one before it to be finished, so the test waits with AdvanceUntil for the
 * state it needs and gives a limit in seconds.
 */
namespace Game.Tests;

/// <summary>The hero takes the car that waits where he begins, as a player does.</summary>
public sealed class RidingTests
{
    [Fact]
    public void WalksToTheDoorDrivesOffAndStepsOutWhereHeStopped()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var riding = PlayerInteractionsManager.Instance;
        var hero = riding.Player;
        var car = play.FindAll<DrivableCar>().MinBy(car => Vector3.Distance(car.Transform.Position, hero.Transform.Position))!;
        // A point in the car's own space, three to its side, so it fits however the car stands.
        // From there the game has to choose this very car.
        hero.Transform.Position = car.Transform.ToWorld(new(-3, 0.1f, -1));
        play.Advance(seconds: 1);
        Assert.Same(car, riding.LastDrivableVehicle);

        riding.GetIntoVehicle();
        play.AdvanceUntil(() => riding.sitInVehicle, atMost: 12);
        // His hips must have come to the driver's seat, not just the flag been set.
        Assert.InRange(Vector3.Distance(riding.CharacterHips.Position, riding.DriverHips.Position), 0, 0.5f);
        play.AdvanceUntil(riding.IsPossibleGetOut, atMost: 5);

        var start = car.Transform.Position;
        play.Hold(Key.W);
        play.Advance(seconds: 2);
        Assert.InRange(car.Speed(), 20, 80);
        play.Release(Key.W);
        play.Hold(Key.S);
        // The brake is held only until he is slower than 5.
        play.AdvanceUntil(() => car.Speed() < 5, atMost: 5);
        play.Release(Key.S);
        Assert.InRange(Vector3.Distance(car.Transform.Position, start), 5, 40);

        riding.GetOutFromVehicle(false);
        play.Advance(seconds: 3);
        Assert.True(hero.IsActive && !riding.inVehicle);
        // He no longer hangs on the car, which would carry him along.
        Assert.Null(hero.Object.Parent);
        Assert.InRange(Vector3.Distance(hero.Transform.Position, car.Transform.Position), 1, 3);
        Assert.Null(car.controller);
    }
}
