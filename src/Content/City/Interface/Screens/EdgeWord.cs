using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Says why he gets no farther: the town ends, for which a helicopter has its own words, or his machine stands before deep water.
/// </summary>
sealed class EdgeWord : Element
{
    readonly HintLine line = new("End", new Text("Marisol Bay ends here", TextStyle.Strong)),
        shore = new("Shore", new Text("Deep water: it can't swim", TextStyle.Strong));

    EdgeOfTown? edge;

    /// <param name="height">Units above the lower edge.</param>
    public EdgeWord(float height = 0) : base("Edge of town")
    {
        this.Fill();
        Add(line.Bottom(height).Hidden(), shore.Bottom(height).Hidden());
    }

    protected override void Started() => edge = World.Find<EdgeOfTown>();

    protected override void Frame()
    {
        var ride = PlayerInteractionsManager.Instance is { inVehicle: true } riding ? riding.LastDrivableVehicle : null;
        line.IsShown = edge is { IsReached: true } && ride is not DrivableHelicopter;
        shore.IsShown = !line.IsShown && ride is { controller: MechController { IsBeforeWater: true } };
    }
}
