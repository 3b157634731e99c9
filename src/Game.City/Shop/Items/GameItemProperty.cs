/// <summary>A home that pays rent.</summary>
public sealed class GameItemProperty : GameItem
{
    public string Period = "";                              // hours:minutes:seconds
    public int Income;                                      // for each period
}
