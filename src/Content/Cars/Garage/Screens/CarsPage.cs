/*
 * Lays out the page on which the player walks from car to car: arrows and dots, the facts about
 * the car, and the buttons for what can be done with it. The constructor fills the roster's fields
 * with these elements and listens to garage.lineUp.CarShown, which renews the name, the dots and
 * the lock tag. Frame sets the arrow keys and the place of the facts anew each time. Enabled also
 * brings up the welcome for a newcomer.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The cars, one at a time: one's own with what it can do, the others with what they cost.</summary>
public sealed class CarsPage : Element
{
    public static readonly Colour Soft = Palette.Pure.Fade(0.72f);

    /// <summary>Windows in which the facts stand above the buttons, not beside them.</summary>
    public const float Narrow = 1800;

    readonly MainGarageManager garage;
    readonly Text name = new("", TextStyle.Giant);
    readonly Element dots = new Element("Dots").Sized(360, 10).Top(76);
    readonly Column facts;
    readonly (Element Control, Key Key)[] walks;            // from car to car
    /// <summary>
    /// Null until the first Show, which makes one dot for each car in the line-up; after that only
    /// the marked dot changes.
    /// </summary>
    Dots? shown;
    bool wasHere;

    public CarsPage(MainGarageManager garage) : base("Cars")
    {
        this.garage = garage;
        this.Fill().In(Palette.Pure).Hidden();
        var roster = garage.roster;
        roster.carsMenuParent = this;
        garage.lineUp.CarShown += Show;

        roster.leftArrowCars = Arrow("left", Key.Left).Left(56);
        roster.rightArrowCars = Arrow("right", Key.Right).Right(56);
        roster.leftrightarrowbtn = new Element("Arrows") { dots }.Fill();
        // Each key stands here twice, for the end of the hall and for the arrow. Frame writes the
        // keys of all four, so a key set on them elsewhere lasts only until the next frame.
        walks = [(End(isRight: false), Key.Left), (End(isRight: true), Key.Right), (roster.leftArrowCars, Key.Left), (roster.rightArrowCars, Key.Right)];
        foreach (var (control, key) in walks)
        {
            control.Key = key;
            roster.leftrightarrowbtn.Add(control);
        }
        Add(roster.leftrightarrowbtn);

        var locked = new Row(8) { new Icon("lock", 20), new Text("Not yours yet", TextStyle.SmallStrong) }.On(Skin.Tag)
            .In(Palette.Pure).Padded(16, 0).High(40);
        // CarForSale fills carLockedParent only in the next statement. That works because the
        // field is read when a car is shown, not when this handler is added.
        garage.lineUp.CarShown += () => locked.IsShown = roster.carLockedParent.IsShown;
        facts = new Column(10) { locked, name, new OwnCarFacts(garage), new CarForSale(garage) }.Aligned(0, 0).BottomLeft(56, 48);
        roster.customizationButtonsParent = new Row(18)
        {
            new Button("Parts", garage.tuning.OpenParts, "wing") { Key = Key.P }.With(new KeyCap(Key.P)),
            new Button("Upgrade", garage.upgrades.OpenUpgrade, "engine") { Key = Key.U }.With(new KeyCap(Key.U)),
            new Button("Customize", garage.tuning.OpenVisual, "paint") { Key = Key.C }.With(new KeyCap(Key.C)),
        };
        var (drive, buy) = (new Button("Drive", garage.start.DriveButton) { Look = Button.Act }.With(new KeyCap(Key.Enter)), new BuyButton(garage));
        roster.openMapsButton = drive;
        roster.selectCarParent = new Element("Car")
        {
            facts,
            new Row(18)
            {
                new Button("", garage.look.LookButton, "camera") { Key = Key.E }.With(new KeyCap(Key.E)).Named("Look"),
                roster.customizationButtonsParent, drive, buy,
            }.BottomRight(56, 56),
        }.Fill();
        Add(roster.selectCarParent);
        drive.Add(new Focus(() => drive));
        // The focus goes to the inner button, since buy itself is only the element around it.
        buy.Add(new Focus(() => buy.Button));
    }

    Button Arrow(string side, Key key)
    {
        var arrow = Button.Round(side);
        (arrow.IsFocusable, arrow.IsBare) = (false, false);          // the sky behind it may be as bright as it is
        arrow.Add(new KeyCap(key).Bottom(-40));
        // The arrow gets no click action of its own; this component is told the side by its two
        // flags, of which one is true.
        arrow.Add(new CarShopArrowsButton { mg = garage, left = side == "left", right = side == "right" });
        return arrow;
    }

    /// <summary>Takes the key at either end of the hall, where no arrow is, and leads round to the other one.</summary>
    Element End(bool isRight) => new Element("End") { Clicked = _ => garage.roster.LeftRightcar(isRight) }.Sized(0);

    /// <summary>Whoever has steered up to the bar walks along it, and the cars stay.</summary>
    protected override void Frame()
    {
        // At a width of 1600 the facts are shifted by 110, at 1800 and above not at all. It is
        // worked out in each frame, so it follows a window that is resized.
        facts.Shift = new(0, Screen.Size.X < Narrow ? 110 : 0);
        bool isInBar = Screen.FocusByKeys && Screen.Focused?.IsWithin(garage.bar.upBarParent) == true;
        // With the focus in the bar all four lose their key, and they get it back from walks in
        // the first frame after the focus has left.
        foreach (var (control, key) in walks) control.Key = isInBar ? Key.None : key;
    }

    protected override void Enabled()
    {
        Show();
        // The count of visits can still be 1 when the player comes back to this page from another,
        // so wasHere keeps the welcome from opening twice.
        if (wasHere || Saved.Int(SavedKeys.MainGarageOpenedNew) > 1) return;
        wasHere = garage.messages.newCareerCreatedParent.IsShown = true;
    }

    void Show()
    {
        name.Value = garage.lineUp.scp.title;
        if (shown == null) dots.Add(shown = new Dots(garage.lineUp.cars.Length, garage.lineUp.currentCarNumber).Centre());
        shown.Show(garage.lineUp.currentCarNumber);
    }
}
