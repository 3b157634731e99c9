namespace RooftopRedline.Content;

/// <summary>What an advert of the city's shops brings to somebody in a pinch.</summary>
static class HelpOffers
{
    const float Pause = 600;                // seconds

    public static SceneObject Build()
    {
        var offers = new SceneObject("Help") { new HelpfullAdsManager { HelpTimerLength = Pause } };
        HelpfulAds[] helps =
        [
            new HealingAds
            {
                HealProcent = 0.5f, Title = "You look like the road won", Message = "Watch something short and get half your health back?",
            },
            new TimeAds { Title = "Five seconds left", Message = "Watch something short for a quarter more time?" },
            new SecondBreathAds { Title = "Out of breath? Sit down", Message = "Watch something short and get half of it back?" },
            new RepairAds { Title = "It's smoking more than the fishermen", Message = "Watch something while it gets mended?" },
            new AmmoAds { Title = "Click. Click", Message = "Watch something short for one more pack?" },
            new RessurectAds { Title = "The hospital sends a bill", Message = "Watch something short and they'll lose it?" },
            new MoneyAds { AddedMoney = 2000, Title = "Short of cash?", Message = "Watch something for 2,000?" },
            new MoneyAds { AdsType = HelpfullAdsType.FreeMoney, AddedMoney = 2000, Title = "Short of cash?", Message = "Watch something for 2,000?" },
            new MoneyAds
            {
                AdsType = HelpfullAdsType.FreeGems, ByGems = true, AddedMoney = 5, Title = "They were just lying there",
                Message = "Watch something for 5 gems?",
            },
        ];
        foreach (var help in helps) offers.Add(new SceneObject(help.HelpType().ToString()) { help });
        return offers;
    }
}
