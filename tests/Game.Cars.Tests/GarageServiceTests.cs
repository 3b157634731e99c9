using RooftopRedline.Engine.Ui;
using static Game.Tests.GarageDoor;

namespace Game.Tests;

/// <summary>What the garage wants of the system and of those who bring adverts.</summary>
public sealed class GarageServiceTests
{
    sealed class Doorkeeper : IPermissions
    {
        public bool Grants;

        public bool IsGranted(string permission) => Grants && permission == "android.permission.READ_EXTERNAL_STORAGE";
        /// <summary>
        /// Exactly one of the two callbacks runs, and it runs before Request returns. The answer
        /// follows Grants at that moment, so changing the field between two requests changes the
        /// outcome.
        /// </summary>
        public void Request(string permission, Action granted, Action refused) => (IsGranted(permission) ? granted : refused)();
    }

    [Fact]
    public void AsksForItsFilesUntilItMayReadThem()
    {
        using var play = Open(static _ => { });
        var system = new Doorkeeper();
        AskPermissionButton.Service = system;
        Garage.StartRoutine(Garage.permission.AskPermissionRoutine());
        play.Advance(0.4f);
        Assert.True(Garage.permission.permissionAskParent.IsShown);
        Garage.permission.apb.AskPermission(1);
        Assert.Equal((2, true, false),
            (play.Store.GetInt("DeniedPermission"), Garage.permission.permissionDeniedParent.IsShown, Garage.permission.permissionAskParent.IsShown));

        // The old instance has to be kept here, because Garage will return the new one once the
        // granted permission has loaded the scene again.
        var before = Garage;
        system.Grants = true;
        Garage.permission.apb.AskPermission(1);
        play.Advance(1);
        Assert.NotSame(before, Garage);
    }

    [Fact]
    public void AButtonOpensASceneAlsoWhileTimeStandsStill()
    {
        using var play = Open(static _ => { });
        var button = new Button("Back") { new SceneOpenerButton { sceneName = "MainGarage" } };
        play.World.Find("UI/Canvas")!.Get<Canvas>().Add(button);
        play.Advance(0.1f);
        var before = Garage;
        play.World.Clock.Scale = 0;
        button.Click();
        // Between two scenes there may be no garage at all, so the wait passes over null as well
        // as over the old instance. Afterwards the clock must run at 1 again, although the test
        // left it at 0.
        play.AdvanceUntil(() => Garage is { } now && now != before, atMost: 10);
        Assert.Equal(1, play.World.Clock.Scale);
    }

    sealed class Agency : IAdverts
    {
        public AdsResult Ends = AdsResult.Finished;

        public Action? InterstitialShown { get; set; }
        public Action? InterstitialClosed { get; set; }
        public Action? RewardedVideoStarted { get; set; }
        public Action? RewardedVideoOpened { get; set; }
        public Action? RewardedVideoClosed { get; set; }
        public bool IsInterstitialReady { get; set; }
        public bool IsRewardedVideoAvailable => true;
        public void Initialise(string appKey, params ReadOnlySpan<AdUnit> units) { }
        public void LoadInterstitial() { }
        public void ShowInterstitial() { }
        public void LoadBanner() { }
        /// <summary>
        /// Reports Ends at once instead of after a film, which is why Earn can compare the cash
        /// directly before and after the button.
        /// </summary>
        public void ShowRewardedVideo(Action<AdsResult>? ended = null) => ended?.Invoke(Ends);
    }

    [Fact]
    public void AdvertsPayWhoeverHasSeenThemToTheEnd()
    {
        using var play = Open(static store => store.Set("firstreward", 2));
        var agency = new Agency { Ends = AdsResult.Skipped };
        Adverts.Service = agency;
        int Earn(string name)
        {
            int before = play.Store.GetInt("Cash");
            Garage.rewards.ButtonEvents(name);
            return play.Store.GetInt("Cash") - before;
        }

        Assert.Equal(0, Earn("RewardedVideo1"));
        agency.Ends = AdsResult.Finished;
        Assert.Equal(Garage.rewards.Rewardamounts[0], Earn("RewardedVideo1"));
        // The tuple is filled from left to right, so the label is read after the button was
        // pressed. With no interstitial ready, nothing is paid and the count stays at the 2 that
        // the store began with; once one is ready, the same button pays and the count returns to
        // 0.
        Assert.Equal((0, "2 /3"), (Earn("RewardedVideo2"), Garage.rewards.Rewardevideotextamount[0].Value));
        agency.IsInterstitialReady = true;
        Assert.Equal((Garage.rewards.Rewardamounts[2], "0 /3"), (Earn("RewardedVideo2"), Garage.rewards.Rewardevideotextamount[0].Value));
        Garage.rewards.Rate.IsShown = true;
        Assert.Equal((Garage.rewards.Rewardamounts[0], false), (Earn("RateTheGame"), Garage.rewards.Rate.IsShown));
    }
}
