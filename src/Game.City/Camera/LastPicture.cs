namespace Game.Character;

/// <summary>
/// What the last picture showed, and what the mode would have shown: the eye may have had to turn aside for room. The mode doesn't know. Before the next
/// picture it has its own view back.
/// </summary>
sealed class LastPicture
{
    const float Carried = 5;                    // metres in a picture: nobody has gone there

    Transform? whom;
    Vector3 place, free;                        // of whom it follows; and of the eye, before it was shown to go there softly
    (Vector3 Position, Quaternion Rotation) own, shown;
    Quaternion meant = Quaternion.Identity;     // from where he looked then to where he looks now

    /// <summary>Degrees by which the view was turned down and to the right from where the player looks.</summary>
    public Vector2 Aside { get; private set; }

    /// <summary>The part of that by which it was turned to whoever would have dropped out of it.</summary>
    public Vector2 LookedAfter { get; set; }

    /// <summary>Whom it follows is somewhere else now, and hasn't gone there, or this is the first picture of all.</summary>
    public bool IsCut { get; private set; }

    /// <summary>How the view has turned since.</summary>
    public Quaternion Turn { get; private set; }

    /// <summary>Where the eye is now if nothing has come between: it goes and turns along.</summary>
    public Vector3 Expected { get; private set; }

    /// <summary>What shakes the picture stays. Whoever else has turned the camera meanwhile is right.</summary>
    /// <returns>By what he looks elsewhere since that picture.</returns>
    public Quaternion TakeBack(Transform eye)
    {
        const float shake = 10;                 // degrees
        var (moved, turned) = (eye.Position - shown.Position, eye.Rotation * Quaternion.Conjugate(shown.Rotation));
        if (shown != own && Rotations.Between(eye.Rotation, shown.Rotation) < shake) eye.Place(own.Position + moved, turned * own.Rotation);
        shown = own;
        var by = meant;
        meant = Quaternion.Identity;
        return by;
    }

    /// <summary>How far he has gone since.</summary>
    public Vector3 WayOf(Transform followed, Vector3 at) => followed == whom && Vector3.Distance(place, at) < Carried ? at - place : Vector3.Zero;

    /// <summary>The mode has placed the eye for the next one.</summary>
    /// <param name="at">Where whom it follows will be drawn.</param>
    public void Compare(Transform eye, Transform followed, Vector3 at)
    {
        bool isFirst = whom == null;
        if (followed != whom) (whom, place) = (followed, at);
        Turn = eye.Rotation * Quaternion.Conjugate(own.Rotation);
        Expected = at + Vector3.Transform(free - place, Turn);
        IsCut = isFirst || Vector3.Distance(place, at) > Carried;
        (place, own) = (at, (eye.Position, eye.Rotation));
    }

    public void Keep(Transform eye, Vector3 freePlace)
    {
        (shown, free) = ((eye.Position, eye.Rotation), freePlace);
        Aside = shown.Rotation == own.Rotation ? default : Between(own.Rotation, shown.Rotation);
    }

    /// <summary>Where the player looks.</summary>
    public Quaternion LookOf(Transform eye) => shown == own ? eye.Rotation : own.Rotation;

    /// <summary>Where he aims who looks that way. That the eye was taken elsewhere isn't his fault.</summary>
    public (Vector3 From, Vector3 Way) Aim((Vector3 From, Vector3 Way) ray) => shown == own ? ray
        : (own.Position, Vector3.Transform(ray.Way, own.Rotation * Quaternion.Conjugate(shown.Rotation)));

    /// <summary>From now on he looks where the picture shows, as high as before.</summary>
    public void LookThere()
    {
        if (shown != own) LookAlong(Rotations.About(Vector3.UnitY, Aside.Y));
    }

    /// <summary>From now on he aims at what he has seen on that way, though the eye comes back to his shoulder.</summary>
    public void AimAt(Vector3 goal, Vector3 way)
    {
        if (shown != own) LookAlong(Rotations.FromTo(Aim((default, way)).Way, goal - own.Position));
    }

    void LookAlong(Quaternion turn)
    {
        (own.Rotation, meant) = (turn * own.Rotation, turn * meant);
        Aside = Between(own.Rotation, shown.Rotation);
    }

    static Vector2 Between(Quaternion from, Quaternion to)
    {
        var (a, b) = (Rotations.ToAngles(from), Rotations.ToAngles(to));
        return new(Angles.Between(a.X, b.X), Angles.Between(a.Y, b.Y));
    }
}
