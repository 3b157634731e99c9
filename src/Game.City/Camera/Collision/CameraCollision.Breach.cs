namespace Game.Character;

// Whoever takes aim with his back to a wall that is no house, or looks away from the one on which he hangs, is seen from behind all the same: the eye
// goes into that wall, which isn't drawn then.
public sealed partial class CameraCollision
{
    const float Shoulder = 1.2f;            // metres behind whoever takes aim with his back to a wall, as far as that gives way
    const float FromHead = 1.6f;            // the same, and aside

    static readonly int Breachable = Layers.Mask(Layers.ComplexStaticObject);

    /// <summary>Through any other wall it goes no farther than to his shoulder, or one would see what is outside.</summary>
    float PastBreach(Vector3 from, Vector3 way, float length, float most)
        => CameraManager.Instance.LooksPastHimself
            && FindWall(World.Physics.Queries.SweepAll(from, EyeRadius, way, length, walls, Breachable, Followed), out var wall, isHouseWall: true)
            ? MathF.Min(length, MathF.Max(wall.Distance - Skin, most)) : length;

    /// <summary>The wall at his back through which the eye looks isn't there, nor what stands out from it.</summary>
    public void BreachWall(Vector3 eye, Vector3 whom)
    {
        const float chest = 0.6f, knee = 1.2f;          // metres below his head: the eye looks over a cart, but not through it
        corvaneCamera.Breach = PlaneAtHisBack(eye, whom) ?? PlaneAtHisBack(eye - Vector3.UnitY * chest, whom - Vector3.UnitY * chest);
        corvaneCamera.BreachFloor = whom.Y - knee;
    }

    Plane? PlaneAtHisBack(Vector3 eye, Vector3 whom)
    {
        const float relief = 0.25f, away = 0.78f;       // metres; a cosine, from which on nothing of that wall is in the picture
        var way = eye - whom;
        float length = way.Length();
        if (!FindWall(World.Physics.Queries.RayAll(whom, way, length + relief, walls, Breachable, Followed), out var wall, isHouseWall: true)) return null;
        if (wall.Normal.Level is var across && across == Vector3.Zero) return null;
        var normal = across.Normalized;
        if (wall.Distance > length && Vector3.Dot(corvaneCamera.Transform.Forward, normal) < away) return null;
        return new(normal, -Vector3.Dot(normal, wall.Point) - relief);
    }
}
