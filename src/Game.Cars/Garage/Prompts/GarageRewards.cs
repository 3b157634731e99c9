/*
 * Pays the player cash for adverts and for a rating, and shows how far he has got. Buttons come in
 * through ButtonEvents by name. A rewarded video pays by its result, while interstitials are
 * counted in saved values until the number set for that reward is reached. ShowCount writes such a
 * count on its label, and ShowAdvertCounts does so for all three rewards. The arrays go by
 * position and have to be filled before a button is pressed.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Money for looking at adverts, and for a word in the store.</summary>
public sealed class GarageRewards(MainGarageManager garage) : GarageSection(garage)
{
    /// <summary>
    /// The reward at place 0 is paid from entry 2 and the one at place 1 from entry 3, whereas the
    /// two arrays below are indexed by the place itself.
    /// </summary>
    public int[] Rewardamounts = [];                    // for a video and for a rating, none, then for each count of adverts
    public int[] Rewardevideototallamount = [];         // adverts until the money comes
    public Text[] Rewardevideotextamount = [];
    public Element Rate = null!, adLoadingParent = null!, rewardAdSuccesParent = null!;

    /// <summary>Buttons name what they are for.</summary>
    public void ButtonEvents(string? EVENT)
    {
        // Null or an unknown name matches no case and does nothing.
        switch (EVENT)
        {
            case "RewardedVideo1": ShowPaidVideo(); break;
            case "RewardedVideo2": CountAdvert(SavedKeys.FirstReward, 0, Rewardamounts[2]); break;
            case "RewardedVideo3": CountAdvert(SavedKeys.SecondReward, 1, Rewardamounts[3]); break;
            case "RewardedVideo4": ShowCount(SavedKeys.ThirdReward, 2); break;
            case "RateTheGame":
                Garage.links.OpenRating();
                Rate.IsShown = false;
                Saved.Set(SavedKeys.RateTheGamePack, 1);
                rateUsfunction();
                break;
        }
    }

    public void rateUsfunction() => Earn(Rewardamounts[0]);

    static void Earn(int cash) => Saved.Add(SavedKeys.Cash, cash);

    /// <summary>Who leaves before the end gets nothing.</summary>
    void ShowPaidVideo()
    {
        // Covers both a missing service and a video that isn't ready; either way the press has no
        // effect.
        if (Adverts.Service is not { IsRewardedVideoAvailable: true } adverts) return;
        adverts.ShowRewardedVideo(result =>
        {
            if (result != AdsResult.Finished) return;
            Earn(Rewardamounts[0]);
            rewardAdSuccesParent.IsShown = true;
        });
    }

    void CountAdvert(string key, int place, int cash)
    {
        if (Adverts.Service is { IsInterstitialReady: true })
        {
            Adverts.ShowInterstitialIfReady();
            Saved.Add(key, 1);
            // With a total of 3 and 2 already saved, this advert makes 3: the count is deleted,
            // the cash paid, and the next round starts afresh. With 1 saved it makes 2, and only
            // the label changes.
            if (Saved.Int(key) >= Rewardevideototallamount[place])
            {
                Saved.Delete(key);
                Earn(cash);
            }
        }
        // Comes after the payout, so the label shows the new round; it is also written when no
        // advert was ready.
        ShowCount(key, place);
    }

    public void ShowAdvertCounts()
    {
        ShowCount(SavedKeys.FirstReward, 0);
        ShowCount(SavedKeys.SecondReward, 1);
        ShowCount(SavedKeys.ThirdReward, 2);
    }

    /// <summary>
    /// 2 adverts out of 5 read as "2 /5". `place` must exist in both arrays.
    /// </summary>
    void ShowCount(string key, int place) => Rewardevideotextamount[place].Value = $"{Saved.Int(key)} /{Rewardevideototallamount[place]}";

    public void ShowRewardedVideo() => adLoadingParent.IsShown = true;
    public void CloseRewardedAdSucces() => rewardAdSuccesParent.IsShown = false;
}
