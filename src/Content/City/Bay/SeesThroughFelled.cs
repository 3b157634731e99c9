namespace RooftopRedline.Content;

/// <summary>A tree that was knocked over and flies before the eye, or lies on the roof, is seen through, so that one doesn't drive blind.</summary>
/// <param name="driven">What the player drives, if he does.</param>
sealed class SeesThroughFelled(Func<Transform?> driven) : Component
{
    const float Fades = 0.12f, Left = 0.15f;            // seconds; share of it that one still sees
    const float Beside = 0.6f;                          // metres around it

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
                if (family.Loose[i].Object.Child("Look")?.Find<MovingModel>() is not { } look) continue;
                var bounds = look.Mesh.Bounds;
                var middle = look.Transform.ToWorld(bounds.Centre);
                float wide = bounds.Size.Length() / 2 * look.Transform.Scale.X + Beside;
                look.Opacity = Blend.Towards(look.Opacity, car is { } place && IsBetween(middle, wide, eye, place) ? Left : 1, Clock.FrameTime / Fades);
            }
    }

    /// <summary>What lies behind the car hides nothing.</summary>
    static bool IsBetween(Vector3 middle, float wide, Vector3 eye, Vector3 car)
    {
        var way = car - eye;
        float share = Safe.Divide(Vector3.Dot(middle - eye, way), way.LengthSquared());
        return share < 1 && Vector3.Distance(middle, eye + way * MathF.Max(0, share)) < wide;
    }
}
