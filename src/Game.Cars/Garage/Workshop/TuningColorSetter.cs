using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Holds the colour that is being mixed, and puts it on the car at once.</summary>
public sealed class TuningColorSetter : Component
{
    public ColourMixer Mixer = null!;

    public string paintingType = "";        // fullBody, singlePart, windows, vinyl, metallicFull, metallicSingle or carLed
    public Material? materialToSet;         // for single parts and the light below the car
    public Colour colorToSet;               // with which the screen begins, and that of a metal finish
    public Colour color;                    // as it is mixed now
    public float transparency = 1;          // opacity of panes and vinyls
    public float softness, metallic;

    const float LeastSoftness = 0.75f, SoftnessRange = 0.25f, TintRange = 1.1f;

    public void Begin(string type, Material material)
    {
        (paintingType, materialToSet, colorToSet) = (type, material, material.Colour);
        softness = metallic = 0;
        SetThumpPositions();
    }

    /// <summary>Shows the colour that the screen begins with.</summary>
    public void SetThumpPositions()
    {
        color = colorToSet;
        Mixer.Show(color);
    }

    public void Mix(Colour mixed)
    {
        color = mixed with { A = color.A };
        ApplyColor();
    }

    public void ApplyColor()
    {
        switch (paintingType)
        {
            case "fullBody": Paint(color, CarMaterials.BodyPaints); break;
            case "metallicFull": Paint(colorToSet, CarMaterials.BodyPaints); break;
            case "singlePart": Paint(color, materialToSet!); break;
            case "metallicSingle": Paint(colorToSet, materialToSet!); break;
            case "carLed": materialToSet!.Colour = color; break;
            case "windows":
                color = color with { A = transparency };
                CarMaterials.windowMat.Colour = CarMaterials.sideBackWindowMat.Colour = color;
                break;
            case "vinyl":
                color = color with { A = transparency };
                foreach (var part in CarMaterials.BodyPaints) part.VinylTint = color;
                break;
        }
    }

    void Paint(Colour colour, params ReadOnlySpan<Material> materials)
    {
        foreach (var material in materials) CarMaterials.Paint(material, colour, softness, metallic);
    }

    /// <summary>From the slider of the same name, 0 to 1.</summary>
    public void SetSoftness(float share)
    {
        softness = LeastSoftness + share * SoftnessRange;
        ApplyColor();
    }

    public void SetTransparency(float share)
    {
        transparency = share / TintRange;
        ApplyColor();
    }
}
