/*
 * Builds the garage's first menu, where each way has a name, a line about it and an action. The
 * same menu also asks where to drive: garage.page decides in each frame which entries and which
 * heading are shown. Way registers an entry and remembers it when clicked, so that focus can
 * return to it later. The constructor also fills the fields of garage.start, with one column
 * serving as both of its parents.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one can do from here, a word each. The way that was taken last is the one under the key.</summary>
public sealed class StartPage : Element
{
    const float Shaded = 900;

    /// <summary>
    /// The lines are functions, so that one which depends on the car is read when it is needed.
    /// </summary>
    readonly List<(Option Entry, Func<string> Says)> ways = [];
    readonly Menu menu = new() { IsOnPicture = true };
    readonly MainGarageManager garage;
    readonly Element[] ofFirstPage, ofDrive;                // whoever has chosen to drive is only asked where
    Option? taken;                          // the way that he comes back from
    readonly Text says = new("", TextStyle.Hint, CarsPage.Soft);

    public StartPage(MainGarageManager garage, Action runs) : base("Start")
    {
        this.garage = garage;
        this.Fill().In(Palette.Pure);
        string mine = "";
        // Captured by the functions below: the line stays empty until a car is first shown, then
        // follows each change of car.
        garage.lineUp.CarShown += () => mine = $"Your {garage.lineUp.scp.title}, the whole bay, no hurry.";
        // Drive and the bay choose the same mode. The bay ignores clicks as long as HasJustAsked
        // is true.
        Option drive = Way("Drive", () => mine, () => Choose(garage, GarageGate.CarGame)), bay = Way("The bay", () => mine, () =>
        {
            if (!garage.start.HasJustAsked) Choose(garage, GarageGate.CarGame);
        });
        Way("The race", static () => "Three laps, three others, one first place.", () => garage.maps.DriveAt(MapNumbers.Circuit));
        var city = Way("The city", static () => "Letters, roofs, other people's cars.", () => Choose(garage, "Game"));
        Way("Roof runs", static () => "From light to light, against the clock.", runs);
        Way("Places", static () => "The cape, the harbour, the valley.", () => garage.StartRoutine(garage.maps.OpenMaps()));
        var cars = Way("Cars", static () => "Buy them, tune them, paint them.", garage.roster.OpenCars);
        cars.LeadsRight = true;
        var quit = Way("Quit", static () => "Your cars wait. They're good at it.", garage.StepBack);
        var (logo, where) = (RoofLine.Logo(300, Palette.Pure), new Text("Where to?", TextStyle.Title));
        (ofFirstPage, ofDrive) = ([logo, drive, cars, quit], [where, bay]);
        var start = garage.start;
        (start.stuntbutton, start.openworldbutton) = (drive, city);
        start.selectedsprite = start.Unslselectedsprite = new Skin?[2];     // the red line tells it
        // When asked where, the bay comes first. Otherwise it is the way last clicked; before any
        // click, the saved mode decides: "Game" gives the city, anything else Drive.
        menu.Add(new Focus(() => garage.page == GaragePage.Drive ? bay : taken ?? (Saved.Text(SavedKeys.ModeSelect) == "Game" ? city : drive)));
        start.driveParent = new Column(28) { new Element("Heading") { logo, where.BottomLeft(0, 0) }.Sized(300, 135), menu, says }.Aligned(0, 0).TopLeft(72, 186);      // the words stay where they are when the last ones go
        start.firstMenuParent = start.driveParent;
        Add(start.driveParent);
    }

    /// <summary>Darkens the hall behind the words.</summary>
    protected override void Draw(Quads quads)
    {
        if (menu.IsActive) quads.Box(new(0, 0, Shaded, Rect.Height), Region.White, Palette.Black.Fade(0.62f), Palette.Black.Fade(0), sideways: true);
    }

    Option Way(string name, Func<string> says, Action clicked)
    {
        // Declared first because the action below refers to the entry that Add is still about to
        // return. It runs only on a click, when the variable is set.
        Option entry = null!;
        entry = menu.Add(name, () =>
        {
            taken = entry;
            clicked();
        });
        ways.Add((entry, says));
        return entry;
    }

    /// <summary>
    /// The mode is selected before the gate is told to go on with it.
    /// </summary>
    static void Choose(MainGarageManager garage, string mode)
    {
        garage.start.selectmode(mode);
        garage.gate.FreeModeButton(mode);
    }

    protected override void Frame()
    {
        // Entries in neither list, such as the city or the race, stay visible on both pages.
        foreach (var part in ofFirstPage) part.IsShown = garage.page != GaragePage.Drive;
        foreach (var part in ofDrive) part.IsShown = garage.page == GaragePage.Drive;
        // If no entry is chosen, the last line stays.
        foreach (var (entry, says) in ways)
            if (entry.IsChosen) this.says.Value = says();
    }
}
