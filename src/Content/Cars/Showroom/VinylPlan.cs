namespace RooftopRedline.Content;

/// <summary>A picture over the paint, by its file's name, and what it is called.</summary>
public sealed record VinylPlan(string Name, string Title);
