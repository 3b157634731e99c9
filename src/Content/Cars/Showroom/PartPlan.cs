namespace RooftopRedline.Content;

/// <summary>Something for sale that is bolted onto a car.</summary>
/// <param name="IsClosed">A rim through which one sees no brake.</param>
public sealed record PartPlan(string PartNo, int Price, string Name = "", bool IsClosed = false);
