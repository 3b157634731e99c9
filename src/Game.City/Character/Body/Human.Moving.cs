/*
 * Turns hard contacts and excessive speed into falls, and gives a moving body its sounds and its
 * height in the water. A contact goes from ContactBegan through OnHit to OnCollisionSpecific,
 * which may swap the body for a ragdoll. VelocityCheck reaches the same swap from the distance
 * covered since its last call, so it must run once per SpeedCheckPeriod. Footsteps and Swim read
 * the surface sensor of animController, which has to be set before them.
 */
namespace Game.Character.CharacterController;

public partial class Human
{
    const float SpeedCheckPeriod = 1, CheckSpeedTime = 2;           // seconds
    const float MinVelocityToFall = 22;                             // metres per second
    const float OnBackCollisionRelativeForceCouter = 2, OnBigDynamicCollisionForceCounter = 3;
    const float lowInputMultiplier = 4;

    public Sound[] footsteps = [], SwimSplashes = [];               // in turn
    public float SwimOffset = -1.6f;                                // metres from the water's surface to the soles
    public float SwimLerpMult = 5;
    public float OnCollisionKnockingTreshold = 10;                  // metres per second

    Vector3 lastPosition;
    float checkSpeedTimer, timeToClipEnd;
    int footstepIndex, SplashIndex;

    // ---- knocks --------------------------------------------------------------------------------------------------------

    protected override void ContactBegan(Contact contact)
    {
        if (RagdollWakeUper == null || IsInWater) return;
        float strength = Vector3.Dot(contact.RelativeVelocity, contact.Normal);
        // The factors multiply: for anyone but the player, 2 m/s from a BigDynamic object along
        // his forward direction counts as 2 * 3 * 2 = 12, above the threshold of 10.
        if (contact.Other.Layer == Layers.BigDynamic && this is not Player) strength *= OnBigDynamicCollisionForceCounter;
        if (Vector3.Dot(Transform.Forward, contact.RelativeVelocity.Normalized) > 0.2f) strength *= OnBackCollisionRelativeForceCouter;
        if (strength < OnCollisionKnockingTreshold) return;         // who parts from something, as in a jump, is not hurt
        OnHit(DamageType.Collision, DrivableVehicle.DriverOf(contact.Other), strength, contact.Point, contact.Normal.Normalized, 0);
        OnCollisionSpecific(contact);
    }

    protected virtual void OnCollisionSpecific(Contact contact)
    {
        // The hit just dealt may have killed him, and death brings its own ragdoll. RDCollInvul
        // spares him the fall, not the call to OnHit.
        if (!Dead && !RDCollInvul) ReplaceOnRagdoll(canWakeUp: true);
    }

    /// <summary>Whoever is carried along too fast loses his footing.</summary>
    protected virtual void VelocityCheck()
    {
        float distance = (Transform.Position - lastPosition).Level.Length();
        lastPosition = Transform.Position;
        // Enabled sets the timer to 2, so two calls only count it down and the third is the first
        // to judge.
        if (checkSpeedTimer > 0) checkSpeedTimer -= SpeedCheckPeriod;
        else if (distance / SpeedCheckPeriod > MinVelocityToFall && !RDCollInvul) ReplaceOnRagdoll(canWakeUp: true);
    }

    // ---- steps and strokes ---------------------------------------------------------------------------------------------

    protected virtual void Footsteps()
    {
        var sensor = animController.SurfaceSensor;
        if (!sensor.AboveGround && !sensor.AboveWater && !sensor.InWater || SwimSplashes.Length == 0) return;
        if (!IsInWater && footsteps.Length == 0) return;            // his feet are heard when they come down
        float pace = 2 * Math.Max(MathF.Abs(animController.GetForwardAmount()), MathF.Abs(animController.GetStrafeAmount()));
        // Pace is how fast the clip's seconds run out: full input gives 2, so a one-second clip is
        // followed after half a second. An amount of 0.25 gives 0.5, slowed here to 0.125.
        if (pace <= 0.6f) pace /= lowInputMultiplier;
        if (pace <= 0.1f) return;
        timeToClipEnd -= pace * Clock.StepLength;
        if (timeToClipEnd > 0) return;
        var next = IsInWater ? SwimSplashes[SplashIndex++ % SwimSplashes.Length] : footsteps[footstepIndex++ % footsteps.Length];
        timeToClipEnd = next.Length;
        audioSource.PlayOnce(next);
    }

    /// <summary>Holds the head above the water. Nobody swims with a gun in his hand.</summary>
    protected virtual void Swim()
    {
        var place = Transform.Position;
        float surface = animController.SurfaceSensor.CurrWaterSurfaceHeight + SwimOffset;
        // Closes a share of the remaining gap, so he eases towards the height: steps of 0.02 s
        // would take a tenth each.
        Transform.Position = Vector3.Lerp(place, place with { Y = surface }, SwimLerpMult * Clock.StepLength);
        weaponController?.PutAway();
    }
}
