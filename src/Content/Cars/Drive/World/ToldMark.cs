namespace RooftopRedline.Content;

/// <summary>A mark that can be asked about on the full map.</summary>
sealed class ToldMark(Action asked) : MarkForMiniMap
{
    public override void DrawIcon()
    {
        base.DrawIcon();
        drawedIcon!.Clicked = MarckOnClick;
    }

    public override void MarckOnClick() => asked();
}
