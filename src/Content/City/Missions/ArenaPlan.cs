namespace RooftopRedline.Content;

/// <summary>What the artists say about an arena, in metres from the middle of its floor.</summary>
sealed class ArenaPlan
{
    public sealed record Solid(string Name, float[] At, float[] Size, float[] Angles);

    /// <summary>What no box fits: rings of corners from its foot up, solid from within.</summary>
    public sealed record Shell(string Name, float[][][] Rings);

    /// <summary>Painted scenery with a model of its own, and what is solid of it, seen from there.</summary>
    public sealed record Painting(string Model, float[] At, float Heading, Piece[] Solids);

    public sealed record Piece(float[] At, float[] Size);

    public required RoomSky Light;
    public required Dictionary<string, float[]> Places;         // x, y, z, and a direction in degrees
    public required Solid[] Solids;
    public Painting[] Boards = [];
    public Shell[] Shells = [];

    /// <summary>Where the boss goes round, in this order.</summary>
    public List<MissionPoint> Rounds
    {
        get
        {
            var rounds = new List<MissionPoint>();
            while (Places.ContainsKey($"way_{rounds.Count + 1}")) rounds.Add(Place($"way_{rounds.Count + 1}"));
            return rounds;
        }
    }

    /// <summary>In the world.</summary>
    public MissionPoint Place(string name)
    {
        float[] place = Places[name];
        return new(Arenas.Middle + new Vector3(place.AsSpan(0, 3)), Rotations.About(Vector3.UnitY, place[3]));
    }
}
