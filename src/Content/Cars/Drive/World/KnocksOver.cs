namespace RooftopRedline.Content;

/// <summary>The player's car takes lamps, benches and fences along.</summary>
sealed class KnocksOver : Component
{
    protected override void Started()
    {
        TheManager.carObject.Add(new Ram());
        TheManager.carObject.Add(new propcollision());
    }
}
