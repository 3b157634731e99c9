namespace RooftopRedline.Content;

/// <summary>A tree that was knocked over and flies before the eye, or lies on the roof, isn't in the picture, so that nobody drives or walks blind.</summary>
/// <param name="driven">Whom one plays, or what he drives.</param>
sealed class SeesThroughFelled(Func<Transform?> driven) : Component
{
    const float Fades = 0.12f;                          // seconds; all of it goes, or its leaves would lie over the picture like shards
    const float Beside = 1.5f;                          // metres from the way between eye and car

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
                if (family.Loose[i].Object.Child("Look")?.Find<MovingModel>() is { } look) Fade(look, eye, car, Clock.FrameTime);
            }
    }

    internal static void Fade(MovingModel look, Vector3 eye, Vector3? car, float time)
        => look.Opacity = Blend.Towards(look.Opacity, car is { } place && IsBetween(look, eye, place) ? 0 : 1, time / Fades);

    /// <summary>What lies behind the car hides nothing. Its middle may do so while its crown hangs before the eye.</summary>
    static bool IsBetween(MovingModel look, Vector3 eye, Vector3 car)
    {
        const int steps = 5;
        const float upright = 0.97f;        // a cosine
        // What he has only knocked at still holds him, or somebody who sits on it. Its crown reaches far, and hides nothing.
        if (look.Transform.Up.Y > upright) return look.CoatBetween(eye, car) != null;
        for (int i = 0; i < steps; i++)
        {
            var place = Vector3.Lerp(eye, car, i / (float)steps);
            var nearest = look.Transform.ToWorld(look.Mesh.Bounds.Nearest(look.Transform.ToLocal(place)));
            if (Vector3.Distance(nearest, place) < Beside) return true;
        }
        return false;
    }
}
