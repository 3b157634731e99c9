namespace Game.Character;

/// <summary>
/// With his back to a wall the camera would see nothing but the hero's hair. So he vanishes when it comes that near, and with him his weapon
/// and what he wears. He goes quickly: half of him is all lids and linings.
/// </summary>
public sealed class NearFade : Component
{
    public float HeadHeight = 1.6f, Gone = 0.5f, Whole = 0.65f;         // metres; the last two from the head to the camera
    public float Seconds = 0.12f;

    MovingModel model = null!;
    MovingModel? weapon;
    WeaponController? weapons;
    StuffHelper? wardrobe;
    readonly List<MovingModel> worn = [];
    Ragdoll? fallen;                        // whose bones have left his object
    bool isGone, comesBack;

    protected override void Created()
        => (model, weapons, wardrobe, fallen) = (Object.Get<MovingModel>(), Object.FindAbove<WeaponController>(), Object.Find<StuffHelper>(),
            Object.Find<Ragdoll>());

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } camera) return;
        var eye = camera.Transform.Position;
        float distance = Vector3.Distance(eye, (fallen?.Hips.Transform ?? Transform).Position + Vector3.UnitY * HeadHeight);
        // Bent down after a leap he has his back where his head isn't.
        if (fallen == null && wardrobe?.Chest is { } chest) distance = MathF.Min(distance, Vector3.Distance(eye, chest.Position));
        if (distance < Gone) isGone = true;
        else if (distance > Whole) isGone = false;
        // He comes back while time stands, too: the story shows his face then.
        // A machine that somebody else looks through isn't brought back by this.
        comesBack = isGone || comesBack && model.Opacity < 1;
        float opacity = comesBack ? Math.Clamp(model.Opacity + Clock.RealFrameTime / (isGone ? -Seconds : Seconds), 0, 1) : model.Opacity;
        if (opacity != model.Opacity) FadeWorn(opacity);
        model.Opacity = opacity;
        var held = weapons?.CurrentWeapon?.Object.Find<MovingModel>();
        if (held != weapon) LetGo();
        weapon = held;
        weapon?.Opacity = model.Opacity;
    }

    protected override void Disabled() => LetGo();

    void FadeWorn(float opacity)
    {
        if (wardrobe == null) return;
        worn.Clear();
        foreach (var place in wardrobe.Placeholders.Values) place.FindAllBelow(worn);
        foreach (var piece in worn) piece.Opacity = opacity;
    }

    /// <summary>Somebody else may take it up.</summary>
    void LetGo()
    {
        if (weapon.IsAlive) weapon.Opacity = 1;
        weapon = null;
    }
}
