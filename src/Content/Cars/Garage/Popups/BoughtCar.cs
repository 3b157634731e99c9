/*
 * Shows the car that has just been bought, with one way to the road and one to the paint. The
 * constructor registers the poster with the roster, Enabled fills in the name and the portrait
 * from the line-up, and both buttons pass through Go, which closes the poster before it moves on.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Keys change hands.</summary>
public sealed class BoughtCar : Poster
{
    readonly MainGarageManager garage;
    readonly Picture portrait;
    readonly Text name;

    public BoughtCar(MainGarageManager garage) : this(garage, new Picture("", Fit.Contain).Wide(560).High(300).Bottom(6)) { }

    /// <summary>
    /// The picture is made ahead of the base call, so that the poster and the field get the same
    /// one.
    /// </summary>
    BoughtCar(MainGarageManager garage, Picture portrait) : base("Bought", Colour.FromHex(0x9CCFB2), portrait)
    {
        (this.garage, this.portrait) = (garage, portrait);
        garage.roster.purchasedCarParent = this;
        Back = garage.roster.ClosePurchased;
        name = new Text("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };
        Body.Add(name, new Text("The first scratch is the worst. Get it over with.", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true });
        var drive = new Button("Drive", () => Go(static garage => garage.gate.FreeModeButton(GarageGate.CarGame))) { Look = Button.Act }.With(new KeyCap(Key.Enter)).Growing();
        Body.Add(new Space(20), new Row(18) { new Button("Customize", () => Go(static garage => garage.tuning.OpenVisual()), "paint"), drive });
        StartsAt = drive;
    }

    protected override void Enabled()
    {
        base.Enabled();
        // The line-up's car changes, so name and portrait are read at each opening and not in the
        // constructor.
        name.Value = $"The {garage.lineUp.scp.title} is yours";
        portrait.Texture = World.Assets.Find<Texture>("Interface/Pictures/Showroom/" + garage.lineUp.scp.carID);
    }

    void Go(Action<MainGarageManager> on)
    {
        garage.roster.ClosePurchased();
        on(garage);
    }
}
