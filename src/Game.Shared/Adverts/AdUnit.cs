/// <summary>
/// Names the kinds of advert that IAdverts.Initialise can be asked for.
/// </summary>
public enum AdUnit { RewardedVideo, Interstitial, Offerwall, Banner }
