namespace Game.GlobalComponent;

/// <summary>What happens at the same time in a cutscene.</summary>
public sealed class CutsceneFrame
{
    public string Name = "";
    public Cutscene[] Scenes = [];
    public float Time = 10;                         // seconds, at most
    public bool EndMainAction;                      // when its main action is over, so is the frame
}
