/*
 * Blends the hero into the pose of a bicycle's rider and feeds the bicycle's animator with
 * steering and speed. Once he is in the vehicle, Frame starts the Seat routine, which sets the
 * animator's flags one after the other and at last lets the controller obey him. Meanwhile Late
 * blends his hips, switches the skeletons and then glides him onto the saddle. The fields sit and
 * isTweaking tie the three together, and DeInit clears both for the next ride.
 */
using RooftopRedline.Engine.Animation;

namespace Game.Vehicle;

/// <summary>Seats the hero on a bicycle and lets its animator pedal with him.</summary>
public sealed class BikeAnimatorController : Component
{
    public float TimeToSit = 1;                         // seconds

    const float maxAnimatorSpid = 4;                    // at top speed
    const float tweakingTimeout = 0.3f;                 // seconds
    const float GlideRate = 8, Pictures = 60;           // a second

    static readonly int
        steer = Parameter.Id("Steer"), direction = Parameter.Id("Direction"), speed = Parameter.Id("Speed"), revers = Parameter.Id("Revers"),
        enter = Parameter.Id("Enter"), sits = Parameter.Id("Sit");

    Animator? animator;
    BikeController bikeController = null!;
    PlayerInteractionsManager playerInteractionsManager = null!;
    bool sit, isTweaking;
    float tweakingTimer;

    public void Init(Animator anim)
    {
        // DeInit leaves the timer alone, so a blend that was cut short would otherwise shorten
        // this one.
        tweakingTimer = 0;
        playerInteractionsManager = PlayerInteractionsManager.Instance;
        bikeController = Object.Get<BikeController>();
        bikeController.crashed = true;                  // until he sits
        animator = anim;
        animator.IsOn = true;
    }

    public void DeInit()
    {
        animator?.Rebind();
        animator?.IsOn = false;
        (animator, sit, isTweaking) = (null, false, false);
    }

    protected override void Frame()
    {
        if (animator == null) return;
        // With sit set, the routine starts once for each ride and not in each frame.
        if (playerInteractionsManager.inVehicle && !sit)
        {
            sit = true;
            StartRoutine(Seat(animator));
        }
        // From -1 to 1 into 0 to 1, so straight ahead is 0.5.
        animator[steer] = (bikeController.steerInput + 1) * 0.5f;
        animator[direction] = (int)bikeController.MotorInput;
        // Half of maxSpeed gives 2.
        animator[speed] = bikeController.Speed * maxAnimatorSpid / bikeController.maxSpeed;
        animator.Set(revers, bikeController.reversing);
    }

    IEnumerator<Wait> Seat(Animator animator)
    {
        isTweaking = true;
        // Two frames longer than the blend in Late, so that the skeletons are switched before the
        // animator is told to enter.
        yield return Wait.Seconds(tweakingTimeout + 2 * Clock.FrameTime);
        animator.Set(enter, true);
        yield return Wait.Seconds(TimeToSit);
        animator.Set(sits, true);
        bikeController.crashed = false;
    }

    protected override void Late()
    {
        // Asked before the blend below may end, so the glide starts in the frame after the switch.
        if (sit && !isTweaking) GlideOntoSaddle();
        if (!isTweaking) return;
        tweakingTimer += Clock.FrameTime;
        playerInteractionsManager.TweakingSkeleton(playerInteractionsManager.CharacterHips, playerInteractionsManager.DriverHips,
            Clock.Share(tweakingTimer * Pictures));
        if (tweakingTimer < tweakingTimeout) return;
        playerInteractionsManager.SwitchSkeletons(true, true);
        (tweakingTimer, isTweaking) = (0, false);
    }

    /// <summary>The animator moves his bones; where they hang he comes from beside the bicycle.</summary>
    void GlideOntoSaddle()
    {
        if (playerInteractionsManager.LastDrivableVehicle is not DrivableBike { metarig: { } rider }) return;
        var (hero, share) = (playerInteractionsManager.SkeletonOfCharacter, Clock.Share(GlideRate));
        hero.PlaceLocally(Blend.Linear(hero.LocalPosition, rider.LocalPosition, share), Blend.Round(hero.LocalRotation, rider.LocalRotation, share));
    }
}
