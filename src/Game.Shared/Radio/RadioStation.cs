namespace Game.GlobalComponent;

/// <summary>A station, and where its programme was when it was last left.</summary>
public sealed class RadioStation
{
    public string Name = "";
    public string LogoSprite = "";          // an icon
    public Sound[] AudioClips = [];

    public int CurrentClipIndex;
    public bool StationEnabled;             // somebody has tuned in before
    public double LastTime, LastClipTime;   // game time at which it was left, and the place in its clip

    public Sound CurrentClip => AudioClips[CurrentClipIndex];
}
