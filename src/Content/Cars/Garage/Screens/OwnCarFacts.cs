/*
 * Shows top speed, speed with nitro, time to a hundred and distance driven for the current car.
 * Show works out the first three afresh when the row appears, when another car is shown and when
 * the unit changes. The distance and its unit are only laid out here; the roster and the settings
 * hold their labels.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one's own car can do by now, and how far it has come.</summary>
public sealed class OwnCarFacts : Row
{
    readonly MainGarageManager garage;
    readonly Text speed = Figure(), pickUp = Figure(), nitro = Caption("");

    public OwnCarFacts(MainGarageManager garage) : base(44)
    {
        this.garage = garage;
        garage.roster.carDashboardParent = this;
        garage.roster.totalDriveLabel = Figure();
        var unit = new Text("KM", TextStyle.Strong);
        garage.settings.KMLabels = [unit];
        this.Padded(new(0, 20, 0, 0));
        Add(new Column { speed, nitro }, new Column { pickUp, Caption("0 to 100") },
            new Column { new Row(8) { garage.roster.totalDriveLabel, unit }.Aligned(0, 0.8f), Caption("Driven") });
        garage.lineUp.CarShown += Show;
        garage.settings.UnitChanged += Show;
    }

    static Text Figure() => new("", new TextStyle(36, Weight.Bold, 1.15f, -0.02f));

    static Text Caption(string words) => new(words, TextStyle.Small, CarsPage.Soft);

    protected override void Enabled() => Show();

    void Show()
    {
        var can = CarFigures.Of(garage.lineUp.cars[garage.lineUp.currentCarNumber]);
        speed.Value = can.SpeedWords(garage);
        // The multiplier turns the figure into the chosen unit: 240 at a multiplier of 0.5 would
        // read "120 with nitro".
        nitro.Value = $"{can.WithNitro * garage.settings.mileMultiplier:0} with nitro";
        pickUp.Value = $"{can.ToHundred:0.0} s";
    }
}
