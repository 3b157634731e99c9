/*
 * A settings row that hands a slider and a toggle on to World.Input, saving through
 * ControlSettings after each change, and reads both back whenever it is enabled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How fast one looks around, by mouse or by stick, and which way is up.</summary>
sealed class MouseLine : Row
{
    readonly Slider speed = new(Input.SlowestMouse, Input.FastestMouse, 1);
    readonly Toggle turned = new(false);

    public MouseLine() : base(28)
    {
        Add(new Text("Looking around", TextStyle.Button), speed.Growing(), new SliderValue(speed, static value => $"{value:0.0}").Wide(50),
            new Text("Up looks down", TextStyle.Button), turned);
        this.High(72);
        speed.Changed += value =>
        {
            World.Input.MouseSpeed = value;
            ControlSettings.Save();
        };
        turned.Changed += value =>
        {
            World.Input.MouseUpLooksDown = value;
            ControlSettings.Save();
        };
    }

    /// <summary>
    /// Without this the row would go on showing what its controls were built with, not the speed
    /// and direction in force.
    /// </summary>
    protected override void Enabled()
    {
        speed.Show(World.Input.MouseSpeed);
        turned.Show(World.Input.MouseUpLooksDown);
    }
}
