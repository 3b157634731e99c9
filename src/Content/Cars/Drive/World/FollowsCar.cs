namespace RooftopRedline.Content;

/// <summary>The car comes after the map.</summary>
sealed class FollowsCar : Component
{
    protected override void Started() => Object.Get<MiniMap>().SetTarget(TheManager.carObject);
}
