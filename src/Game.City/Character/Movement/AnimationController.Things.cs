namespace Game.Character.CharacterController;

/// <summary>What stands about in a street is no reason to stop: he runs past it, or leaps over it if it is wide and low.</summary>
public sealed partial class AnimationController
{
    const float Glance = 0.3f, Nearest = 0.5f;          // seconds and metres that he looks ahead
    const float Stride = 0.25f, Detour = 0.75f;         // metres aside; what takes more he leaps over
    const float Elbows = 0.05f;                         // metres that he keeps away
    const float HighestHurdle = 1.25f, Clearance = 0.2f, DeepestLanding = 1;        // metres

    static readonly int things = Layers.Mask(Layers.ComplexStaticObject, Layers.SmallDynamic), solid = Layers.Road | Layers.Mask(Layers.Character);

    Hit? hurdle;                                        // there is no way past it
    float lastSide = 1;

    /// <summary>The middle of a ball that passes over whatever he steps on.</summary>
    Vector3 Waist => Transform.Position + Vector3.UnitY * (walker!.StepHeight + capsule.Radius + 2 * Elbows);

    /// <summary>Where he sets his feet to get where he wants: the shorter way round a lamp, a bin, a bollard.</summary>
    Vector3 PastThings(Vector3 wanted)
    {
        hurdle = null;
        bool runs = walker != null && player != null && AnimOnGround && animState == AnimState.Move && !IsSuperFlying && !IsSwimming && !input.jump;
        if (!runs || wanted == Vector3.Zero) return wanted;
        Vector3 way = wanted.Normalized, right = Vector3.Cross(Vector3.UnitY, way);
        float reach = Nearest + rbody.Velocity.Level.Length() * Glance;
        if (!Meets(Waist, capsule.Radius + Elbows, way, reach, things, out var thing)) return wanted;

        float aside = Vector3.Dot(right, thing.Collider.Bounds.Centre - Transform.Position);
        if (MathF.Abs(aside) > Elbows) lastSide = -MathF.Sign(aside);
        for (float stride = Stride; stride <= Detour; stride += Stride)
            foreach (float side in (ReadOnlySpan<float>)[lastSide, -lastSide])
                if (!Meets(Waist, capsule.Radius, right * side, stride, solid, out _)
                    && !Meets(Waist + right * side * stride, capsule.Radius, way, thing.Distance + 2 * capsule.Radius, solid, out _))
                    return (way * thing.Distance + right * side * (stride + Elbows)).Normalized * wanted.Length();
        hurdle = thing;
        return wanted;
    }

    /// <summary>Over a bench, a hedge, a table, if there is room above and ground behind.</summary>
    bool LeapsOverThing()
    {
        if (hurdle is not { } thing || input.camMove.Length() < 0.7f || IsFighting()) return false;
        float height = thing.Collider.Bounds.High.Y - Transform.Position.Y, gravity = -PhysicsWorld.Gravity.Y;
        if (height > HighestHurdle) return false;
        var way = input.camMove.Normalized;
        float speed = MathF.Max(rbody.Velocity.Level.Length(), input.camMove.Length() * airSpeed);
        float leap = MathF.Sqrt(2 * gravity * (height + Clearance)), over = MathF.Sqrt(2 * gravity * Clearance);
        if (thing.Distance > speed * (leap - over) / gravity) return false;             // not yet

        float length = speed * (leap + over) / gravity, radius = capsule.Radius;
        var top = Transform.Position + Vector3.UnitY * (height + Clearance);
        if (Meets(top + Vector3.UnitY * radius, radius, way, length, solid, out _)
            || Meets(top + Vector3.UnitY * (capsule.Height - radius), radius, way, length, solid, out _)
            || !World.Physics.Queries.Ray(top + way * speed * 2 * leap / gravity, -Vector3.UnitY, height + Clearance + DeepestLanding, out _,
                Layers.Ground, rbody, withTriggers: false)) return false;
        Leap(leap);
        velocity = way * speed + Vector3.UnitY * leap;
        return true;
    }

    bool Meets(Vector3 from, float radius, Vector3 way, float length, int layers, out Hit hit)
        => World.Physics.Queries.Sweep(from, radius, way, length, out hit, layers, rbody, withTriggers: false);
}
