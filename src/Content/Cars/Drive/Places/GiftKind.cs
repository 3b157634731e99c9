namespace RooftopRedline.Content;

/// <summary>What waits in a light by the road: a drift counts twice, the car is mended, a drift becomes nitro.</summary>
public enum GiftKind { Double, Repair, Nitro }
