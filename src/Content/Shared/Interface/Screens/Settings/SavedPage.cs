/*
 * Shows four figures of the player's progress in cards. The constructor lays out empty texts, and
 * Frame writes them anew from PlayerInfoManager, so the page keeps no copy of its own that could
 * grow stale.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far the player has come. In the menu he may begin anew.</summary>
public sealed class SavedPage : Column
{
    readonly Text level = Figure(), money = Figure(), gems = Figure(), time = Figure();

    public SavedPage(Action? newGame = null)
    {
        Add(new Grid(2, 24)
        {
            Card("level", "Level", level),
            Card("timer", "Time in the city", time),
            Card("money", "Money", money),
            Card("gem", "Gems", gems),
        });
        Add(new Space(56), new Text("The game saves by itself, whenever something changes.", ink: Palette.AsphaltLight), new Space(28));
        // With null there is no button, and so no way to begin anew from this page.
        if (newGame != null) Add(new Row { new Button("Start a new game", newGame, "reset") });
    }

    static Text Figure() => new("", TextStyle.Title);

    static Element Card(string icon, string name, Text figure) => new Row(32)
    {
        new Icon(icon, 64, Palette.Red), new Column { figure, new Text(name, ink: Palette.AsphaltLight) },
    }.On(Skin.Card).Padded(40, 28).High(180);

    protected override void Frame()
    {
        int minutes = PlayerInfoManager.TotalTimeInGame;
        level.Write($"{PlayerInfoManager.Level}");
        money.Write($"{PlayerInfoManager.Money:N0}");
        gems.Write($"{PlayerInfoManager.Gems:N0}");
        // 135 minutes give 2 and 15, shown as 2:15; 65 show as 1:05. Hours run on past a day: 1500
        // show as 25:00.
        time.Write($"{minutes / 60}:{minutes % 60:00}");
    }
}
