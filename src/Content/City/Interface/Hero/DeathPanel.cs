using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the player sees between a death and the next awakening: the city goes dark, and one line is written.</summary>
public sealed class DeathPanel : Panel
{
    public readonly Picture BlackScreen = new Picture { Tint = new(0, 0, 0, 0) }.Named("BlackScreen").Fill();
    public readonly Text Message = new Text("", TextStyle.Title, Palette.White) { Side = 0.5f }.Named("Message").Centre();

    public DeathPanel() : base("Dead")
    {
        this.Fill().Hidden();
        Add(BlackScreen, Message);
        Add(new PanelAnimator(Motion.Alpha, 0) { Coming = 0 });
    }
}
