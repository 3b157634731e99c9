namespace Game.Cars;

/// <summary>One offer of the market.</summary>
public partial class ShopManager1 : Component;
