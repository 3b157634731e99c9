namespace Game.UI;

/// <summary>How things come into sight: all of one kind share it.</summary>
/// <param name="alphaCurve">By its progress, from 0 to 1.</param>
/// <param name="animationSpeed">Of the progress, a second.</param>
/// <param name="deltaPosition">Units that it slides.</param>
public sealed record PresentationConfig(Curve alphaCurve, float animationSpeed, MoveAxis axis, float deltaPosition);
