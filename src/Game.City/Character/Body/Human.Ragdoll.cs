namespace Game.Character.CharacterController;

public partial class Human
{
    const string Metarig = "metarig", Hips = "metarig/hips";
    const float VelocityTreshold = 35, VelocityReduction = 5;
    const float HandoverTime = 0.3f;                    // seconds from the pose of one body into the movement of the other

    public Template? Ragdoll;                           // the same bones, ready to fall
    public Template? RagdollWakeUper;                   // lets it get up; without it the body ignores collisions
    public float DestroyTime;                           // seconds after which the dead body goes; 0 keeps it
    public int LayerNumber = Layers.SmallDynamic;       // of every part that falls

    public double DestroyRagdollTime;
    protected SceneObject? currentRagdoll;
    Template? specificRagdoll;                          // for this way of dying
    RagdollDrowning? ragdollDrowning;

    public SceneObject? CurrentRagdoll => currentRagdoll;
    public SceneObject? GetCurrentRagdoll() => currentRagdoll;

    public Transform? GetRagdollHips() => currentRagdoll?.Child(Hips)?.Transform;
    public Transform GetHips() => GetHipsTransform(rootModel!);
    public Transform GetHipsTransform(SceneObject model) => model.Child(Hips)!.Transform;
    public Transform GetMetarig() => rootModel!.Child(Metarig)!.Transform;

    /// <summary>A robot stays on its feet until it dies, and as a car it leaves a wreck.</summary>
    public void ReplaceOnRagdoll(bool canWakeUp, bool isDrowning = false)
    {
        if (!IsTransformer || !canWakeUp && Transformer is not { currentForm: TransformerForm.Car, transformating: false })
            ReplaceOnRagdoll(canWakeUp, out _, isDrowning);
    }

    /// <summary>The same with a push.</summary>
    public void ReplaceOnRagdoll(bool canWakeUp, Vector3 forceVector, bool isDrowning)
    {
        if (IsTransformer && canWakeUp) return;
        ReplaceOnRagdoll(canWakeUp, out var ragdoll, isDrowning);
        ragdoll.Find<Ragdoll>()?.Hips.Add(Push.Impulse, forceVector);
    }

    /// <summary>Puts a falling body in its place, in the same pose, and hides its own.</summary>
    public virtual void ReplaceOnRagdoll(bool canWakeUp, out SceneObject initRagdoll, bool isDrowning)
    {
        if (!canWakeUp && !IsTransformer) specificRagdoll = PlayerDieManager.Instance?.GetSpecificRagdoll(LastDamageType);
        var ragdoll = currentRagdoll ??= specificRagdoll != null ? PoolManager.Instance.GetFromPool(specificRagdoll)
            : PlayerManager.Instance.PlayerRagdoll;
        initRagdoll = ragdoll;
        ragdoll.IsOn = false;
        ragdoll.SetParent(Object.Parent);
        CopyTransformRecurse(rootModel!, ragdoll);
        ragdoll.Transform.Place(Transform.Position, Transform.Rotation);
        ragdoll.IsOn = true;
        var speed = LastHitVector * (Math.Min(LastDamage, VelocityTreshold) / VelocityReduction);
        if (LastDamageType == DamageType.Collision) speed.Y = MathF.Min(speed.Y, 0);        // what he fell on doesn't throw him up again
        // A machine falls as its clip says.
        foreach (var bone in ragdoll.Find<Ragdoll>() is { } limbs ? limbs.Bones : []) (bone.Object.Layer, bone.Velocity) = (LayerNumber, speed);

        MainRigidbody.Velocity = Vector3.Zero;
        Object.IsOn = false;
        animController.Reset();
        if (isDrowning) Float(ragdoll);
        Watch(canWakeUp);
        if (canWakeUp && RagdollWakeUper != null) Wake(ragdoll, RagdollWakeUper);
        else if (!canWakeUp && DestroyTime > 0) DestroyRagdollTime = Clock.GameTime + DestroyTime;
    }

    /// <summary>Bones without a namesake keep their pose.</summary>
    static void CopyTransformRecurse(SceneObject model, SceneObject ragdoll)
    {
        foreach (var part in ragdoll.Children)
        {
            if (model.Child(part.Name) is not { } own) continue;
            part.Transform.PlaceLocally(own.Transform.LocalPosition, own.Transform.LocalRotation);
            CopyTransformRecurse(own, part);
        }
    }

    void Float(SceneObject ragdoll)
    {
        var hips = ragdoll.Child(Hips)!;
        ragdollDrowning = hips.Add(new RagdollDrowning());
        ragdollDrowning.Init(hips.Transform, animController.SurfaceSensor.CurrWaterSurfaceHeight);
    }

    /// <summary>The hero's camera stays with him.</summary>
    protected virtual void Watch(bool canWakeUp) { }

    void Wake(SceneObject ragdoll, Template template)
    {
        var waker = ragdoll.FindBelow<RagdollWakeUper>() ?? PoolManager.Instance.GetFromPool<RagdollWakeUper>(template, ragdoll.Child(Hips));
        waker.Init(Object, Health.Max, Health.Current, Defence, Faction);
    }

    public void ClearCurrentRagdoll()
    {
        DestroyRagdollTime = 0;
        if (currentRagdoll == null) return;
        if (specificRagdoll == null || !PoolManager.Instance.ReturnToPool(currentRagdoll)) currentRagdoll.IsOn = false;
        ragdollDrowning?.Remove();
        (currentRagdoll, specificRagdoll, ragdollDrowning) = (null, null, null);
    }

    /// <summary>Has got up: its own body takes over from the pose of the other one.</summary>
    public virtual void StandUpFrom(SceneObject ragdoll)
    {
        CopyTransformRecurse(ragdoll, rootModel!);
        GetHips().Position = GetHipsTransform(ragdoll).Position;        // his own body stands below them
        animController.MainAnimator.GoOnFromBones(HandoverTime);
        ClearCurrentRagdoll();
        CheckReloadOnWakeUp();
    }
}
