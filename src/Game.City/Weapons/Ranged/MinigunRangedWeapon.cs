namespace Game.Weapons;

/// <summary>Its barrels have to spin before it fires.</summary>
public sealed class MinigunRangedWeapon : RangedWeapon
{
    const float SpinsOn = 1;                    // seconds after the last shot

    public SceneObject? RotatedObject;          // the barrels
    public Transform? RotationAxisY;            // they turn about its upward axis, or about their own x axis without it
    public float RotateToShooting = 10;         // degrees a step from which on it fires
    public float CrankingCounter = 1;           // faster by this much in a second

    float currentRotateSpeed;

    /// <summary>Of the barrels, in degrees a step.</summary>
    public float Speed => currentRotateSpeed;

    public override RangedAttackState GetRangedAttackState()
    {
        LastGetStateTime = Clock.GameTime;
        if (currentRotateSpeed > RotateToShooting) return base.GetRangedAttackState();
        currentRotateSpeed += Clock.FrameTime * CrankingCounter;
        lastAttackTime = Clock.GameTime;
        return RangedAttackState.Idle;
    }

    protected override void Step()
    {
        if (currentRotateSpeed <= 0) return;
        if (RotatedObject != null) Spin(RotatedObject.Transform);
        if (Clock.GameTime > lastAttackTime + AttackDelay + SpinsOn) currentRotateSpeed -= Clock.StepLength * CrankingCounter;
    }

    void Spin(Transform barrels)
    {
        if (RotationAxisY == null) barrels.Turn(new(currentRotateSpeed, 0, 0));
        else barrels.Rotation = Rotations.About(RotationAxisY.Up, currentRotateSpeed) * barrels.Rotation;
    }

    public override void DeInit()
    {
        base.DeInit();
        currentRotateSpeed = 0;
    }
}
