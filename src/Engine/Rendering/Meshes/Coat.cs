namespace RooftopRedline.Engine;

/// <summary>What a thing shows at one place of its surface.</summary>
public readonly record struct Coat(Material Material, Colour Colour, Vector3 Place);
