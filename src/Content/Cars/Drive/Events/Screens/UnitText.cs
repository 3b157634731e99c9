using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The player's unit of speed.</summary>
sealed class UnitText(TextStyle? style = null) : Text("", style)
{
    protected override void Frame() => Value = TheManager.currentSpeedUnit;
}
