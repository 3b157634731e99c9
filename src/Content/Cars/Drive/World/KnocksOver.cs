namespace RooftopRedline.Content;

/// <summary>The player's car takes lamps and benches along.</summary>
sealed class KnocksOver : Component
{
    protected override void Started() => TheManager.carObject.Add(new Ram());
}
