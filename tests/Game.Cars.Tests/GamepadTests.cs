namespace Game.Tests;

/// <summary>Whoever holds a gamepad needs neither mouse nor keys.</summary>
public sealed class GamepadTests
{
    [Fact]
    public void BuysACarAndPaintsIt()
    {
        using var play = GarageDoor.Open(static store =>
        {
            store.Set("GameStatus", 1);
            store.Set("Cash", 300_000);
        });
        var pad = new PadPlayer(play);
        pad.Choose("Cars", 0.8f);
        pad.Choose("To the car", 0.8f);             // Sol's words
        pad.Hold(move: new(1, 0));
        pad.Rest(1);
        pad.Press(PadButtons.South, 0.8f);
        pad.Choose("Yes, buy it", 1);
        int left = Saved.Int(SavedKeys.Cash);
        Assert.InRange(left, 1, 299_999);

        pad.Choose("Customize", 1);
        pad.Choose("Paint", 1);
        pad.Choose("Body", 1);
        pad.Press(PadButtons.South);                // the first colour
        var paint = CarMaterials.carMainMaterial.Colour;
        pad.Choose("Install", 0.8f);
        pad.Choose("Yes, buy it", 1);
        Assert.InRange(Saved.Int(SavedKeys.Cash), 1, left - 1);
        for (int i = 0; i < 2; i++) pad.Press(PadButtons.East, 0.8f);
        Assert.Equal(paint, CarMaterials.carMainMaterial.Colour);

        pad.Choose("settings", 0.8f);               // along the bar above the cars, which stay
        pad.Choose("Sound");
        pad.Press(PadButtons.East, 0.8f);
        pad.Choose("Drive", 0);
    }
}
