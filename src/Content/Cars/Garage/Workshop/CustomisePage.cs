/*
 * Puts together the screens for changing a car's look: cards for looks and parts, names on the car
 * for paints and metals, and the workbench. Each card or spot opens its job or change through
 * garage.tuning, which also gets hold of the lists and their pivots here. The workbench only
 * follows that state, frame by frame.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>All that can be changed about the look of a car: first what, then how.</summary>
public sealed class CustomisePage : Element
{
    readonly MainGarageManager garage;
    readonly Workbench bench;

    public CustomisePage(MainGarageManager garage) : base("Customise")
    {
        this.garage = garage;
        this.Fill();
        // The lists need their pictures before EntryList first asks one for a card.
        EntryPictures.Give(garage.workshop);
        AreaList looks = new("Areas", Cards(garage.workshop.Looks)), parts = new("Parts", Cards(garage.workshop.Parts));
        (garage.tuning.visualParent, garage.tuning.visualButtonsPivot, garage.tuning.partsParent) = (looks, looks.Pivot, parts);
        Add(looks, parts, Spots("Paints", garage.workshop.Paint), Spots("Metals", garage.workshop.Metal), bench = new Workbench(garage));
    }

    AreaCard[] Cards(Job[] jobs) => [.. jobs.Select(job => new AreaCard(job.Name, job.Icon, () => garage.tuning.Open(job)))];

    AreaSpots Spots(string name, Job job)
    {
        var spots = new AreaSpots(name, [.. job.Changes.Cast<FinishChange>()
            .Select(change => new AreaSpot(garage, change.Area.Name, change.Area.Place, () => garage.tuning.Open(change)))]);
        // Having Spots also tells ChangeTabs to stay away from this job, as its changes are chosen
        // on the car.
        job.Spots = (spots, spots.Pivot);
        return spots;
    }

    protected override void Frame() => bench.IsShown = garage.tuning.change != null;
}
