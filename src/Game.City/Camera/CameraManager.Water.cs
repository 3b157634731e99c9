using Game.GlobalComponent;

namespace Game.Character;

// An eye that skims the water would have half of the picture below it: the waves before its lens can't be drawn. So it stays above, or dives.
public sealed partial class CameraManager
{
    const float Deep = 2;                   // metres: what is below that isn't seen from above
    const float DivesIn = 0.4f;             // seconds
    const float Sinking = 1.8f;             // metres around a vehicle that tumbles down, which have to be in the picture

    float dive;                             // 1 when the eye is below the surface, with his body or with what sinks with him

    /// <summary>Radians up to which he looks who swims: the eye can't get below the surface to see him from there.</summary>
    internal float Highest { get; private set; } = float.PositiveInfinity;

    /// <summary>Metres, if he is in water.</summary>
    static float? Surface
        => PlayerManager.Instance is { AnimationController.SurfaceSensor: { InWater: true, CurrWaterSurfaceHeight: var surface } } ? surface : null;

    void KeepOffSurface(Transform eye, in Figure whom, Vector3 head)
    {
        const float dry = 0.3f, wet = 0.5f;     // metres above and below
        Highest = float.PositiveInfinity;
        if (Surface is not { } surface)
        {
            dive = 0;
            return;
        }
        var (hero, water, place) = (PlayerManager.Instance.Player, UnderwaterEffect.Instance, eye.Position);
        bool isLost = (hero.Dead || vehicle != null) && CameraTarget!.Position.Y < surface - Deep;
        dive = isLost && water is { IsUnder: true } ? 1 : Blend.Towards(dive, isLost ? 1 : 0, Clock.FrameTime / DivesIn);
        if (hero.Dead) water?.SetDepth(surface);            // he himself can't tell any more
        float share = hero.IsSunk ? 1 : dive;
        place.Y = MathF.Min(place.Y, float.Lerp(place.Y, surface - wet, share));
        // Whoever swims and looks up wants to see the quay above him, not the sea from below.
        if (place.Y < surface + dry && (share == 0 || place.Y > surface - UnderwaterEffect.Wet)) place.Y = surface + dry;
        if (share == 0 && IsHimself && !hero.Dead) Highest = HighestLookFrom(place with { Y = surface + dry }, whom);
        eye.Position = place;
        if (hero.Dead && dive > 0 && Rotations.Looking(head - place) is { } look) eye.Rotation = Quaternion.Slerp(eye.Rotation, look, dive);
        else if (vehicle != null) eye.Rotation = Framing.Turned(eye.Rotation, Framing.Turn(eye.Rotation, vehicle.Transform.Position - place, Sinking, Framing.HalfOf(CorvaneCamera!)) * dive);
    }

    /// <summary>With his face at the picture's lower edge. Close before a quay he would have to look down for that.</summary>
    float HighestLookFrom(Vector3 eye, in Figure whom)
    {
        const float least = 0.2f;               // radians
        var way = whom.Face - eye;
        return MathF.Max(least, MathF.Atan2(way.Y, way.Level.Length()) + Framing.HalfOf(CorvaneCamera!).Y * Angles.ToRadians);
    }
}
