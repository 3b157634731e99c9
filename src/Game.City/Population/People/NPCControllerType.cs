namespace Game.Enemy;

/// <summary>What steers somebody: he stands, he fights or flees, he walks the pavements.</summary>
public enum NPCControllerType { None = -1, Simple, Smart, Pedestrian }
