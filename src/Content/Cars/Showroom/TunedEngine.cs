namespace RooftopRedline.Content;

/// <summary>The kinds of engine that one can tell by ear.</summary>
public enum TunedEngine { Small, Sport, Muscle, Race }
