namespace Game.Cars;

/// <summary>Hovers over a car and points to where it has to go.</summary>
public sealed class NavArrow : Component
{
    public Transform? target, carTransform;
    public Func<Vector3, Vector3?>? StreetFrom;     // a place farther along the street that leads there, if one does
    public Vector3 above = new(0, 2.9f, 0); // metres; lower down it would hide where the road leads

    protected override void Late()
    {
        if (carTransform == null || target == null || !target.Object.IsAlive) return;
        Transform.Position = carTransform.Position + above;
        Transform.LookAt(StreetFrom?.Invoke(carTransform.Position) is { } street ? street with { Y = Transform.Position.Y } : target.Position);
    }
}
