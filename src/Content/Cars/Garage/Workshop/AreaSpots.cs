using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The parts of the car that have a paint of their own, each named where it is.</summary>
public sealed class AreaSpots : Element
{
    public readonly Element Pivot;

    public AreaSpots(string name, params ReadOnlySpan<AreaSpot> spots) : base(name)
    {
        this.Fill().Hidden();
        Pivot = new Element("Pivot").Fill();
        var (first, last) = (spots[0], spots[0]);              // one comes back to where one was
        foreach (var spot in spots)
        {
            Pivot.Add(spot);
            spot.Clicked += _ => last = spot;
        }
        Pivot.Add(new Hints { { Key.Left, Key.Right, "Choose" }, { Key.Enter, "Open" }, { Key.Escape, "Back" } }.In(CarsPage.Soft)
            .BottomLeft(56, 44));
        Add(Pivot);
        Add(new Focus(() => last.IsThere ? last : first));
    }

    protected override void Enabled()
    {
        base.Enabled();
        foreach (var spot in Pivot.Object.Children)
            if (spot.Find<AreaSpot>() is { } part) part.IsShown = part.IsThere;
    }
}
