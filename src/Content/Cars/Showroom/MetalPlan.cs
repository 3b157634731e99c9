namespace RooftopRedline.Content;

/// <summary>A finish in metal. The price is so many times that of the area.</summary>
public sealed record MetalPlan(string Name, Colour MetallicColor, float Metallic, int PriceMultiplier);
