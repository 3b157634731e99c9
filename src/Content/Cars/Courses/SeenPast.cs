namespace RooftopRedline.Content;

/// <summary>A beam that turns or a hammer that swings on a course is seen through while it hides the player's car: it may push him along just then.</summary>
/// <param name="piece">What its part belongs to.</param>
sealed class SeenPast(MovingModel piece) : Component
{
    const float Fades = 0.15f, Faint = 0.25f;           // seconds; what is left of it
    const float Around = 0.7f, Middle = 0.8f;           // metres around the way between eye and car, and of the car's middle above the road

    static readonly PerWorld<Dictionary<string, (Mesh Part, Mesh Others)>> cut = new(static () => []);

    MovingModel look = null!;
    Box solid;

    protected override void Started()
    {
        string key = $"{piece.Mesh.Name}/{Object.Name}";
        if (!cut.Value.TryGetValue(key, out var halves)) cut.Value[key] = halves = (piece.Mesh.Cut(Object.Name, keepsIt: true), piece.Mesh.Cut(Object.Name, keepsIt: false));
        piece.Mesh = halves.Others;
        piece.Object.Add(look = new MovingModel(halves.Part) { KeepsDetail = true });
        var collider = Object.Get<BoxCollider>();
        solid = new Box(collider.Centre - collider.Size / 2, collider.Centre + collider.Size / 2).Widened(Around);
    }

    protected override void Late()
    {
        bool hides = World.Graphics.MainCamera is { Transform.Position: var eye } && TheManager.carObject is { IsAlive: true, Transform.Position: var car }
            && solid.Meets(Transform.ToLocal(eye), Transform.ToLocal(car + Vector3.UnitY * Middle));
        look.Opacity = Blend.Towards(look.Opacity, hides ? Faint : 1, Clock.FrameTime / Fades);
    }
}
