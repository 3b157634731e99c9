namespace Game.Cars;

public sealed partial class RoadCar
{
    /// <summary>Parts that were bought, by their levels from 0 to 20, over the car as it was built.</summary>
    public void Improve(int turbo, int tires, int suspension, int chassis)
    {
        var built = Object.Template!.Prototype;
        var stock = built.Get<RoadCar>();
        TurboTorque = turbo * 40 / engineTorque;
        Grip = stock.Grip * (1 + tires * 0.01f);
        Stiffness = stock.Stiffness * (1 + suspension * 0.02f);
        AntiRoll = stock.AntiRoll * (1 + suspension * 0.03f);
        Eagerness = stock.Eagerness * (1 + suspension * 0.015f);
        Downforce = stock.Downforce + chassis * 0.015f;
        toughness = chassis / 20f;
        (body ?? Object.Get<Body>()).Mass = built.Get<Body>().Mass * (1 - chassis * 0.006f);
    }
}
