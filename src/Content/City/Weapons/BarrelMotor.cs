namespace RooftopRedline.Content;

/// <summary>One hears the barrels of a gun run up before it fires, and run down when it is done.</summary>
sealed class BarrelMotor : Component
{
    Sound up = null!, down = null!;
    MinigunRangedWeapon gun = null!;
    float last;
    bool drives;

    protected override void Created()
        => (gun, up, down) = (Object.Get<MinigunRangedWeapon>(), SoundKit.Any("minigun_start"), SoundKit.Any("minigun_stop"));

    protected override void Frame()
    {
        bool wasDriven = drives;
        if (gun.Speed != last) drives = gun.Speed > last;
        last = gun.Speed;
        if (drives != wasDriven) World.Audio.Play(drives ? up : down, Transform.Position);
    }
}
