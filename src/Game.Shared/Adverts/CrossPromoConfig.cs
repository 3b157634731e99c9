/// <summary>Another game of ours that the menu may speak of.</summary>
public sealed class CrossPromoConfig
{
    public bool ShowPromo;
    public string GameIconSprite = "";      // an icon
    public string PromotionText = "Try our new game";
    public float DurabilityOfPromo = 7;     // seconds shown
    /// <summary>
    /// The panel multiplies this by 60, so 5 keeps the strip hidden for 300 seconds.
    /// </summary>
    public float FrequencyOfPromoInMinutes = 5;
    public string PromoLink = "";

    /// <summary>
    /// Goes on after the first gap, so that one run logs each missing text. The times are not
    /// checked.
    /// </summary>
    public bool CheckConfigCompleteness()
    {
        bool isComplete = true;
        foreach (var (value, name) in (ReadOnlySpan<(string, string)>)[(GameIconSprite, nameof(GameIconSprite)),
            (PromotionText, nameof(PromotionText)), (PromoLink, nameof(PromoLink))])
        {
            if (value != "") continue;
            World.Current.Log.Error($"{name} is missing");
            isComplete = false;
        }
        return isComplete;
    }
}
