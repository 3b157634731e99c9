namespace RooftopRedline.Content;

/// <summary>
/// What one hears of the hero besides his feet: he pushes off, reaches for the next hold, takes to the air, and pulls the trigger of an empty gun.
/// </summary>
sealed class Exertions : Component
{
    const float Reach = 1;                           // metres of a wall from hold to hold
    const float Sharply = 420, Running = 3;             // degrees and metres per second from which his clothes are heard in a bend
    const double Rustles = 0.4;                         // seconds
    const float Hover = 6;                              // metres per second above which the wind is louder

    readonly SoundSource air = new() { Path = "Sounds/glide_loop", Loops = true, Range = 40 };
    Sound leap = null!, hold = null!, takesOff = null!, click = null!, cloth = null!;
    AnimationController moves = null!;
    Body body = null!;
    Vector3 lastHold;
    float heading;
    double rustled;

    protected override void Created()
    {
        Object.Add(new SceneObject("Air") { air });
        (leap, hold) = (SoundKit.Any("jump"), SoundKit.Any("climb_grab"));
        (takesOff, click, cloth) = (SoundKit.Any("flight_start"), SoundKit.Any("empty_click"), SoundKit.Any("cloth"));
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
        Rustle();
        if (moves.IsSuperFlying != air.IsPlaying)
        {
            if (moves.IsSuperFlying) air.Play();
            else air.Stop();
        }
        if (air.IsPlaying) air.Volume = 1 - Math.Clamp(body.Velocity.Length() / Hover, 0, 0.9f);
    }

    void Rustle()
    {
        float now = Angles.Heading(Transform.Forward), turn = MathF.Abs(Angles.Between(heading, now)) / Clock.StepLength;
        heading = now;
        if (turn < Sharply || body.Velocity.Length() < Running || Clock.GameTime < rustled + Rustles) return;
        rustled = Clock.GameTime;
        Play(cloth);
    }

    protected override void Frame()
    {
        if (Controls.GetButtonDown("Fire") && Object.Get<WeaponController>().CurrentWeapon is RangedWeapon { IsCartridgeEmpty: true, IsRecharging: false })
            Play(click);
    }

    void Play(Sound sound) => World.Audio.Play(sound, Transform.Position);
}
