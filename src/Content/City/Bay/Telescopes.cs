namespace RooftopRedline.Content;

/// <summary>They stand on terraces. Each shows him something of its own far below, and he has a word for it.</summary>
static class Telescopes
{
    const float Arm = 3, Eye = 1.5f;                 // metres
    const float Turns = 40;                          // degrees to both sides
    public const float Breadth = 24;                 // degrees from the lower to the upper edge: in a wide picture from nearby towers lean over

    static readonly (Vector3 Sight, float Off, string Says)[] sights =       // metres from which it seems to be seen
    [
        (new(76, 12, -446), 190, "The lighthouse. It's looking back."),
        (new(-148, 3, -79), 140, "Saffron Square. From up here nobody's late."),
        (new(455, 11, 76), 140, "Sol's yard. She has a telescope, too. She's waving."),
    ];

    static readonly PerWorld<Placement[]> places = new(static () => [.. CityObjects.Map.Places("telescope")]);

    public static Placement? Near(Vector3 here)
    {
        foreach (var place in places.Value)
            if (Vector3.DistanceSquared(place.At, here) < Arm * Arm) return place;
        return null;
    }

    public static void LookThrough(Placement telescope)
    {
        var eye = telescope.At + Vector3.UnitY * Eye;
        var (from, to, says) = (eye, eye + Vector3.Transform(new(0, -0.1f, 1), Rotations.About(Vector3.UnitY, telescope.Yaw)), "Water. They say there's more behind it.");
        foreach (var (sight, off, words) in sights)
            if (MathF.Abs(Angles.Between(telescope.Yaw, Angles.Heading(sight - eye))) < Turns)
                (from, to, says) = (sight + Vector3.Normalize(eye - sight) * off, sight, words);
        DialogManager.Instance.StartDialog(new Dialog
        {
            DialogName = "Telescope", Turns = true, Sees = [from.X, from.Y, from.Z, to.X, to.Y, to.Z], Replics = [new() { Actor = "Teo", Replica = says }],
        });
    }
}
