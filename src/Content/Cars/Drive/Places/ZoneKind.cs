namespace RooftopRedline.Content;

/// <summary>What happens in a zone: sounds come back from the walls, every metre sideways pays, nothing weighs anything.</summary>
public enum ZoneKind { Echo, Bonus, Weightless }
