/*
 * Builds one scene object, "Help", with HelpfullAdsManager on it and a child for each offer, so
 * manager and offers join the scene together. An offer is a component that carries its own title,
 * message and, where needed, amount. Nothing is decided here about when one is shown.
 */
namespace RooftopRedline.Content;

/// <summary>What an evening at the cinema on the beach brings to somebody in a pinch.</summary>
static class HelpOffers
{
    public static SceneObject Build()
    {
        var offers = new SceneObject("Help") { new HelpfullAdsManager() };
        // Shared by the two offers that pay FreeMoney.Amount, so the text and the sum they give
        // change together.
        string seat = $"The cinema on the beach hates empty deckchairs. Sit in the last one, and they give you {FreeMoney.Amount:N0}.";
        // Some figures in the messages are typed by hand: "5 gems" has to follow AddedMoney = 5,
        // and "half your health" has to follow HealProcent = 0.5.
        HelpfulAds[] helps =
        [
            new HealingAds
            {
                HealProcent = 0.5f, Title = "You look like the road won", Message = "There are deckchairs at the cinema on the beach. Lie in one, and half your health is back.",
            },
            new TimeAds { Title = "Five seconds left", Message = "No clock runs during the film on the beach. See it, and you have a quarter more time." },
            new SecondBreathAds { Title = "Out of breath? Sit down", Message = "There are deckchairs at the cinema on the beach. After the film half of it is back." },
            new RepairAds { Title = "It's smoking more than the fishermen", Message = "Sol would mend it while you see the film on the beach." },
            new AmmoAds { Title = "Click. Click", Message = "Pym carries the tray at the cinema on the beach. See the film, and he forgets a pack." },
            new RessurectAds { Title = "The hospital sends a bill", Message = "Their cashier hates to sit alone at the cinema on the beach. Keep her company, and she loses it." },
            new MoneyAds { AddedMoney = FreeMoney.Amount, Title = "Short of cash?", Message = seat },
            new MoneyAds { AdsType = HelpfullAdsType.FreeMoney, AddedMoney = FreeMoney.Amount, Title = "Short of cash?", Message = seat },
            new MoneyAds
            {
                AdsType = HelpfullAdsType.FreeGems, ByGems = true, AddedMoney = 5, Title = "They were just lying there",
                Message = "People lose things in the sand during the film on the beach. See it, and 5 gems are yours.",
            },
        ];
        // Runs after the initialisers, so an AdsType set above is already in place when HelpType()
        // is asked for the child's name.
        foreach (var help in helps) offers.Add(new SceneObject(help.HelpType().ToString()) { help });
        return offers;
    }
}
