namespace Game.Shop;

/// <summary>Where an item that nobody wears or holds lies in the preview room.</summary>
public enum PreviewItemPositions { None, Сounter, Garage }
