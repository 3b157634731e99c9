namespace RooftopRedline.Content;

/// <summary>A place that has a name.</summary>
/// <param name="Kind">"hospital", "police", "port", "metro", "garage", "shop", "heliport", "property", "tank", "mech", "boss" and others.</param>
/// <param name="Foot">Where one stands on the pavement in front of it.</param>
/// <param name="Car">Where a car stops.</param>
/// <param name="Facing">The way its front looks, in degrees.</param>
public sealed record Landmark(string Kind, string Name, Vector3 Foot, Vector3 Car, float Facing)
{
    /// <summary>Along the street, where no lamp or porch stands before him who looks there from its foot.</summary>
    public Vector3 Along => Vector3.Transform(Vector3.UnitX, Rotations.About(Vector3.UnitY, Facing));
}
