using Game.Mission.Boss;

namespace Game.Character;

// With a wall at his back the eye stands beside him. When he shoots it comes to his shoulder, and what was under the crosshair stays there.
public sealed partial class CameraManager
{
    const float StaysReady = 2;             // seconds after a shot

    double shotAt = double.NegativeInfinity;

    bool HasGun => IsHimself && PlayerManager.Instance is { WeaponController.CurrentWeapon: RangedWeapon };
    bool IsShooting => HasGun && Clock.GameTime < shotAt + StaysReady;

    /// <summary>He looks at the old machine that he fights, or that falls: with a wall at his back he would see anything but that.</summary>
    bool FacesMachine
    {
        get
        {
            const float sideways = 50;          // degrees
            return IsHimself && BossHitEntity.Present is { Object.IsActive: true } machine
                && Angles.Between(Ahead.Level, (machine.Transform.Position - CameraTarget!.Position).Level) < sideways;
        }
    }

    /// <summary>On foot: then the eye may not go aside for room.</summary>
    internal bool TakesAim => IsHimself && (IsShooting || FacesMachine || InputManager.Instance.GetInput(InputType.Aim, false) || InputManager.Instance.GetInput(InputType.Fire, false));

    /// <summary>Whoever has just shot wants to see his gun.</summary>
    void Shoot()
    {
        if (Clock.GameTime > shotAt + StaysReady) KeepAim();
        shotAt = Clock.GameTime;
    }

    /// <summary>He flies to what he has seen there. While the view glides it has its own way.</summary>
    internal void AimLine()
    {
        if (!transition && last.Aside != default) KeepAim();
    }

    /// <summary>What is under the crosshair stays there, though the eye comes back from where it found room.</summary>
    void KeepAim()
    {
        const float steep = 30;             // degrees
        var (from, way) = CorvaneCamera!.Ray(TargetManager.Instance?.CurrCrosshairPosition ?? World.Screen.Size / 2);
        if (last.Aside.X > steep) last.LookThere();
        else last.AimAt(Goal(TargetManager.BeyondHero((from, way), CameraTarget!.Position)), way);
    }

    Vector3 Goal((Vector3 From, Vector3 Way) aim)
    {
        const float far = 60;               // metres
        bool meets = World.Physics.Queries.Ray(aim.From, aim.Way, far, out var hit, Layers.Aiming, CameraCollision.Followed, withTriggers: false);
        return meets ? hit.Point : aim.From + aim.Way * far;
    }
}
