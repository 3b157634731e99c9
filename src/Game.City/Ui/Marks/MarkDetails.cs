namespace Game.GlobalComponent;

/// <summary>One kind of sign over the world.</summary>
/// <param name="markType">By which it is asked for.</param>
/// <param name="icon">An icon.</param>
/// <param name="offset">Metres from the target's place, to the east and up.</param>
/// <param name="hideDistance">Metres from the hero; nearer, it isn't needed. 0: always shown.</param>
public sealed record MarkDetails(string markType, string icon, Colour color, float scale = 1, Vector2 offset = default, float hideDistance = 3);
