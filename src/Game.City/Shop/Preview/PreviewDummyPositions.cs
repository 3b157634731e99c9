namespace Game.Shop;

/// <summary>Where the dummy stands in the preview room.</summary>
public enum PreviewDummyPositions { None, Wardrobe, Weaponry, Garage }
