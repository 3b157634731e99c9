namespace Game.Character.CharacterController;

/// <summary>
/// Awnings and balconies hold whoever comes from above, and nobody from below: a high leap would take him through the cloth. He gets out from under them
/// first.
/// </summary>
sealed class Canopies(AnimationController hero) : HeroPart(hero)
{
    const float Highest = 8;                // metres above his head
    const float Broad = 0.35f, Clear = 0.6f, Pace = 0.3f, Farthest = 3;            // metres

    Vector3 cameOut;                        // which way, for the next leap

    /// <summary>How far he can rise here.</summary>
    public float FindRoom()
    {
        float room = RoomAt(Transform.Position);
        for (int side = 0; side < 8; side += 2) room = MathF.Min(room, RoomAt(Transform.Position + Way(side) * Broad));
        return room < Highest ? room : float.PositiveInfinity;
    }

    /// <summary>The shortest way, rather back than ahead.</summary>
    public bool GetOut()
    {
        if (cameOut != Vector3.Zero) return false;
        for (float far = Pace; far <= Farthest; far += Pace)
            for (int side = 0; side < 8; side++)
            {
                if (RoomAt(Transform.Position + Way(side) * far) < Highest || FindPlace(Way(side), far + Clear) is not { } place) continue;
                cameOut = Way(side);
                Hero.Lift.To(place, overEdge: false);
                return true;
            }
        return false;
    }

    /// <summary>Whoever pushes towards the house rises before its awning, and not back into it.</summary>
    public Vector3 KeepOut(Vector3 wanted)
    {
        wanted -= cameOut * MathF.Min(0, Vector3.Dot(wanted, cameOut));
        cameOut = Vector3.Zero;
        return wanted;
    }

    Vector3? FindPlace(Vector3 way, float far)
    {
        const float lower = 1.2f;            // metres: he may stand on a planter
        var middle = Transform.Position + Vector3.UnitY * Capsule.Height / 2;
        // Against a wall on which he leans already a ball meets nothing, but a ray does.
        return RoomAt(Transform.Position + way * far) >= Highest && !Queries.Ray(middle, way, far, out _, Layers.Surface, Body, withTriggers: false)
            && !Queries.Sweep(middle, Capsule.Radius, way, far, out _, Layers.Surface, Body, withTriggers: false)
            && Queries.Ray(middle + way * far, -Vector3.UnitY, Capsule.Height / 2 + lower, out var floor, Layers.Ground, Body, withTriggers: false) ? floor.Point : null;
    }

    float RoomAt(Vector3 feet)
    {
        var top = feet + Vector3.UnitY * Capsule.Height;
        return Highest * World.Graphics.ShareToOverhang(top, top + Vector3.UnitY * Highest);
    }

    Vector3 Way(int side) => Vector3.Transform(Transform.Forward.Level.Normalized, Rotations.About(Vector3.UnitY, 180 + 45 * side));
}
