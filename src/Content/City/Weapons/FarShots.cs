namespace RooftopRedline.Content;

/// <summary>What one sees of a vehicle's gun from its seat, over a hundred metres: where its shots fly, and where they strike.</summary>
sealed class FarShots : Component
{
    const int Puffs = 4;
    const float Seen = 0.99f;                           // share of its reach; beyond, it has struck nothing
    const float Puff = 0.032f, Flare = 0.06f, Streak = 0.011f;      // metres for each metre from the eye, so that it is as large in every picture
    const float Nearest = 12;                           // metres
    const float Before = 0.025f;                        // share of the way to the eye; houses far off are drawn a little too large
    const float Speed = 800;                            // metres per second

    static readonly Colour white = Colour.FromHex(0xFFF9E4), yellow = Colour.FromHex(0xFFE07A), orange = Colour.FromHex(0xFF8A26),
        soot = Colour.FromHex(0x6E6660);

    readonly Particles dust = Blasts.Dust();
    readonly Particles flare = new()
    {
        PlaysAtOnce = false, Spot = Spot.Star, IsLit = false, LifeTime = (0.08f, 0.13f), Speed = (0, 0), Spin = 300, First = yellow, Last = orange, SortingOrder = 1,
    };
    readonly Particles glow = Line(orange), heart = Line(white);
    RangedWeapon gun = null!;

    static Particles Line(Colour colour) => new()
    {
        PlaysAtOnce = false, Spot = Spot.Plain, IsLit = false, Spread = 0, Speed = (Speed, Speed), Stretch = 0.03f, First = colour, Last = colour,
    };

    protected override void Created()
    {
        (dust.Speed, dust.First, dust.Last) = ((3, 14), soot, soot);
        Object.Add(new SceneObject("Dust", angles: VehicleDamage.Upwards) { dust });
        Object.Add(new SceneObject("Flare") { flare });
        Object.Add(new SceneObject("Glow") { glow });
        Object.Add(new SceneObject("Heart") { heart });
        gun = Object.Get<RangedWeapon>();
        gun.AfterAttackEvent += _ => Show();
    }

    void Show()
    {
        if (gun.Muzzle is not { } muzzle || World.Graphics.MainCamera is not { } eye) return;
        var (from, to) = (muzzle.Position, gun.LastHitPosition);
        float length = Vector3.Distance(from, to), near = MathF.Max(Nearest, Vector3.Distance(eye.Transform.Position, from)),
            far = MathF.Max(Nearest, Vector3.Distance(eye.Transform.Position, to));
        if (gun.ShotSfx == ShotSFXType.Gun)
        {
            Fly(glow, near * Streak);
            Fly(heart, near * Streak / 2);
        }
        if (length > gun.AttackDistance * Seen) return;
        (dust.Size, flare.Size) = ((far * Puff / 2, far * Puff), (far * Flare / 2, far * Flare));
        var place = Vector3.Lerp(to, eye.Transform.Position, Before);
        dust.Transform.Place(place, Rotations.FromAngles(VehicleDamage.Upwards));
        dust.Emit(Puffs);
        flare.Transform.Position = place;
        flare.Emit(1);

        void Fly(Particles line, float width)
        {
            (line.Size, line.Growth) = ((width, width), MathF.Max(1, far / near / 2));
            line.LifeTime = (length / Speed, length / Speed);
            line.Transform.Place(from, Rotations.Looking(to - from) ?? muzzle.Rotation);
            line.Emit(1);
        }
    }
}
