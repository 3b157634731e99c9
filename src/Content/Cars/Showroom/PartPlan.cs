namespace RooftopRedline.Content;

/// <summary>Something for sale that is bolted onto a car.</summary>
public sealed record PartPlan(string PartNo, int Price, string Name = "");
