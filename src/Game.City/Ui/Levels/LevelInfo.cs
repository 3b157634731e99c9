/// <summary>What the player has reached in one level.</summary>
public sealed class LevelInfo
{
    public int StarsCount;
    public bool IsAvailable;
}
