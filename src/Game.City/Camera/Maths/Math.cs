namespace Game.Character.Utils;

/// <summary>Directions as two angles in radians: one to the right of the world's forward axis, one above the horizon.</summary>
public static class Math
{
    public static void ToSpherical(Vector3 dir, ref float rotX, ref float rotZ)
    {
        rotX = MathF.Atan2(dir.X, dir.Z);
        rotZ = MathF.Atan2(dir.Y, MathF.Sqrt(dir.X * dir.X + dir.Z * dir.Z));
    }

    public static void ToCartesian(float rotX, float rotZ, ref Vector3 dir)
        => dir = new(MathF.Cos(rotZ) * MathF.Sin(rotX), MathF.Sin(rotZ), MathF.Cos(rotZ) * MathF.Cos(rotX));

    public static Vector3 VectorXZ(Vector3 v) => v.Level.Normalized;

    /// <summary>Takes the roll away.</summary>
    public static void CorrectRotationUp(ref Quaternion rot) => rot = Rotations.Looking(Vector3.Transform(Vector3.UnitZ, rot)) ?? rot;
}
