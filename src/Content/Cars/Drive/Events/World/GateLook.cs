namespace RooftopRedline.Content;

/// <summary>Makes the gate as wide as the road where it stands now, and leaves a flash where somebody has just driven through.</summary>
public sealed class GateLook : Component
{
    public float Inside = 0.4f;             // metres between the posts that a part of the car has to reach: whoever grazes a post has come through
    public float FlashLasts = 0.5f;         // seconds

    const float Wide = 12, Narrow = 6, Shine = 2;           // metres, as the arches are made; the narrow one is stretched up to its road's edges
    const float Brightest = 0.3f;           // opacity
    const float PostNear = 2.5f, PostFar = 7;               // metres from the eye to a post: whoever passes beside it would be hidden
    const float Near = 4.5f, Far = 10;      // metres from the eye, which flies through it, too: it would tint half of the picture

    SceneObject wide = null!, narrow = null!, flash = null!;
    MovingModel film = null!;
    WorldSprite beam = null!;
    Colour shown;
    float width, clear = 1;                 // metres between the posts; opacity of the arch
    BoxCollider trigger = null!;
    Vector3? place;
    double passedAt = double.NegativeInfinity;

    protected override void Created()
    {
        (wide, narrow, flash) = (Object.Child("Arches/Wide")!, Object.Child("Arches/Narrow")!, Object.Child("Flash")!);
        (film, beam, trigger) = (flash.Get<MovingModel>(), Object.FindBelow<CheckpointRotator>()!.mainSprite, Object.Get<BoxCollider>());
    }

    protected override void Enabled() => (place, passedAt) = (null, double.NegativeInfinity);

    protected override void Frame()
    {
        if (Transform.Position != place) Arrive();
        if (beam.Colour != shown) Paint(beam.Colour);
        GiveWay();
        float age = (float)(Clock.GameTime - passedAt) / FlashLasts;
        flash.IsOn = age < 1;
        if (!flash.IsOn) return;
        float away = World.Graphics.MainCamera is { } eye ? MathF.Abs(flash.Transform.ToLocal(eye.Transform.Position).Z) : Far;
        film.Opacity = Brightest * (1 - age) * (1 - age) * Blend.ShareOf(away, Near, Far);
    }

    void Arrive()
    {
        var menu = TheManager.menuController;
        if (place is { } before)
        {
            passedAt = Clock.GameTime;
            flash.Transform.Position = before;
            bool isLastLap = menu is { Gates.currentCheckpointNumber: 0, eventProperties: { lap: > 1 } run } && menu.Gates.currentLap == run.lap - 1;
            World.Audio.Play(SoundKit.Any(isLastLap ? "lap_bell" : "checkpoint"));
        }
        place = Transform.Position;
        width = menu.Gates.checkpoints[menu.Gates.currentCheckpointNumber].Find<GateWidth>()?.Metres ?? Wide;
        (wide.IsOn, narrow.IsOn) = (width >= Wide, width < Wide);
        narrow.Transform.LocalScale = new(width / Narrow, 1, 1);
        trigger.Size = trigger.Size with { X = width - 2 * Inside };
    }

    /// <summary>Between the eye and the car a post is seen through.</summary>
    void GiveWay()
    {
        if (World.Graphics.MainCamera is not { Transform.Position: var eye }) return;
        var seen = Transform.ToLocal(eye);
        float before = clear;
        clear = Blend.ShareOf(new Vector2(MathF.Abs(seen.X) - width / 2, seen.Z).Length(), PostNear, PostFar);
        if (clear != before) Fade();
    }

    void Fade()
    {
        foreach (var arch in (ReadOnlySpan<SceneObject>)[wide, narrow])
            (arch.Get<MovingModel>().Opacity, arch.Children[0].Get<MovingModel>().Opacity) = (clear, shown.A * clear);
    }

    void Paint(Colour colour)
    {
        shown = colour;
        foreach (var arch in (ReadOnlySpan<SceneObject>)[wide, narrow])
        {
            arch.Get<MovingModel>().Paint("paint", colour with { A = 1 }).Shine("paint", Shine);
            arch.Children[0].Get<MovingModel>().Paint("paint", colour with { A = 1 });
        }
        Fade();
        film.Paint("paint", colour with { A = 1 });
    }
}
