using RooftopRedline.Engine.Ui;

/// <summary>Shows how many stars have been won.</summary>
public sealed class WinnerStarsController : Component
{
    public required Element[] Stars;                        // hidden at first

    public void SetStarts(int starsCount)
    {
        foreach (var star in Stars.Take(starsCount)) star.IsShown = true;
    }
}
