namespace Game.Character;

/// <summary>The numbers of the camera behind a hero who is twice as tall.</summary>
public sealed class TallHeroConfig : ThirdPersonConfigBIG;
