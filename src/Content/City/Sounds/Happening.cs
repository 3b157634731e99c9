namespace RooftopRedline.Content;

/// <summary>Something that happens, and the sounds of which one is heard then, by their names without a number.</summary>
readonly record struct Happening(TypeOfSound Type, params string[] Sounds);
