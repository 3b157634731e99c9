namespace Game.Character;

/// <summary>How far a view has to turn until it shows a ball.</summary>
static class Framing
{
    const int Steps = 5;                        // each comes nearer; a corner of the picture needs both ways
    const int Rough = 2;                        // of them, in which what lies below or above counts as ahead, too
    const float Beside = 0.3f;                  // share of the way: what is farther beside the picture comes in by several steps
    const float Steepest = 80;                  // degrees

    /// <summary>Degrees from the picture's middle to its side and to its upper edge.</summary>
    public static Vector2 HalfOf(Camera camera)
    {
        var screen = camera.World.Screen.Size;
        float high = camera.FieldOfView / 2;
        return new(MathF.Atan(MathF.Tan(high * Angles.ToRadians) * screen.X / screen.Y) * Angles.ToDegrees, high);
    }

    /// <summary>How much he wants to see of himself, from 0 to 1: whoever looks up sees what is there.</summary>
    public static float MindsHimself(Vector3 look)
    {
        const float level = 8, up = 30;         // degrees
        return 1 - Math.Clamp((MathF.Asin(Math.Clamp(look.Y, -1, 1)) * Angles.ToDegrees - level) / (up - level), 0, 1);
    }

    /// <summary>A view that is turned down and to the right.</summary>
    public static Quaternion Turned(Quaternion look, Vector2 by)
        => Rotations.About(Vector3.UnitY, by.Y) * Rotations.About(Vector3.Transform(Vector3.UnitX, look), by.X) * look;

    /// <param name="half">What `HalfOf` says, or less of the picture.</param>
    /// <returns>Degrees down and to the right.</returns>
    public static Vector2 Turn(Quaternion look, Vector3 way, float radius, Vector2 half)
    {
        var angles = Rotations.ToAngles(look);
        var (pitch, yaw) = (Angles.Between(0, angles.X), angles.Y);
        float length = way.Length(), breadth = MathF.Atan2(radius, length) * Angles.ToDegrees;
        var room = Vector2.Max(half - new Vector2(breadth), Vector2.Zero);
        var turned = Vector2.Zero;
        for (int i = 0; i < Steps; i++)
        {
            var before = turned;
            var seen = Seen(way, pitch + turned.X, yaw + turned.Y);
            float ahead = i < Rough ? seen.Z + MathF.Abs(seen.Y) : MathF.Max(seen.Z, length * Beside);
            float right = MathF.Atan2(seen.X, ahead) * Angles.ToDegrees;
            turned.Y += right - Math.Clamp(right, -room.X, room.X);
            seen = Seen(way, pitch + turned.X, yaw + turned.Y);
            float down = MathF.Atan2(-seen.Y, MathF.Max(seen.Z, length * Beside)) * Angles.ToDegrees;
            turned.X = Math.Clamp(turned.X + down - Math.Clamp(down, -room.Y, room.Y), -Steepest - pitch, Steepest - pitch);
            if (turned == before && i >= Rough) break;
        }
        return turned;
    }

    static Vector3 Seen(Vector3 way, float pitch, float yaw)
        => Vector3.Transform(way, Quaternion.Conjugate(Rotations.FromAngles(new(pitch, yaw, 0))));
}
