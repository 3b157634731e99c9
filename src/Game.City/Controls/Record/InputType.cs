namespace Game.Character;

/// <summary>What the hero can be told. The order is that of the record.</summary>
public enum InputType
{
    Pan, Zoom, Rotate, Move, Reset, Aim, Fire, Crouch, Walk, Sprint, Jump, Die, WaypointPos, ShootRope, MeleeArm, MeleeFoot, Fly, Action, InputLast,
}
