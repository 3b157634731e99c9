namespace RooftopRedline.Content;

/// <summary>While it is on, the lamps at the back of a car shine.</summary>
sealed class BrakeLights(MovingModel model) : Component
{
    public float Strength = 5;

    protected override void Enabled() => model.Shine("lamp_brake", Strength);
    protected override void Disabled() => model.Shine("lamp_brake", null);
}
