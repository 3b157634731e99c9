namespace RooftopRedline.Engine;

/// <summary>What a thing shows at one place.</summary>
public readonly record struct Coat(Material Material, Colour Colour);
