using System.Text.Json.Serialization;

namespace RooftopRedline.Content;

/// <summary>A place on a course, the heading in which one leaves it, and how wide the way is there.</summary>
[JsonConverter(typeof(WaymarkReader))]
public readonly record struct Waymark(Vector3 At, float Facing = 0, float Width = 0);
