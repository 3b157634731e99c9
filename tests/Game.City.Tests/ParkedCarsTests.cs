/*
 * Puts the player near a park, waits for a drivable mech to appear, then requires cars to be
 * present too.
 */
namespace Game.Tests;

public class ParkedCarsTests
{
    [Fact]
    public void MachinesHaveTheirPlaceHoweverManyCarsWaitAtTheKerb()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(130, 2.6f, -26));      // in sight of the park below the highest tower
        play.AdvanceUntil(() => play.FindAll<DrivableMech>().Count > 0, atMost: 12);
        // Looks for cars only once the wait has ended.
        Assert.NotEmpty(play.FindAll<DrivableCar>());
    }
}
