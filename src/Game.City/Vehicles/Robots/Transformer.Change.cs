/// <summary>The way from one form to the other.</summary>
public sealed partial class Transformer
{
    const float Patience = 5;                           // seconds, longer than any fall or blow
    const float StandsAt = 0.35f, FallsAt = 0.5f;       // shares of the change at which the camera rises and sinks with him

    readonly AttackState noAttack = new();

    bool rests;                                         // the player doesn't steer him, he comes to a halt
    DrivableVehicle? car;                               // that he is, or stands up from

    IEnumerator<Wait> ChangeToCar()
    {
        transformating = rests = true;
        mainController.ExitAnimStart();
        Watch("Default");
        EffectManager.Instance?.Create<SprintShake>().Stop();
        yield return Wait.Seconds(timeToTPose);
        // In the middle of a leap he would hang in the air, and after a blow his arms would jump.
        for (double end = Clock.GameTime + Patience; mainAnimator.State() != "Grounded" && Clock.GameTime < end;) yield return Wait.Step;

        rests = mainAnimator.IsOn = false;
        (growsSince, rb.Velocity, rb.IsKinematic) = (Clock.GameTime, Vector3.Zero, true);
        owner.Object.Get<WeaponController>().HideWeapon();      // the hand that held it folds
        Play(-animationDirection);
        foreach (var wait in Change(FallsAt, "Car")) yield return wait;

        Show();
        PushAside(0);
        currentForm = TransformerForm.Car;
        mainController.ExitAnimEnd();
        BecomeCar();
        transformating = false;
        mainController.ExitAnimStart();
    }

    void BecomeCar()
    {
        var self = base.Transform;
        car = PoolManager.Instance.GetFromPool<DrivableVehicle>(carPrefab!, self.Position + FromRobotToCar, self.Rotation);
        var status = car.GetVehicleStatus();
        var ownHealth = status.Health;
        // Before the car is repaired for its next driver, or the hero would be healed.
        PoolManager.Instance.AddBeforeReturnEvent(car, _ => (status.Health, car) = (ownHealth, null));
        (status.Health, status.Faction) = (owner.Health, owner.Faction);
        status.Defence.Set(owner.Defence);
        car.MainRigidbody.Velocity = rb.Velocity;
        Object.SetParent(car.Object);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(car, isTransformer: true);
    }

    /// <summary>Others leave the city's own car to its pool; it hasn't got their health.</summary>
    IEnumerator<Wait> ChangeToRobot(DrivableVehicle? existingCar, HitEntity? target)
    {
        if (existingCar != null)
        {
            Init(TransformerForm.Robot);
            car = existingCar;
        }
        transformating = rb.IsKinematic = true;
        Play(animationDirection);
        var velocity = car!.MainRigidbody.Velocity;
        LeaveCar(isTransformer: true);
        if (isPlayer)
        {
            mainController.ExitAnimStart();
            owner.Object.Get<WeaponController>().HideWeapon();
            Watch("Car");
            Slide(velocity);
        }
        Log("Начал проигрывать трансформацию");
        foreach (var wait in Change(StandsAt, "Default")) yield return wait;

        Log("Закончил проигрывать трансформацию");
        StandUp();
        if (isPlayer) yield break;
        baseNpc.ChangeController(NPCControllerType.Smart, out var controller);
        if (controller is not SmartHumanoidController smart) yield break;
        smart.AddTarget(target, toSecondary: false);
        smart.InitBackToDummyLogic();
    }

    /// <summary>The whole time, in the course of which the camera follows him up or down.</summary>
    IEnumerable<Wait> Change(float follows, string cameraSet)
    {
        double end = Clock.GameTime + timeToTransformation;
        yield return Wait.Seconds(timeToTransformation * follows);
        if (isPlayer) Watch(cameraSet);
        yield return Wait.Seconds((float)(end - Clock.GameTime));
    }

    void StandUp()
    {
        Show(robot: true);
        slides = false;
        (mainAnimator.IsOn, rb.IsKinematic, transformating, currentForm) = (true, false, false, TransformerForm.Robot);
        if (isPlayer) mainController.ExitAnimEnd();
        else baseNpc.CurrentController?.Object.IsOn = true;
    }

    /// <summary>At once, and unseen, whatever he was doing: somebody else takes his place, or takes him along.</summary>
    public void ResetToRobotForm()
    {
        StopRoutines();
        if (car != null) LeaveCar(isTransformer: false);
        rests = false;
        PushAside(0);
        StandUp();
        if (isPlayer) Watch("Default");
    }

    /// <summary>He stands where it was and looks where it looked; it goes back to its pool.</summary>
    void LeaveCar(bool isTransformer)
    {
        var (left, self) = (car!, base.Transform);
        Vector3 place = left.Transform.Position - FromRobotToCar, ahead = left.Transform.Forward;
        if (isPlayer) PlayerInteractionsManager.Instance.InstantExitVehicle(isTransformer);
        else Object.SetParent(null);
        self.Place(place, Rotations.Looking(ahead.Level) ?? self.Rotation);
        dontGoThroughThings?.SetPrevPostion(place);
        PoolManager.Instance.ReturnToPool(left);
        car = null;
    }

    /// <summary>He was the car that stands there.</summary>
    void Wreck()
    {
        if (car is not { } left) return;
        var status = left.GetVehicleStatus();
        status.Health = new() { Max = status.Health.Max, Current = status.Health.Max };
        status.Die(owner.LastHitOwner);
    }

    static void Watch(string cameraSet) => CameraManager.Instance.GetCurrentCameraMode()?.SetCameraConfigMode(cameraSet);

    void Play(float direction)
    {
        Show(change: true);
        (transformAnimator[speedMultipler], transformAnimator[transformatingId]) = (direction, 1);
    }
}
