namespace Game.Character.CharacterController;

/// <summary>Why the hook came back empty.</summary>
/// <param name="Metres">By which the line was too short.</param>
public readonly record struct RopeMiss(MissReason Reason, float Metres = 0);
