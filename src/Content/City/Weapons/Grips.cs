namespace RooftopRedline.Content;

/// <summary>How the hero's movements hold each kind of gun.</summary>
static class Grips
{
    /// <summary>From what the left hand holds to its wrist. Small guns need only one hand, and the other one lies around it.</summary>
    public static Vector3? LeftWrist(RangedWeaponType kind) => kind switch
    {
        RangedWeaponType.Pistol or RangedWeaponType.Revolver or RangedWeaponType.FireEyes => null,
        RangedWeaponType.Minigun => new(-0.05f, 0.065f, -0.005f),               // hangs on a bow
        RangedWeaponType.RocketLauncher => new(-0.063f, 0, -0.05f),             // around an upright handle
        _ => new(-0.056f, -0.05f, -0.045f),                                     // from below
    };

    /// <summary>What brings the barrel from where he looks to the crosshair, which rests in the middle of the picture.</summary>
    public static Vector2 AimOffset(RangedWeaponType kind) => kind switch
    {
        RangedWeaponType.Pistol or RangedWeaponType.Revolver => new(-0.01f, 0.035f),
        RangedWeaponType.Lasergun => new(0.036f, 0.02f),
        RangedWeaponType.RocketLauncher => new(0.023f, 0.013f),
        RangedWeaponType.Minigun => new(0.08f, 0.055f),
        RangedWeaponType.FireEyes => Vector2.Zero,
        _ => new(0.045f, 0.035f),
    };
}
