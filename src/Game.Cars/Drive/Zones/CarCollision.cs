namespace Game.Cars;

/// <summary>Tells the drive what the player's car touches.</summary>
public partial class CarCollision : Component;
