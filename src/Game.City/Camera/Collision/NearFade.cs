namespace Game.Character;

/// <summary>
/// With his back to a wall the camera would see nothing but the hero's hair. So he fades when it comes that near, and his weapon with him.
/// </summary>
public sealed class NearFade : Component
{
    public float HeadHeight = 1.6f, Gone = 0.65f, Whole = 1.15f;        // metres; the last two from the head to the camera

    MovingModel model = null!;
    MovingModel? weapon;
    WeaponController? weapons;

    protected override void Created() => (model, weapons) = (Object.Get<MovingModel>(), Object.FindAbove<WeaponController>());

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { } camera) return;
        float distance = Vector3.Distance(camera.Transform.Position, Transform.Position + Vector3.UnitY * HeadHeight);
        model.Opacity = Math.Clamp((distance - Gone) / (Whole - Gone), 0, 1);
        var held = weapons?.CurrentWeapon?.Object.Find<MovingModel>();
        if (held != weapon) LetGo();
        weapon = held;
        weapon?.Opacity = model.Opacity;
    }

    protected override void Disabled() => LetGo();

    /// <summary>Somebody else may take it up.</summary>
    void LetGo()
    {
        if (weapon.IsAlive) weapon.Opacity = 1;
        weapon = null;
    }
}
