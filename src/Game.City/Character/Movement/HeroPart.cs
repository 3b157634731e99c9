using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>Something that the hero's body can do, or feel. All parts share the body itself, what the player wants, and one velocity.</summary>
abstract class HeroPart(AnimationController hero)
{
    protected AnimationController Hero => hero;
    protected Transform Transform => hero.Transform;
    protected World World => hero.World;
    protected Clock Clock => hero.Clock;
    protected Queries Queries => hero.World.Physics.Queries;

    protected Body Body => hero.Body;
    protected CapsuleCollider Capsule => hero.Capsule;
    protected Animator Animator => hero.MainAnimator;
    protected AdvancedSettings Settings => hero.advancedSettings;

    protected bool FallsDeep => hero.Player is { FallsDeep: true };

    protected ref AnimationController.Input Input => ref hero.Wanted;
    protected ref Vector3 Velocity => ref hero.Velocity;
    protected ref AnimState State => ref hero.State;
}
