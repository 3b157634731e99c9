/*
 * Shows one roof run as a row that can be chosen. LevelButtonController holds the level number and
 * does the selecting when the row is clicked, while Started fills in the texts from RoofRuns.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One run on the board: its name, what they say about it, its stars and the time that three of them take.</summary>
sealed class LevelCell : Option
{
    public static readonly Template Template = new("Level", static () => new LevelCell().Object);

    static readonly TextStyle heading = new(32, Weight.Bold, 1.15f, -0.02f);

    readonly Text number = new("", TextStyle.Strong), name = new("", heading), says = new("", TextStyle.Small), time = new("", TextStyle.Strong) { Side = 1 };
    readonly StarRow stars = new(26, 4);
    readonly LevelButtonController level;

    LevelCell() : base("Level")
    {
        StepsAside = 24;
        Add(new Row(20) { number.Wide(26), new Column(2) { name, says }.Growing(), stars, time.Wide(64) }.Fill(0, 0, 24));
        this.High(78);
        level = new LevelButtonController { Stars = stars.Won, LevelText = number, Button = this };
        Clicked = _ => level.SelectLevel();
        Add(level);
    }

    public int Level => level.Level;

    protected override void Started()
    {
        // Levels count from 1 and the list from 0. A locked run names the one before it, at Level
        // - 2, so the first level must be usable. ThreeStars is in seconds: 95 is written as 1:35.
        var run = RoofRuns.All[Level - 1];
        (name.Value, says.Value, time.Value) = (run.Name, IsUsable ? run.Says : $"After {RoofRuns.All[Level - 2].Name}",
            $"{(int)run.ThreeStars / 60}:{(int)run.ThreeStars % 60:00}");
        stars.IsShown = time.IsShown = IsUsable;
    }
}
