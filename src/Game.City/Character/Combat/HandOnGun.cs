using RooftopRedline.Engine.Animation;

namespace Game.Character;

/// <summary>Puts the left hand where the gun in the right one wants it. The gun's own `IKPointOnGun` says where that is.</summary>
public abstract class HandOnGun : Component
{
    public float ikWeightHand = 1, ikWeightElbow = 1;
    public bool DoIKAnimation;                              // there is something to hold
    public Transform? leftIKHandTarget, leftIKHandHint;     // below the right hand, which carries the gun

    /// <summary>Seen from the right hand: where the gun is in the world, one only knows when it has left again.</summary>
    protected void Reach(Animator animator, Vector3 wrist, float share)
    {
        ref var hand = ref animator.LeftHand;
        (hand.On, hand.Position, hand.PositionWeight) = (animator.Shown.Skeleton.RightArm.End, wrist, ikWeightHand * share);
        if (leftIKHandHint != null) (hand.Elbow, hand.ElbowWeight) = (leftIKHandHint.LocalPosition, ikWeightElbow * share);
    }
}
