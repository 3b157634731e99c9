namespace Game.Enemy;

/// <summary>From where somebody was hit. The animator knows these numbers.</summary>
public enum Struck { InFront, Behind, OnTheLeft, OnTheRight }
