namespace Game.Character.CharacterController;

public sealed partial class AnimationController
{
    /// <summary>What somebody wants his body to do in this step.</summary>
    public struct Input
    {
        public Vector3 camMove;             // in the world, at most 1 long
        public Vector3 inputMove;           // the stick: x right, y ahead
        public Vector3 lookPos;             // a place far ahead
        public bool crouch, jump, die, reset, sprint, shootRope;
        public bool fly;                    // he is in super-flight
        public bool smoothAimRotation;
        public AttackState? AttackState;

        /// <summary>He runs towards the eye. On a wall the same key leads down.</summary>
        public readonly bool BacksAway => inputMove.Y < -0.1f;
    }
}
