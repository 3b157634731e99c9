/*
 * Runs the advert row and the shop's page adverts against a fake advert service that just counts
 * what it is asked to show. Each test puts the fake into the static Adverts.Service before it adds
 * the view or the shop, then compares the counters, the label and the purse after each call.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class GemsTests
{
    sealed class Cinema : IAdverts
    {
        public int Films, Pages;

        public Action? InterstitialShown { get; set; }
        public Action? InterstitialClosed { get; set; }
        public Action? RewardedVideoStarted { get; set; }
        public Action? RewardedVideoOpened { get; set; }
        public Action? RewardedVideoClosed { get; set; }
        public bool IsInterstitialReady => true;
        public bool IsRewardedVideoAvailable { get; set; } = true;

        public void Initialise(string appKey, params ReadOnlySpan<AdUnit> units) { }
        public void LoadInterstitial() { }
        public void ShowInterstitial() => Pages++;
        public void LoadBanner() { }
        /// <summary>
        /// The callback isn't invoked and no event is raised here, so the progress in the test
        /// comes from the view's own request for a film.
        /// </summary>
        public void ShowRewardedVideo(Action<AdsResult>? ended = null) => Films++;
    }

    [Fact]
    public void TheThirdFilmPays()
    {
        using var play = PlaySession.Open();
        play.World.Add(new SceneObject("Purse") { new PlayerInfoManager() });
        var cinema = new Cinema();
        Adverts.Service = cinema;
        var (label, count) = (new Text(""), new Text(""));
        var view = new InAppView
        {
            datasavestring = "Films", RewardAmount = 5, Requiredamount = 3, Requiredamounttext = count,
            m_CountLabel = label, m_Icon = new(""), m_BuyButton = new("OK"),
        };
        play.World.Add(new SceneObject("Row") { view });
        play.Advance(0.1f);
        List<string> shown = [count.Value];
        for (int i = 0; i < 3; i++)
        {
            view.Rewardamount1();
            shown.Add(count.Value);
        }
        // The third film brings the count to 3, which pays RewardAmount once and starts again at
        // zero, so "3/3" isn't seen.
        Assert.Equal(["0/3", "1/3", "2/3", "0/3"], shown);
        Assert.Equal(5, PlayerInfoManager.Gems);

        cinema.IsRewardedVideoAvailable = false;
        view.Rewardamount1();
        // With no film available the press neither asks the service for one nor moves the count.
        Assert.Equal(("0/3", 3), (count.Value, cinema.Films));
    }

    /// <summary>Two visits are free of them, in the first scene.</summary>
    [Fact]
    public void TheShopShowsNoAdvertsToNewcomers()
    {
        using var play = PlaySession.Open();
        var cinema = new Cinema();
        Adverts.Service = cinema;
        play.World.Add(new SceneObject("Items") { new ItemsManager() });
        play.World.Add(new SceneObject("Shop") { new ShopManager() });
        List<int> shown = [];
        for (int i = 0; i < 4; i++)
        {
            ShopManager.Instance!.ADS();
            shown.Add(cinema.Pages);
        }
        // Pages is a running total: a call that shows nothing repeats the number before it.
        Assert.Equal([0, 0, 1, 2], shown);
    }
}
