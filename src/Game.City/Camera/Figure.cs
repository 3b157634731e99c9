namespace Game.Character;

/// <summary>Of whom one plays, as he is drawn: where his head or roof is, and the box around him.</summary>
readonly record struct Figure(Vector3 Head, Vector3 Middle, Vector3 Half, Quaternion Rotation, bool IsHero = false)
{
    const float Skin = 0.3f, Room = 0.4f;               // metres; the same around a vehicle, beside once and twice its own size

    static readonly Vector3 halfPerson = new(0.3f, 0.85f, 0.3f);

    /// <summary>Metres from a hero's head to the eye: what it needs, and what it wants.</summary>
    public float Tight => 0.8f * Size;
    public float Enough => 1.9f * Size;

    /// <summary>Times a person's, since some heroes are taller.</summary>
    float Size => IsHero ? Half.Y / halfPerson.Y : 1;

    /// <summary>The hero, or a machine on legs.</summary>
    public bool Walks => Half.Y > Half.Z;

    /// <summary>What has to be in the picture, and how large that is. Whoever is taller is broader still.</summary>
    public Vector3 Face => IsHero ? Head - Vector3.UnitY * 0.25f * Size : Middle;
    public float Breadth => IsHero ? 0.35f * Size * Size : MathF.Max(Half.Z, Half.Y) * 0.6f;

    /// <param name="height">Metres from his feet to his head while he stands.</param>
    public static Figure OfHero(Vector3 head, float height)
    {
        const float person = 1.6f;
        var half = halfPerson * height / person;
        return new(head, head - Vector3.UnitY * half.Y, half, Quaternion.Identity, IsHero: true);
    }

    /// <summary>How much room an eye lacks, from 0 to 1.</summary>
    public float Shortage(Vector3 eye)
    {
        float tight = IsHero ? Tight : Reach(eye - Middle) + Skin, enough = RoomOn(eye - Middle);
        return Math.Clamp((enough - Vector3.Distance(eye, IsHero ? Head : Middle)) / (enough - tight), 0, 1);
    }

    /// <summary>Metres from which one sees him well.</summary>
    public float RoomOn(Vector3 way) => IsHero ? Enough : MathF.Max(Enough, Reach(way) * 2 + Room);

    /// <summary>What something between him and the eye would hide first.</summary>
    public Vector3 NearEnd(Vector3 eye)
    {
        const float within = 0.7f;
        var way = (eye - Middle).Level;
        return Middle + way.Normalized * MathF.Min(Reach(way) * within, way.Length());
    }

    /// <summary>Metres from his middle to where he ends on that way.</summary>
    float Reach(Vector3 way) => Vector3.Dot(Vector3.Abs(Vector3.Transform(way.Normalized, Quaternion.Conjugate(Rotation))), Half);
}
