namespace Game.GlobalComponent;

/// <summary>One of the sounds of a zone, and how loud it is near the edge and inside.</summary>
public sealed class AmbientPoint
{
    public string Name = "";
    public Sound AmbientSound = null!;
    public float MinVolume, MaxVolume = 1;

    internal SoundSource Source = null!;
    internal float CurrentVolume;
}
