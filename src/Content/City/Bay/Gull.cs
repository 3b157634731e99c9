namespace RooftopRedline.Content;

/// <summary>Sails in wide rounds over the shore, and beats its wings now and then.</summary>
public sealed class Gull : Component
{
    public float Radius = 26;               // metres
    public float Speed = 7;                 // metres per second
    public float Lean = 24;                 // degrees, into the bend

    const float Beat = 2.6f;                // wing beats a second
    const float Rise = 3;                   // metres that it goes up and down in a round
    const float Talkative = 8, Quiet = 30, Heard = 110;         // seconds between two cries, at least and at most; metres

    static readonly Vector3[] shores = [new(-205, 20, -345), new(-45, 22, -335), new(225, 28, -235), new(72, 30, -425), new(-480, 32, 150)];

    RandomSource moods = null!;             // of its own, since what is heard changes nothing that happens
    Sound cry = null!;
    Vector3 middle;
    float start;

    /// <summary>Some over each of the bay's shores.</summary>
    public static IEnumerable<SceneObject> OverTheBay()
        => from place in shores
           from number in Enumerable.Range(0, 4)
           select new SceneObject("Gull", place + new Vector3(number * 5, number * 2.5f, number * -4))
           {
               new MovingModel("City/gull") { CastsShadow = false },
               new Gull { Radius = 16 + number * 7, Speed = 6 + number * 0.7f },
           };

    protected override void Started()
    {
        (middle, start) = (Transform.Position, World.Random.Between(0, MathF.Tau));
        (moods, cry) = (new RandomSource(Object.Id), SoundKit.Any("gull"));
        CryLater();
    }

    void CryLater() => After(moods.Between(Talkative, Quiet), Cry);

    void Cry()
    {
        World.Audio.Play(cry, Transform.Position, range: Heard);
        CryLater();
    }

    protected override void Frame()
    {
        float round = start + (float)Clock.GameTime * Speed / Radius;
        var (sin, cos) = MathF.SinCos(round);
        var place = middle + new Vector3(cos * Radius, MathF.Sin(round * 2) * Rise, sin * Radius);
        Transform.Place(place, Rotations.About(Vector3.UnitY, -round / Angles.ToRadians) * Rotations.About(Vector3.UnitZ, Lean));
        // Its wings are one piece with the rest; seen from below nobody notices.
        bool glides = MathF.Sin(round * 3 + start) > 0;
        Transform.LocalScale = new(1, glides ? 1 : 1 + 0.9f * MathF.Sin((float)Clock.GameTime * MathF.Tau * Beat + start), 1);
    }
}
