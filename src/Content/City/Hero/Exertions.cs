namespace RooftopRedline.Content;

/// <summary>
/// What one hears of the hero besides his feet: he pushes off, reaches for the next hold, takes to the air, and pulls the trigger of an empty gun.
/// </summary>
sealed class Exertions : Component
{
    const float Reach = 0.7f;                           // metres of a wall from hold to hold
    const float Hover = 6;                              // metres per second above which the wind is louder

    readonly SoundSource air = new() { Path = "Sounds/glide_loop", Loops = true, Range = 40 };
    Sound leap = null!, hold = null!, takesOff = null!, click = null!;
    AnimationController moves = null!;
    Body body = null!;
    Vector3 lastHold;

    protected override void Created()
    {
        Object.Add(new SceneObject("Air") { air });
        (leap, hold) = (SoundKit.Any("jump"), SoundKit.Any("climb_grab"));
        (takesOff, click) = (SoundKit.Any("flight_start"), SoundKit.Any("empty_click"));
        (moves, body) = (Object.Get<AnimationController>(), Object.Get<Body>());
        moves.JumpEvent += () => Play(leap);
        moves.StartSuperFlyEvent += () => Play(takesOff);
    }

    protected override void Step()
    {
        var here = Transform.Position;
        if (moves.IsWallClimbing && Vector3.Distance(here, lastHold) > Reach)
        {
            lastHold = here;
            Play(hold);
        }
        if (moves.IsSuperFlying != air.IsPlaying)
        {
            if (moves.IsSuperFlying) air.Play();
            else air.Stop();
        }
        if (air.IsPlaying) air.Volume = 1 - Math.Clamp(body.Velocity.Length() / Hover, 0, 0.9f);
    }

    protected override void Frame()
    {
        if (Controls.GetButtonDown("Fire") && Object.Get<WeaponController>().CurrentWeapon is RangedWeapon { IsCartridgeEmpty: true, IsRecharging: false })
            Play(click);
    }

    void Play(Sound sound) => World.Audio.Play(sound, Transform.Position);
}
