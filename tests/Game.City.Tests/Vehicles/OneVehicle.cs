/*
 * Gives each test a stage of its own with a hero and ground that people can walk on, and tears it
 * down afterwards. Park leaves a vehicle standing empty at x = 3.2; Take goes through Park and
 * then puts him at the wheel. Both let the clock run before they return, 2 seconds in all for
 * Take.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>The hero and one vehicle on an empty plain.</summary>
public abstract class OneVehicle : IDisposable
{
    public static TheoryData<string> TwoWheelers => [.. Motorbikes.All.Append(Fleet.Bicycle).Select(static plan => plan.Name)];

    private protected readonly HeroStage stage = new(things: () => [new("Ways") { new NavigationSurface(AgentKind.People, 60) }]);

    private protected PlaySession Play => stage.Play;
    private protected static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose()
    {
        stage.Dispose();
        GC.SuppressFinalize(this);
    }

    private protected T Park<T>(VehiclePlan plan) where T : DrivableVehicle
    {
        var vehicle = HeroStage.Park<T>(plan, x: 3.2f);
        vehicle.ConstraintsSetup(true);
        Play.Advance(seconds: 1.5f);
        return vehicle;
    }

    private protected T Take<T>(VehiclePlan plan) where T : DrivableVehicle
    {
        var vehicle = Park<T>(plan);
        Riding.InstantEnterVehicle(vehicle, false);
        Play.Advance(seconds: 0.5f);
        return vehicle;
    }
}
