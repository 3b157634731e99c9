using Game.Character.CameraEffects;

namespace Game.Vehicle;

public abstract partial class DrivableVehicle
{
    const float SpeedForHitSound = 7, SpeedForStrongHit = 30, SpeedForLightHit = 2;     // metres per second
    const float LightMass = 5;                          // kilograms

    const double OneBump = 0.2;                         // seconds in which all that touches is heard as one
    const float Together = 8;                           // metres

    static readonly PerWorld<(double Time, Vector3 Place)> lastBump = new(static () => (double.MinValue, default));

    float hitTimer = 1;                                 // falls by 2 a second; below 0 a light thing may sound again

    /// <summary>Who answers for what this part of a vehicle has struck: a motorbike strikes with its wheel or its rider.</summary>
    public static HitEntity? DriverOf(Collider part) => part.Object.FindAbove<DrivableVehicle>()?.CurrentDriver;

    protected override void ContactBegan(Contact contact) => OnCollisionEnter(contact);

    /// <summary>Sounds and sparks; from some speed on it hurts.</summary>
    public virtual void OnCollisionEnter(Contact collision)
    {
        Effects(collision);
        // Positive while they approach. Two that part, as a car that bounces off, must not heal each other.
        float speed = Vector3.Dot(collision.RelativeVelocity, collision.Normal);
        if (speed < SpeedForImpact) return;

        float damage = speed * DamagePerSpeed;
        var other = collision.Other.Object;
        if (other.Layer == Layers.BigDynamic)
            (other.FindBelow<VehicleStatus>() ?? other.FindAbove<VehicleStatus>())?.OnHit(DamageType.Collision, CurrentDriver, damage,
                collision.Point, (collision.Point - Transform.Position).Normalized, 0);
        if (DamagingFromCollision && other.Layer is Layers.ComplexStaticObject or Layers.SimpleStaticObject or Layers.Terrain)
            GetVehicleStatus().OnHit(DamageType.Collision, CurrentDriver, damage, collision.Point, collision.Normal, 0);
        OnCollisionSpecific(collision);
    }

    void Effects(Contact collision)
    {
        float speed = MathF.Abs(Vector3.Dot(collision.RelativeVelocity, collision.Normal));
        var other = collision.Other.Object;
        switch (other.Layer)
        {
            case Layers.Character when speed > SpeedForHitSound:
                bool isRobot = other.Tag == "Player" && PlayerManager.Instance.Player.IsTransformer;
                Sound(isRobot ? TypeOfSound.CarHitCar : TypeOfSound.CarHitHuman, collision);
                break;
            case Layers.SimpleStaticObject or Layers.ComplexStaticObject:
                Scratch(TypeOfSound.CarHit, speed, collision);
                break;
            case Layers.BigDynamic when speed > SpeedForHitSound:
            case Layers.Default:
                Scratch(TypeOfSound.CarHitCar, speed, collision);
                break;
            case Layers.SmallDynamic when speed > SpeedForLightHit && collision.Body is { } light:
                if (light.Mass >= LightMass || hitTimer >= 0) break;
                hitTimer = 1;
                Sound(TypeOfSound.CarHitHuman, collision);
                break;
            case Layers.SmallDynamic when speed > SpeedForLightHit:
                Scratch(TypeOfSound.CarHit, speed, collision);
                break;
        }
    }

    void Scratch(TypeOfSound sound, float speed, Contact collision)
    {
        controller?.Particles(collision);
        var (time, place) = lastBump.Value;
        if (Clock.GameTime - time < OneBump && Vector3.Distance(place, collision.Point) < Together) return;
        lastBump.Value = (Clock.GameTime, collision.Point);
        if (speed >= SpeedForStrongHit) Sound(TypeOfSound.StrongCarHit, collision);
        else PointSoundManager.Instance?.PlaySoundAtPoint(collision.Point, sound, strength: MathF.Sqrt(speed / SpeedForStrongHit));
    }

    /// <summary>Whoever drives it sees the blow, too.</summary>
    /// <param name="depth">Metres.</param>
    public static void ShakeView(float depth)
    {
        if (EffectManager.Instance?.Create<Stomp>() is not { } shake) return;
        (shake.Length, shake.FadeIn, shake.FadeOut) = (0.7f, 0.02f, 0.5f);
        (shake.Mass, shake.Distance, shake.Strength, shake.Damping) = (1, -depth, 420, 9);
        shake.Play();
    }

    void Sound(TypeOfSound kind, Contact collision) => PointSoundManager.Instance?.PlaySoundAtPoint(collision.Point, kind);
}
