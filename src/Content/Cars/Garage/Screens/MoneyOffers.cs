using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Money for a word in the store or a look at an advert. Newcomers have better things to do.</summary>
public sealed class MoneyOffers : Row
{
    const int Newcomer = 60;                // minutes of play

    readonly Element gifts, video;
    readonly RatePack pack = new() { StorePage = Addresses.Store };

    public MoneyOffers(GarageRewards rewards) : base(18)
    {
        IsLoose = true;                     // above the cards
        this.Pin(1, 1, 0, 100);
        video = new Button($"Watch, get {rewards.Rewardamounts[0]:N0}", () => rewards.ButtonEvents("RewardedVideo1"), "advert");
        pack.Rate = new Button($"Rate us, get {FreeMoney.Amount:N0}", pack.RateUS, "star");
        Add(pack);
        gifts = new Row(18) { pack.Rate, video };
        Add(gifts);
    }

    protected override void Frame()
    {
        gifts.IsShown = PlayerInfoManager.TotalTimeInGame >= Newcomer;
        pack.Rate.IsShown = Saved.Int(SavedKeys.RateTheGamePack) == 0;         // one may also be thanked elsewhere
        video.IsShown = Adverts.Service is { IsRewardedVideoAvailable: true };
    }
}
