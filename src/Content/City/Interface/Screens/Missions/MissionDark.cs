using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Whoever has lost a fight sees the city when he has read how it went. He is on his feet two seconds before that is known, and the card would stop
/// him in the middle of the road.
/// </summary>
sealed class MissionDark : Panel
{
    readonly Text words = new Text("", TextStyle.Title, Palette.White).Centre();         // come through when the black of his death goes

    public MissionDark() : base("Mission dark")
    {
        this.On(new Skin(0, new(0, 0, 0))).Hidden();
        Add(words);
    }

    protected override void Enabled() => words.Value = MissionServices.WordsOf(MissionServices.Manager.m_Variables.m_CurrentMission!).Lost + ".";

    protected override void Frame()
    {
        if (!MissionServices.Manager.CanGiveUp) IsShown = false;
    }
}
