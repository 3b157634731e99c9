namespace RooftopRedline.Content;

/// <summary>Is always where the hero is, whoever he is and whatever he drives.</summary>
sealed class HeroPlace : Component
{
    protected override void Late() => Transform.Position = PlayerInteractionsManager.Instance.GetPlayerPosition();
}
