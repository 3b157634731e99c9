using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The cars, one at a time: one's own with what it can do, the others with what they cost.</summary>
public sealed class CarsPage : Element
{
    public static readonly Colour Soft = Palette.Pure.Fade(0.72f);

    /// <summary>Windows in which the facts stand above the buttons, not beside them.</summary>
    public const float Narrow = 1600;

    readonly MainGarageManager garage;
    readonly Text name = new("", TextStyle.Giant);
    readonly Element dots = new Element("Dots").Sized(360, 10).Top(76);
    readonly Column facts;
    readonly (Element Control, Key Key)[] walks;            // from car to car
    Dots? shown;
    bool wasHere;

    public CarsPage(MainGarageManager garage) : base("Cars")
    {
        this.garage = garage;
        this.Fill().In(Palette.Pure).Hidden();
        (garage.carsMenuParent, garage.selectcar) = (this, this);
        garage.CarShown += Show;

        garage.leftArrow = garage.leftArrowCars = Arrow("left").Left(56);
        garage.rightArrow = garage.rightArrowCars = Arrow("right").Right(56);
        garage.leftrightarrowbtn = new Element("Arrows") { dots }.Fill();
        walks = [(End(), Key.Left), (End(), Key.Right), (garage.leftArrowCars, Key.Left), (garage.rightArrowCars, Key.Right)];
        foreach (var (control, key) in walks)
        {
            control.Key = key;
            garage.leftrightarrowbtn.Add(control);
        }
        Add(garage.leftrightarrowbtn);

        var locked = new Row(8) { new Icon("lock", 20), new Text("Not yours yet", TextStyle.SmallStrong) }.On(Skin.Tag)
            .In(Palette.Pure).Padded(16, 0).High(40);
        garage.CarShown += () => locked.IsShown = garage.carLockedParent.IsShown;
        facts = new Column { locked, name, new OwnCarFacts(garage), new CarForSale(garage) }.Aligned(0, 0).BottomLeft(56, 48);
        garage.customizationButtonsParent = new Row(18)
        {
            new Button("PARTS", garage.OpenParts, "rims") { Key = Key.P }.With(new KeyCap(Key.P)),
            new Button("UPGRADE", garage.OpenUpgrade, "engine") { Key = Key.U }.With(new KeyCap(Key.U)),
            new Button("CUSTOMIZE", garage.OpenVisual, "paint") { Key = Key.C }.With(new KeyCap(Key.C)),
        };
        var (drive, buy) = (new Button("DRIVE", garage.DriveButton) { Look = Button.Act }.With(new KeyCap(Key.Enter)), new BuyButton(garage));
        garage.openMapsButton = drive;
        garage.selectCarParent = new Element("Car")
        {
            facts,
            new Row(18)
            {
                new Button("", garage.LookButton, "camera") { Key = Key.E }.With(new KeyCap(Key.E)).Named("Look"), garage.customizationButtonsParent, drive, buy,
            }.BottomRight(56, 56),
        }.Fill();
        Add(garage.selectCarParent);
        drive.Add(new Focus(() => drive));
        buy.Add(new Focus(() => buy.Button));
    }

    Button Arrow(string side)
    {
        var arrow = Button.Round(side);
        arrow.IsFocusable = false;
        arrow.Add(new CarShopArrowsButton { mg = garage, left = side == "left", right = side == "right" });
        return arrow;
    }

    /// <summary>Takes the key where no car is left, or it would walk along the buttons.</summary>
    static Element End() => new Element("End") { Clicked = static _ => { } }.Sized(0);

    /// <summary>Whoever has steered up to the bar walks along it, and the cars stay.</summary>
    protected override void Frame()
    {
        facts.Shift = new(0, Screen.Size.X < Narrow ? 110 : 0);
        bool isInBar = Screen.FocusByKeys && Screen.Focused?.IsWithin(garage.upBarParent) == true;
        foreach (var (control, key) in walks) control.Key = isInBar ? Key.None : key;
    }

    protected override void Enabled()
    {
        Show();
        if (wasHere || Saved.Int(SavedKeys.MainGarageOpenedNew) > 1) return;
        wasHere = garage.newCareerCreatedParent.IsShown = true;
    }

    void Show()
    {
        name.Value = garage.scp.title;
        if (shown == null) dots.Add(shown = new Dots(garage.cars.Length, garage.currentCarNumber).Centre());
        shown.Show(garage.currentCarNumber);
    }
}
