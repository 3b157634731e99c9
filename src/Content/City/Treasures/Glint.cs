namespace RooftopRedline.Content;

/// <summary>
/// Something always beckons: the nearest thing that nobody has found yet flashes like a mirror in the sun, large enough to be seen from the
/// street, and has a star on the map.
/// </summary>
public sealed class Glint : Component
{
    const float LookEvery = 1;                          // seconds
    const float Pause = 2.6f, Flash = 0.8f;             // seconds
    const float Smallest = 1.6f, Growth = 0.045f;       // metres, and metres for each one between it and the eye
    const float Farthest = 150;                         // metres; from farther off it looks smaller again

    /// <summary>Of its place on the map.</summary>
    public const string Sign = "star";

    public const float Above = 2.2f;                    // metres over the thing, or the edge of the roof would hide it

    public required SceneObject Finds;                  // below which they hide

    readonly List<ObjectRespawner> places = [];
    WorldSprite star = null!;

    public static SceneObject Build(SceneObject finds) => new("Glint")
    {
        new Glint { Finds = finds },
        new SceneObject("Star", isOn: false)
        {
            new WorldSprite { Spot = Spot.Star, Colour = new(1, 0.93f, 0.7f), FacesCamera = true, Shines = true },
            new MarkForMiniMap { IconImage = Sign, Color = Engine.Ui.Palette.Ochre, SortLayer = 0.6f },
        },
    };

    protected override void Created() => star = Object.Child("Star")!.Get<WorldSprite>();

    protected override void Started()
    {
        Finds.FindAllBelow(places, alsoInactive: true);
        Every(LookEvery, Look, first: 0);
    }

    void Look()
    {
        var nearest = ObjectRespawner.Nearest(places, PlayerManager.Instance.Player.Transform.Position);
        if (nearest != null) star.Transform.Position = nearest.Transform.Position + Vector3.UnitY * Above;
        star.Object.IsOn = nearest != null;
    }

    protected override void Frame()
    {
        if (!star.Object.IsOn || World.Graphics.MainCamera is not { } eye) return;
        float share = (float)(Clock.GameTime % Pause) / Flash;
        float away = Vector3.Distance(eye.Transform.Position, star.Transform.Position);
        float size = share < 1 ? MathF.Sin(share * MathF.PI) * (Smallest + Growth * MathF.Min(away, Farthest)) : 0;
        star.Size = new(size);
    }
}
