namespace Game.Shop;

/// <summary>Where the preview room looks from.</summary>
public enum PreviewCameraPositions { Сounter, Wardrobe, Weaponry, Garage, WardrobeHead, WardrobeLegs, GarageRobot, CounterHigh }
