using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one can do from here, a click each. The way that was taken last is the one under the key.</summary>
public sealed class StartPage : Element
{
    public StartPage(MainGarageManager garage, Action runs) : base("Start")
    {
        this.Fill();
        var drive = new ChoiceCard("Drive", "speed", "", () => Choose(garage, "Freeroam"));
        var city = new ChoiceCard("The city", "sprint", "Letters, roofs, other people's cars.", () => Choose(garage, "Game"));
        var levels = new ChoiceCard("Roof runs", "star", "From light to light, against the clock.", runs);
        var places = new ChoiceCard("Places", "map", "The race, the harbour, the valley.", () => garage.StartRoutine(garage.maps.OpenMaps()));
        var cars = new ChoiceCard("Cars", "garage", "Buy them, tune them, paint them.", garage.roster.OpenCars);
        garage.lineUp.CarShown += () => drive.Words.Value = $"Your {garage.lineUp.scp.title}, the whole bay, no hurry.";
        var start = garage.start;
        (start.stuntbutton, start.openworldbutton) = (drive, city);
        start.selectedsprite = [ChoiceCard.TakenLast, ChoiceCard.TakenLast];
        start.Unslselectedsprite = [Skin.Card, Skin.Card];
        start.driveParent = new Row(20) { drive, city, levels, places, cars }.Growing();
        start.driveParent.Add(new Focus(() => Saved.Text(SavedKeys.ModeSelect) == "Game" && garage.page != GaragePage.Drive ? city : drive));
        start.firstMenuParent = new MoneyOffers(garage.rewards);
        Add(new Row(20) { start.driveParent, start.firstMenuParent }.Bottom(56).High(196).FullWidth(56, 56));
    }

    static void Choose(MainGarageManager garage, string mode)
    {
        garage.start.selectmode(mode);
        garage.gate.FreeModeButton(mode);
    }
}
