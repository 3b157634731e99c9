namespace RooftopRedline.Engine.Ui;

/// <summary>A band of light that lies across a picture.</summary>
/// <param name="At">Share of the picture's width; beyond 1.4 it has passed.</param>
/// <param name="Width">Likewise, from its middle to its edge.</param>
/// <param name="Gain">How bright it is.</param>
public readonly record struct Shine(float At, float Width = 0.01f, float Gain = 0.3f);
