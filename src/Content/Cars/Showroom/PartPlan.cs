namespace RooftopRedline.Content;

/// <summary>A rim or a tyre for sale.</summary>
public sealed record PartPlan(string PartNo, int Price, string Name = "");
