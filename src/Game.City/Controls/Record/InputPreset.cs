namespace Game.Character;

/// <summary>Ways to fill the record. The game uses the first.</summary>
public enum InputPreset { ThirdPerson, RTS, RPG, Orbit, FPS, Custom }
