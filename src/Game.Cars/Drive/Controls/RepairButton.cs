using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Mends the car at a click.</summary>
public sealed class RepairButton : Component
{
    protected override void Created() => Object.Get<Element>().Clicked += static _ => TheManager.RepairCarBody();
}
