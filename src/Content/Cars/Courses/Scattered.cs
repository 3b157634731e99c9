namespace RooftopRedline.Content;

/// <summary>Throws the bodies below it apart, upwards and ahead, and takes them away when nobody looks any more.</summary>
public sealed class Scattered : Component
{
    public float Ahead = 7, Up = 4, Aside = 2.5f;       // metres per second
    public float Spin = 12;                             // radians per second
    public float Seconds = 6;

    protected override void Created()
    {
        var random = World.Random;
        foreach (var part in Object.Children)
        {
            if (part.Find<Body>() is not { } body) continue;
            var aside = new Vector3(random.Between(-Aside, Aside), random.Between(Up / 3, Up), random.Between(Ahead / 3, Ahead));
            body.Velocity = Vector3.Transform(aside, Transform.Rotation);
            body.Spin = new(random.Between(-Spin, Spin), random.Between(-Spin, Spin), random.Between(-Spin, Spin));
        }
        Object.Destroy(Seconds);
    }
}
