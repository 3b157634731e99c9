/*
 * Plays the garage and the full map with a gamepad alone, through PadPlayer, and checks where the
 * focus, the page, the paint, the money or the camera ends up. The garage tests start from
 * GarageDoor.Open with a prepared store, while the map test opens Freeroam directly. The steps of
 * a test build on one another: each press starts from the page and focus that the last one left,
 * and the pauses passed along with the presses give pages time to change.
 */
namespace Game.Tests;

/// <summary>Whoever holds a gamepad needs neither mouse nor keys.</summary>
public sealed class GamepadTests
{
    [Fact]
    public void SticksLeadToAllControlsAndBackLeadsToTheCars()
    {
        using var play = GarageDoor.Open(static store => store.Set("MainGarageOpenedNew", 3));
        var pad = new PadPlayer(play);
        pad.Choose("Cars", 0.8f);
        // LeftTrigger stands here twice because Vinyls and Stance are two cards behind the same
        // button. Each round has to end on the cars page, since the next button is pressed from
        // there.
        foreach (var (button, card) in new[] { (PadButtons.West, "Hoods"), (PadButtons.LeftTrigger, "Vinyls"), (PadButtons.LeftTrigger, "Stance") })
        {
            pad.Press(button, 0.8f);
            Assert.Empty(StickWalk.Missed(play));
            pad.Choose(card, 0.8f);
            Assert.Empty(StickWalk.Missed(play));
            // Two steps back, one out of the card and one out of the page that holds it.
            // FocusByKeys must still be true afterwards, or the pad would have lost its place on
            // the screen.
            for (int i = 0; i < 2; i++) pad.Press(PadButtons.East, 0.8f);
            Assert.Equal((GaragePage.Cars, true), (GarageDoor.Garage.page, play.World.Screen.FocusByKeys));
        }
        pad.Press(PadButtons.East, 0.8f);
        Assert.Equal("Cars", play.World.Screen.Focused?.Object.Name);
    }

    /// <summary>Enter takes the knob, arrows move it, and back lets it go before it leaves the page.</summary>
    [Fact]
    public void MixesAnyColour()
    {
        using var play = GarageDoor.Open(static store => store.Set("MainGarageOpenedNew", 3));
        var pad = new PadPlayer(play);
        pad.Choose("Cars", 0.8f);
        pad.Press(PadButtons.LeftTrigger, 0.8f);
        pad.Choose("Paint", 0.8f);
        pad.Choose("Body", 0.8f);
        var (_, saturation, brightness) = CarMaterials.carMainMaterial.Colour.ToHue();
        pad.Choose("ColourField");
        // With the knob taken, Right raises the saturation and Down lowers the brightness. After
        // East the same Down must move the focus to HueStrip instead, while tuning.change, still
        // set, shows that East did not leave the page.
        pad.Press(PadButtons.Right);
        pad.Press(PadButtons.Down);
        pad.Press(PadButtons.East);
        pad.Press(PadButtons.Down);
        var (_, fuller, darker) = CarMaterials.carMainMaterial.Colour.ToHue();
        Assert.True(fuller > saturation && darker < brightness && GarageDoor.Garage.tuning.change != null);
        Assert.Equal("HueStrip", play.World.Screen.Focused?.Object.Name);
    }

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
        // Something was paid, but not everything: the upper bound is one below the starting
        // 300,000. What is left becomes the bound for the paint, which must cost at least 1 more.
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
        // The colour was noted before it was installed, so this shows that leaving the pages does
        // not put the old paint back.
        Assert.Equal(paint, CarMaterials.carMainMaterial.Colour);

        pad.Choose("settings", 0.8f);               // along the bar above the cars, which stay
        pad.Choose("Sound");
        pad.Press(PadButtons.East, 0.8f);
        pad.Choose("Drive", 0);
    }

    /// <summary>Nothing but the car: one walks around it with either stick.</summary>
    [Fact]
    public void TheRightStickWalksAroundTheCar()
    {
        using var play = GarageDoor.Open(static store => store.Set("MainGarageOpenedNew", 3));
        var (pad, eye) = (new PadPlayer(play), GarageDoor.Garage.rig.cameraRotateAround.Transform);
        pad.Choose("Cars", 0.8f);
        GarageDoor.Garage.look.LookButton();
        pad.Rest(1);
        float before = eye.Angles.Y;
        pad.Hold(look: new(1, 0), seconds: 1);
        Assert.InRange(Angles.Between(before, eye.Angles.Y), 25, 90);
    }

    /// <summary>The full map goes as fast as the stick leans, also for whoever still steps on the gas as he opens it.</summary>
    [Theory, InlineData(-1), InlineData(1)]
    public void AStickMovesTheMapAsFarAsItLeans(float gas)
    {
        using var play = PlaySession.Open("Freeroam");
        play.Advance(1);
        var pad = new PadPlayer(play);
        // The gas is held before, during and after the press that opens the map, so a trigger that
        // never returns to rest must not disturb the stick.
        pad.Hold(gas: gas, seconds: 0.5f);
        pad.Hold(PadButtons.Back, gas: gas);
        pad.Hold(gas: gas, seconds: 0.5f);
        var map = play.Find<Game.MiniMap2.MiniMap>().Transform;
        float little = Moved(0.4f), half = Moved(0.6f), full = Moved(1);
        // A map of constant speed would give three equal distances and fail. Distances in strict
        // proportion would only reach the first bound, as 0.6 / 0.4 = 1.5, so the speed has to
        // rise more steeply than the lean there.
        Assert.True(little > 1 && half > little * 1.5f && full > half * 1.5f, $"{little}, {half}, {full}");

        float Moved(float lean)
        {
            var place = map.Position;
            pad.Hold(move: new(lean, 0), gas: gas, seconds: 0.5f);
            return Vector3.Distance(place, map.Position);
        }
    }
}
