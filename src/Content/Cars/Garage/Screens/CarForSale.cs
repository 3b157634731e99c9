/*
 * Compares the car on show with the one the player drives, in four figures with a bar for each. It
 * registers itself as roster.carLockedParent, whose visibility also steers the buy button and the
 * "Not yours yet" tag. Show does all the writing, at each opening, at each change of car, and when
 * the unit of speed changes.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A car that isn't the player's yet, compared with the one he has.</summary>
public sealed class CarForSale : Column
{
    readonly MainGarageManager garage;
    readonly Text words = new("", ink: CarsPage.Soft), own = new("", TextStyle.Small, CarsPage.Soft);
    readonly Comparison speed = new("Top speed"), pickUp = new("0 to 100"), weight = new("Weight"), offRoad = new("Off the road");

    public CarForSale(MainGarageManager garage) : base(18)
    {
        this.garage = garage;
        garage.roster.carLockedParent = this;
        this.Hidden();
        Add(words, new Row(36) { speed, pickUp, weight, offRoad });
        Add(new Row(10) { new Element().On(new Skin(2, Palette.Red)).Sized(4, 20), own });
        garage.lineUp.CarShown += Show;
        garage.settings.UnitChanged += Show;
    }

    protected override void Enabled() => Show();

    void Show()
    {
        var (shown, mine) = (CarFigures.Of(garage.lineUp.cars[garage.lineUp.currentCarNumber]), CarFigures.OfOwn(garage));
        words.Value = garage.lineUp.scp.description;
        own.Value = "Your " + TheManager.StockOf(Saved.Text(SavedKeys.CurrentCarID))!.title;
        speed.Show(shown.SpeedWords(garage), shown.TopSpeed / 300, mine.TopSpeed / 300);
        // Less is better here, so the seconds are turned round: 3 s fill the bar with 1, and 6 s
        // give 0.5. The other bars are plain shares, of 300 km/h and of 2400 kg, and offRoad is
        // used as it is.
        pickUp.Show($"{shown.ToHundred:0.0} s", 3 / shown.ToHundred, 3 / mine.ToHundred);
        weight.Show($"{shown.Weight:N0} kg", shown.Weight / 2400, mine.Weight / 2400);
        offRoad.Show($"{shown.OffRoad * 100:0}%", shown.OffRoad, mine.OffRoad);
    }
}
