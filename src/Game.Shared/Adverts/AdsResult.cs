/// <summary>How an advert that was shown has ended.</summary>
public enum AdsResult { Failed, Skipped, Finished }
