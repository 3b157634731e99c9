namespace RooftopRedline.Content;

/// <summary>A tree that was knocked over and flies before the eye, or lies on the roof, isn't in the picture, so that nobody drives or walks blind.</summary>
/// <param name="driven">Whom one plays, or what he drives.</param>
sealed class SeesThroughFelled(Func<Transform?> driven) : Component
{
    const float Fades = 0.12f;                          // seconds; all of it goes, or its leaves would lie over the picture like shards
    const float FadesAhead = 0.35f;                     // the same, of what lies on his way and hides nothing of him: gone at once, it would look like a fault
    const float Falling = 1.5f;                         // metres per second
    const float Beside = 1.5f;                          // metres from the way between eye and car
    const float Slim = 2.5f, Across = 0.6f;             // metres: lamps with their arms, which lie between any two places there, and how near to the way they do
    const float Wide = 1.3f, High = 0.9f;               // metres from the car's middle that one wants to see of it
    const float Upright = 0.97f;                        // a cosine
    const int Enough = 3;                               // of nine places there that are hidden, or the middle alone
    const float Faint = 0.3f;                           // what is left of a crown that lies before him: it still stops a car, but he sees past it

    PdoConfiguration[] families = [];

    protected override void Created() => families = CityObjects.Loose;

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } camera) return;
        var eye = camera.Transform.Position;
        var car = driven()?.Position + Vector3.UnitY;
        foreach (var family in families)
            for (int i = 0; i < family.Loose.Count; i++)
            {
                if (family.Loose[i].Object.Child("Look")?.Find<MovingModel>() is { } look) Fade(look, eye, car, Clock.FrameTime, Falls(family.Loose[i].OwnBody));
            }
    }

    /// <summary>What he has just hit shall be seen to fall, although it hides where he goes for that moment.</summary>
    internal static bool Falls(Body? thing) => thing != null && thing.Velocity.Length() > Falling;

    internal static void Fade(MovingModel look, Vector3 eye, Vector3? car, float time, bool falls = false)
    {
        bool hidesCar = car is { } place && IsBetween(look, eye, place);
        float left = hidesCar ? 0 : car is { } near && !falls ? PastCrown(look, eye, near) : 1;
        // At once: it falls so fast that the picture would be full of green glass while it goes.
        look.Opacity = car is { } there && IsAtLens(look, eye, there) ? 0 : Blend.Towards(look.Opacity, left, time / (hidesCar || left == 1 ? Fades : FadesAhead));
    }

    /// <summary>What lies beside the way there, or behind the car, hides nothing, and somebody may have to drive round it.</summary>
    static bool IsBetween(MovingModel look, Vector3 eye, Vector3 car)
    {
        // What he has only knocked at still holds him, or somebody who sits on it. Its crown reaches far, and hides nothing.
        if (look.Transform.Up.Y > Upright) return look.CoatBetween(eye, car) != null;
        if (IsSlim(look.Mesh.Bounds.Size)) return IsNear(look, eye, car, Across);
        if (!IsNear(look, eye, car, Beside)) return false;
        var aside = Vector3.Cross(Vector3.UnitY, car - eye).Normalized * Wide;
        int hidden = 0;
        for (int i = -1; i <= 1; i++)
            for (int k = -1; k <= 1; k++)
                if (look.CoatBetween(eye, car + aside * i + Vector3.UnitY * (High * k)) != null && (++hidden == Enough || (i, k) == (0, 0))) return true;
        return false;
    }

    /// <summary>Leaves right before the eye hide nothing of him, but they fill the picture, and half seen through they would be shards of green glass.</summary>
    static bool IsAtLens(MovingModel look, Vector3 eye, Vector3 car)
    {
        const float wide = 0.45f, high = 0.25f;             // shares of the way from one place in the picture to the next
        const int few = 1;
        float near = IsSlim(look.Mesh.Bounds.Size) ? 2.5f : look.Opacity < 1 ? 5 : 4;          // metres: a crown sways, and shall not come and go
        if (look.Transform.Up.Y > Upright || Vector3.Distance(look.Bounds.Nearest(eye), eye) > near) return false;
        var ahead = (car - eye).Normalized;
        var aside = Vector3.Cross(Vector3.UnitY, ahead).Normalized * wide;
        int hidden = 0;
        for (int i = -2; i <= 2; i++)
            for (int k = -2; k <= 2; k++)
                if (look.CoatBetween(eye, eye + (ahead + aside * i + Vector3.UnitY * (high * k)) * near) != null && ++hidden > few) return true;
        return false;
    }

    /// <summary>A crown that lies before him and hides where he goes. While it still stops a car it is never quite gone.</summary>
    static float PastCrown(MovingModel look, Vector3 eye, Vector3 car)
    {
        const float around = 8, beyond = 5, wide = 2, high = 1.5f;          // metres: from the car to the crown, past the car, and from one place there to the next
        const int few = 1;                  // of those places
        var (many, least) = look.Object.Layer == Layers.SmallDynamic ? (few + 1, 0) : (5, Faint);
        if (look.Transform.Up.Y > Upright || IsSlim(look.Mesh.Bounds.Size) || Vector3.Distance(look.Bounds.Nearest(car), car) > around) return 1;
        var ahead = (car - eye).Level.Normalized;
        var aside = Vector3.Cross(Vector3.UnitY, ahead) * wide;
        int hidden = 0;
        for (int i = -3; i <= 3; i++)
            for (int k = 0; k < 3; k++)
                if (look.CoatBetween(eye, car + ahead * beyond + aside * i + Vector3.UnitY * (high * k)) != null && ++hidden == many) return least;
        return float.Lerp(1, least, MathF.Max(0, hidden - few) / (float)(many - few));
    }

    static bool IsSlim(Vector3 size) => size.X < Slim && size.Z < Slim;

    static bool IsNear(MovingModel look, Vector3 eye, Vector3 car, float beside)
    {
        const int steps = 5;
        for (int i = 0; i < steps; i++)
        {
            var place = Vector3.Lerp(eye, car, i / (float)steps);
            var nearest = look.Transform.ToWorld(look.Mesh.Bounds.Nearest(look.Transform.ToLocal(place)));
            if (Vector3.Distance(nearest, place) < beside) return true;
        }
        return false;
    }
}
