namespace RooftopRedline.Content;

/// <summary>What things are made of, as far as one sees and hears it when they are struck.</summary>
enum Stuff { Stone, Soil, Wood, Metal, Glass, Water }
