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
        var places = new ChoiceCard("Places", "map", "The race, the harbour, the valley.", () => garage.StartRoutine(garage.OpenMaps()));
        var cars = new ChoiceCard("Cars", "garage", "Buy them, tune them, paint them.", garage.OpenCars);
        garage.CarShown += () => drive.Words.Value = $"Your {garage.scp.title}, the whole bay, no hurry.";
        (garage.stuntbutton, garage.openworldbutton) = (drive, city);
        garage.selectedsprite = [ChoiceCard.TakenLast, ChoiceCard.TakenLast];
        garage.Unslselectedsprite = [Skin.Card, Skin.Card];
        garage.driveParent = new Row(20) { drive, city, levels, places, cars }.Growing();
        garage.driveParent.Add(new Focus(() => Saved.Text(SavedKeys.ModeSelect) == "Game" && garage.page != GaragePage.Drive ? city : drive));
        garage.firstMenuParent = new MoneyOffers(garage);
        Add(new Row(20) { garage.driveParent, garage.firstMenuParent }.Bottom(56).High(196).FullWidth(56, 56));
    }

    static void Choose(MainGarageManager garage, string mode)
    {
        garage.selectmode(mode);
        garage.FreeModeButton(mode);
    }
}
