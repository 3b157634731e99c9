namespace Game.Character.CameraEffects;

/// <summary>
/// Disturbs the finished picture: one effect of each class, made when it is first wanted. Before the next picture it gives the camera
/// its undisturbed pose back, so nothing that shook leaves the hero looking elsewhere.
/// </summary>
public sealed class EffectManager : Component
{
    public float Settling = 0.1f;               // seconds in which the rest of a stopped effect goes

    static readonly PerWorld<EffectManager?> instance = new();

    readonly List<CameraEffect> effects = [];
    (Vector3 Position, Quaternion Rotation) bare, disturbed;
    Vector3 rest, restVelocity;                 // degrees

    /// <summary>Nothing before the scene has one.</summary>
    public static EffectManager? Instance => instance.Living;

    protected override void Created() => instance.Value = this;

    public T Create<T>() where T : CameraEffect, new()
    {
        var effect = Object.Find<T>() ?? Object.Add(new T());
        Register(effect);
        return effect;
    }

    public CameraEffect? Create(Type type) => type switch
    {
        Type.Explosion => Create<ExplosionCFX>(),
        Type.Stomp => Create<Stomp>(),
        Type.Earthquake => Create<Earthquake>(),
        Type.Yes => Create<Yes>(),
        Type.No => Create<No>(),
        Type.FireKick => Create<FireKick>(),
        Type.SprintShake => Create<SprintShake>(),
        _ => null,
    };

    /// <summary>An effect that it knows stays as it is, playing or not.</summary>
    public void Register(CameraEffect? effect)
    {
        if (effect == null || effects.Contains(effect)) return;
        effects.Add(effect);
        effect.Init();
    }

    public void Delete(CameraEffect effect) => effects.Remove(effect);

    public void StopAll()
    {
        foreach (var effect in effects) effect.Stop();
    }

    /// <summary>Takes over the turn of an effect that somebody has stopped on its way.</summary>
    internal void Settle(Vector3 angles) => rest += angles;

    /// <summary>Before the mode looks where the camera is. Whoever else has moved it meanwhile is right.</summary>
    internal void Undo(Camera camera)
    {
        if (disturbed == (camera.Transform.Position, camera.Transform.Rotation)) camera.Transform.Place(bare.Position, bare.Rotation);
    }

    public void PostUpdate()
    {
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        bare = (eye.Position, eye.Rotation);
        foreach (var effect in effects)
            if (effect.Playing) effect.PostUpdate();
        rest = Damp.Towards(rest, Vector3.Zero, ref restVelocity, Settling, Clock.FrameTime);
        if (rest != Vector3.Zero) eye.Angles += rest;
        if (eye.Position != bare.Position && CameraCollision.Instance is { } walls) eye.Position = walls.StopAtWalls(bare.Position, eye.Position);
        disturbed = (eye.Position, eye.Rotation);
    }
}
