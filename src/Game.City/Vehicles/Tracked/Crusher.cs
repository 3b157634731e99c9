namespace Game.Vehicle;

/// <summary>
/// On something so heavy that it goes over cars: what it runs into is flat afterwards, and stays in the street for a while. No tree stops it, and
/// light things before its feet are kicked away.
/// </summary>
public sealed class Crusher : Component
{
    const float Kick = 5, Lies = 1;                     // metres per second, and slower
    const float Carries = 4;                            // metres, then it goes aside
    const float Strength = 0.4f;                        // metres per second for what weighs as much as the machine
    const float Patience = 0.6f, Ahead = 0.5f;          // seconds; cosine to where the player drives it

    public float HeaviestCar = 2500;                    // kilograms
    public float Speed = 2.5f;                          // metres per second; slower it pushes them aside
    public float Upright = 0.7f;                        // cosine; a car that lies on its side is pushed, too

    public required Action<DrivableCar> Leaves;         // what is left of the car, before it goes

    DrivableVehicle vehicle = null!;
    PseudoDynamicObject? carried;                       // what it shoves before it
    Vector3 carriedFrom;
    Spell leans;

    protected override void Created() => vehicle = Object.Get<DrivableVehicle>();

    protected override void ContactBegan(Contact contact) => Meet(contact);
    protected override void ContactStayed(Contact contact) => Meet(contact);

    void Meet(Contact contact)
    {
        bool pushes = vehicle.Gas != 0 || vehicle.MainRigidbody.Velocity.Length() > Speed;
        var hit = contact.Other.Object;
        var prop = hit.Find<PseudoDynamicObject>() ?? (pushes ? hit.Find<Cargo>()?.Loosen(contact.Other) : null);
        if (prop != null)
        {
            if (pushes) Clear(prop);
            return;
        }
        if (contact.Body is not { } body || body.Mass > HeaviestCar || body.Object.Find<DrivableCar>() is not { controller: null } car) return;
        var way = (car.Transform.Position - Transform.Position).Level.Normalized;
        if (car.Transform.Up.Y > Upright && (Vector3.Dot(vehicle.MainRigidbody.Velocity, way) > Speed || IsHeldUp(way))) Flatten(car);
    }

    /// <summary>By cars that stand bumper to bumper: it can neither push them aside nor get up speed.</summary>
    bool IsHeldUp(Vector3 way)
    {
        if (Vector3.Dot(Transform.Forward * vehicle.Gas, way) < Ahead || vehicle.MainRigidbody.Velocity.Length() > Speed) return false;
        return leans.Feel(Clock.StepTime, Patience) > Patience;
    }

    void Clear(PseudoDynamicObject prop)
    {
        if (prop.OwnBody == null) prop.ReplaceOnDynamic(Vector3.Zero, Vector3.Zero);
        else if (prop.OwnBody is { } body && body.Velocity.Length() < Lies)         // between the machine and a wall it would stay for ever
            Throw(body, (prop.Transform.Position - Transform.Position).Level);
        else if (IsCarriedFar(prop)) Throw(prop.OwnBody!, AsideOf(prop));
    }

    /// <summary>A hedge across its way would hang before its legs through half the city.</summary>
    bool IsCarriedFar(PseudoDynamicObject prop)
    {
        if (prop != carried) (carried, carriedFrom) = (prop, Transform.Position);
        if (Vector3.Distance(carriedFrom, Transform.Position) < Carries) return false;
        carried = null;
        return true;
    }

    Vector3 AsideOf(PseudoDynamicObject prop)
    {
        var right = Vector3.Cross(Vector3.UnitY, vehicle.MainRigidbody.Velocity.Level);
        return Vector3.Dot(prop.Transform.Position - Transform.Position, right) < 0 ? -right : right;
    }

    void Throw(Body prop, Vector3 way)
        => prop.Velocity = (way.Normalized + Vector3.UnitY) * MathF.Min(Kick, vehicle.MainRigidbody.Mass / prop.Mass * Strength);

    /// <summary>Before a tank everybody runs from his car: a whole street of flat ones brought him no star.</summary>
    static void AnswerForIt()
    {
        if (!GameEventManager.IsFoe(Faction.Civilian)) FactionsManager.Instance.CommitedACrime(Crime.Ironing);
    }

    static bool IsHisOwn(DrivableCar car) => PlayerInteractionsManager.Instance.LeftBehind == car;

    void Flatten(DrivableCar car)
    {
        var status = car.GetVehicleStatus();
        if (status.Dead) return;
        // It neither burns nor explodes: without a wreck of its own it stays where it died.
        var wreck = status.DestroyReplace;
        status.DestroyReplace = null;
        if (vehicle.controller?.player != null && car.CurrentDriver == null && !IsHisOwn(car)) AnswerForIt();
        status.Die(vehicle.controller?.player ?? (HitEntity?)vehicle.CurrentDriver);
        status.DestroyReplace = wreck;
        Leaves(car);
        status.DeInitOnExplosion();
    }
}
