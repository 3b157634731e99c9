/*
 * Gives PartPortrait a wheel seen from the side and a little ahead, built from the models of rim
 * and tyre.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A rim in its tyre.</summary>
public sealed class RimPortrait(string rim, string tire = "040") : PartPortrait(112, 112)
{
    protected override (SceneObject, Colour, Vector3, Vector3) Build()
    {
        // Only height and length follow the tyre's size, not the width; the tyre hangs below the
        // rim and is scaled with it.
        var size = new Vector3(1, CarAssembly.CurrentRimSize(tire), CarAssembly.CurrentRimSize(tire));
        var rubber = new SceneObject("Tyre") { WheelParts.Model("Tyres/" + tire) };
        var wheel = new SceneObject("Wheel", scale: size) { WheelParts.Model("Rims/" + rim), rubber };
        return (wheel, Palette.Pure, new(-4.4f, 0.4f, 0.9f), Vector3.Zero);
    }
}
