/*
 * Lays out the dial once and leaves its changing parts with the menu, needle, speed and gear with
 * Hud and the unit with Options, since nothing here updates them afterwards.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Speed, gear and revs, and inside them the nitro that is left.</summary>
sealed class DriveDial : Element
{
    const float Face = 300;

    public DriveDial(MenuController menu) : base("Dial")
    {
        var hud = menu.Hud;
        this.Sized(390, 330);
        hud.rpmArrowGui = new Dial();
        hud.speedLabel = new Text("0", new TextStyle(122, Weight.Bold, 0.95f, -0.05f)) { Side = 0.5f, Haze = 12 };
        hud.gearLabel = new Text("1", new TextStyle(34, Weight.Bold), Palette.Black);
        var unit = new Text("", new TextStyle(22, Weight.SemiBold)) { Side = 0.5f, Haze = 8 };
        menu.Options.KMHLabels = [unit];
        Add(new Element("Face").On(new Skin(Face / 2, Palette.Black.Fade(0.3f))).Sized(Face).Centre());       // or white figures would be lost over white ground
        // The ring gets a function and not the car, so it asks for kervController at each drawing;
        // while that is null, it draws no nitro.
        Add(new NitroRing(() => menu.kervController), hud.rpmArrowGui.Fill());
        Add(new Element("Gear") { hud.gearLabel.Centre() }.On(new Skin(Skin.Strip, Palette.Pure)).Sized(52).Top(48));
        Add(hud.speedLabel.FullWidth().Pin(0.5f, 1, 0, -102).Wide(390), unit.Top(210));
    }
}
