using RooftopRedline.Engine.Ui;

/// <summary>Gives a material the colour that somebody has mixed.</summary>
public sealed class testcolorsetter : Component
{
    public required Material mat;
    public required ColourMixer colorPicker;

    public void SetColor() => mat.Colour = colorPicker.Colour;
}
