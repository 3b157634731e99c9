using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Pages through the cars. Without a side it goes on the way it went.</summary>
public sealed class CarShopArrowsButton : Component
{
    public MainGarageManager mg = null!;
    public bool right, left;

    protected override void Created() => Object.Get<Element>().Clicked += _ => Turn();

    void Turn()
    {
        if (right) mg.roster.currentDirection = 1;
        if (left) mg.roster.currentDirection = -1;
        mg.roster.UpdateShowingCar();
    }
}
