namespace Game.Traffic;

/// <summary>What somebody does who isn't on his way. The value of the animator's "Pastime".</summary>
public enum Pastime { Stand, Talk, Listen, Phone, Message, Lean, Sit, Cheer, Cower, HandsUp, Dance, Clap, Sunbathe, PlayBall }
