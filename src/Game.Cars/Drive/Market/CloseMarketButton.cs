/*
 * Closes the market on a click, through MainGarageManager in the garage and MenuController in the
 * drive; in any other scene the click does nothing.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Leads back to whoever opened the market.</summary>
public sealed class CloseMarketButton : Component
{
    protected override void Created() => Object.Get<Element>().Clicked += _ => Close();

    void Close()
    {
        if (TheManager.currentScene == "MainGarage") World.Find<MainGarageManager>()?.CloseMarket();
        else if (TheManager.currentScene == "Gameplay") World.Find<MenuController>()?.Market.CloseMarket();
    }
}
