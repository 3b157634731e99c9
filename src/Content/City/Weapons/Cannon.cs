/*
 * Answers each start of a reload with a blast and a jump of the barrel. Created hangs the blast on
 * the object, Enabled subscribes Fire, Fire notes the time, and Frame works out the barrel's place
 * from the time gone by. They share fired, where negative infinity means that no recoil is
 * running. The weapon must sit on the same object, two levels beneath the barrel.
 */
using Game.Particles;

namespace RooftopRedline.Content;

/// <summary>
/// What a cannon does besides its shell: fire and smoke before the muzzle, a blow that shakes the street, and a barrel that jumps back.
/// </summary>
sealed class Cannon : Component
{
    public float Recoil = 0.5f;                         // metres
    public float Returns = 0.7f;                        // seconds

    static readonly Colour white = Colour.FromHex(0xFFF6D8), yellow = Colour.FromHex(0xFFD35A), orange = Colour.FromHex(0xFF7E22),
        soot = Colour.FromHex(0x4A4544), grey = Colour.FromHex(0xA9A39C);

    readonly SceneObject blast = Blast();
    Transform barrel = null!;
    Vector3 rest;
    double fired = double.NegativeInfinity;

    protected override void Created() => Object.Add(blast);

    /// <summary>Whoever fires reloads after each shell. The gun forgets its listeners when it is put away.</summary>
    protected override void Enabled() => Object.Get<RangedWeapon>().RechargeStartedEvent += Fire;

    protected override void Disabled()
    {
        // Put away in mid-recoil, the barrel would stay displaced, and the next Fire would take
        // that place for its rest.
        if (fired > 0) barrel.LocalPosition = rest;
        fired = double.NegativeInfinity;
        blast.IsOn = false;
    }

    void Fire(Weapon weapon)
    {
        // The rest position is read only while no recoil runs. A shot during the return keeps the
        // old one, or the barrel would creep backwards from shot to shot.
        if (fired < 0)
        {
            barrel = Object.Parent!.Parent!.Transform;
            rest = barrel.LocalPosition;
        }
        // The pair below is assigned from left to right, so a blast still on from the last shot
        // goes off and on again.
        fired = Clock.GameTime;
        (blast.IsOn, blast.IsOn) = (false, true);
    }

    protected override void Frame()
    {
        if (fired < 0) return;
        float share = Math.Min(1, (float)(Clock.GameTime - fired) / Returns);
        // Furthest back at once, then ever slower home: after 0.35 of 0.7 s the share is 0.5 and
        // the barrel is 0.5 * 0.25 = 0.125 m back.
        barrel.LocalPosition = rest - Vector3.Transform(Vector3.UnitZ, barrel.LocalRotation) * (Recoil * (1 - share) * (1 - share));
        // Comes after the move, so that the last frame puts the barrel exactly at rest.
        if (share >= 1) fired = double.NegativeInfinity;
    }

    static SceneObject Blast()
    {
        // Bang below gets this same object, which is also a child of the blast.
        var flash = new SceneObject("Flash")
        {
            new DelayedDisableObject { Delay = 0.1f },
            new Glow { Colour = yellow, Strength = 4, Reach = 16, Halo = 4 },
            Ball(Spot.Soft, 4.5f, orange), new SceneObject("Star") { Ball(Spot.Star, 5, yellow) },
        };
        return new("Blast", isOn: false)
        {
            new Bang { Size = 0.9f, Burns = false, Flash = flash },
            flash,
            new SceneObject("Tongue") { Gas(burst: 10, seconds: 0.22f, speed: 26, spread: 9, size: 0.7f, white, orange) },
            new SceneObject("Smoke") { Gas(burst: 18, seconds: 1.5f, speed: 17, spread: 16, size: 0.8f, soot, grey) },
            new SceneObject("Left", angles: new(0, -75, 0)) { Gas(burst: 7, seconds: 0.9f, speed: 12, spread: 14, size: 0.5f, soot, grey) },
            new SceneObject("Right", angles: new(0, 75, 0)) { Gas(burst: 7, seconds: 0.9f, speed: 12, spread: 14, size: 0.5f, soot, grey) },
        };
    }

    static Particles Ball(Spot spot, float size, Colour colour) => new()
    {
        Burst = 1, Rate = 0, Spot = spot, Shines = true, LifeTime = (0.08f, 0.1f), Speed = (0, 0),
        Size = (size * 0.8f, size), First = white, Last = colour.Fade(0.1f), SortingOrder = 2,
    };

    /// <summary>
    /// Sizes and speeds are upper ends of a range: speed 26 gives 5.2 to 26. Gas that begins as
    /// soot is lit, the white tongue of fire is not.
    /// </summary>
    static Particles Gas(int burst, float seconds, float speed, float spread, float size, Colour first, Colour last) => new()
    {
        Burst = burst, Rate = 0, Spot = Spot.Puff, IsLit = first == soot,
        LifeTime = (seconds * 0.5f, seconds), Speed = (speed * 0.2f, speed), Drag = 5, Spread = spread,
        Size = (size * 0.6f, size), Growth = 2.2f, Vanishing = 0.6f, Pull = new(0.2f, 0.8f, 0), First = first, Last = last,
    };
}
