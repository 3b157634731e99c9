using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Says why he gets no farther. A helicopter has its own words for it.</summary>
sealed class EdgeWord : Element
{
    readonly HintLine line = new("End", new Text("Marisol Bay ends here", TextStyle.Strong));
    EdgeOfTown? edge;

    /// <param name="height">Units above the lower edge.</param>
    public EdgeWord(float height = 0) : base("Edge of town")
    {
        this.Fill();
        Add(line.Bottom(height).Hidden());
    }

    protected override void Started() => edge = World.Find<EdgeOfTown>();

    protected override void Frame()
        => line.IsShown = edge is { IsReached: true } && PlayerInteractionsManager.Instance is not { inVehicle: true, LastDrivableVehicle: DrivableHelicopter };
}
