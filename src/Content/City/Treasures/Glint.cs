namespace RooftopRedline.Content;

/// <summary>
/// Something always beckons: the nearest thing that nobody has found yet flashes, and has a star on the map.
/// </summary>
public sealed class Glint : Component
{
    const float LookEvery = 1;                          // seconds

    /// <summary>Of its place on the map.</summary>
    public const string Sign = "star";

    public const float Above = 2.2f;                    // metres over the thing, or the edge of the roof would hide it

    public required SceneObject Finds;                  // below which they hide

    readonly List<ObjectRespawner> places = [];
    SceneObject star = null!;

    public static SceneObject Build(SceneObject finds)
    {
        var star = MirrorFlash.Build();
        star.Add(new MarkForMiniMap { IconImage = Sign, Color = Engine.Ui.Palette.Ochre, SortLayer = 0.6f });
        return new("Glint") { new Glint { Finds = finds }, star };
    }

    protected override void Created() => star = Object.Child("Star")!;

    protected override void Started()
    {
        Finds.FindAllBelow(places, alsoInactive: true);
        Every(LookEvery, Look, first: 0);
    }

    void Look()
    {
        var nearest = ObjectRespawner.Nearest(places, PlayerManager.Instance.Player.Transform.Position);
        if (nearest != null) star.Transform.Position = nearest.Transform.Position + Vector3.UnitY * Above;
        star.IsOn = nearest != null;
    }
}
