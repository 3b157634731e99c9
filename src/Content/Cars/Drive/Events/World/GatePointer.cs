namespace RooftopRedline.Content;

/// <summary>An arrow over the car leads to the gate for as long as one can't see that.</summary>
public sealed class GatePointer : Component
{
    const float LooksEvery = 0.2f;                  // seconds
    const float Edge = 0.12f;                       // of the picture, where nobody looks
    const float Middle = 5, SeenFrom = 130;         // metres above the road; metres

    SceneObject? arrow;

    protected override void Created() => Every(LooksEvery, Look);

    protected override void Disabled() => arrow?.IsOn = false;

    void Look()
    {
        if (!IsActive) return;
        if (!arrow.IsAlive)
        {
            TheManager.menuController.Signposts.InstantiateNavArrow(Transform, TheManager.carObject.Transform);
            arrow = TheManager.menuController.Signposts.navArrow!;
            arrow.Get<NavArrow>().StreetFrom = MapWay.SignToQuest;
        }
        arrow.IsOn = !IsInSight(Transform);
    }

    protected override void Destroyed()
    {
        if (arrow.IsAlive) arrow.Destroy();
    }

    /// <summary>Whoever sees where he has to go needs nobody who points there.</summary>
    internal static bool IsInSight(Transform goal)
    {
        var eye = TheManager.mainGamePlayCam;
        var gate = goal.Position + Vector3.UnitY * Middle;
        var seen = eye.ToPicture(gate);
        if (seen.Z < 0 || seen.Z > SeenFrom || seen.X is < Edge or > 1 - Edge || seen.Y is < 0 or > 1) return false;
        var way = gate - eye.Transform.Position;
        return !eye.World.Physics.Queries.Ray(eye.Transform.Position, way, way.Length(), out _, Layers.Ground, withTriggers: false);
    }
}
