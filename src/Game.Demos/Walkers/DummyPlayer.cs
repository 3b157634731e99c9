/*
 * Moves an object by player input, in the manner that the current camera mode asks for. Step picks
 * one method by the type of the mode and does nothing for other types. In third person the stick
 * moves the object directly, while the other two modes walk towards targetPos, which a click sets.
 */
namespace Game.Character.CharacterController;

/// <summary>Moves anything as the hero would move, so that a camera can be tried without him.</summary>
public sealed class DummyPlayer : Component
{
    const float Stride = 0.1f;                      // metres in each step
    const float Near = 1;                           // metres

    Vector3 targetPos;

    static InputManager Controls => InputManager.Instance;

    /// <summary>
    /// Starting with its own place as the goal keeps it still until the first click.
    /// </summary>
    protected override void Started() => targetPos = Transform.Position;

    protected override void Step()
    {
        if (!Controls.IsValid) return;
        switch (CameraManager.Instance.GetCurrentCameraMode()?.Type)
        {
            case Modes2.Type.ThirdPerson: UpdateThirdPersonController(); break;
            case Modes2.Type.RTS: UpdateRTS(); break;
            case Modes2.Type.RPG: UpdateRPG(); break;
        }
    }

    public void UpdateThirdPersonController()
    {
        Controls.SetInputPreset(InputPreset.ThirdPerson);
        if (World.Graphics.MainCamera?.Transform is not { } eye) return;
        var stick = Controls.GetInput(InputType.Move, Vector2.Zero);
        var ahead = eye.Forward.Level.Normalized;
        var move = ahead * stick.Y + eye.Right * stick.X;
        // Only a longer way is cut, so a half-tilted stick still moves slowly. Full tilt on both
        // axes would give 1.41 and becomes 1.
        if (move.Length() > 1) move = move.Normalized;
        if (Controls.GetInput(InputType.Walk, false)) move /= 2;
        // This has to come after the halving: walking leaves a squared length of 0.25 at most,
        // below 0.5, so nobody sprints while walking.
        bool isSprinting = move.LengthSquared() > 0.5f && Controls.GetInput(InputType.Sprint, false),
            isAiming = Controls.GetInput(InputType.Aim, false);
        if (isSprinting) move *= 1.5f;
        CameraManager.Instance.GetCurrentCameraMode()!.SetCameraConfigMode(isSprinting ? "Sprint" : isAiming ? "Aim" : "Default");
        Transform.Position += move * Stride;
        // A zero vector has no direction, so somebody who stands still keeps facing as before.
        if (move != Vector3.Zero) Transform.Forward = move;
        // Comes last so that aiming wins over the direction of the movement.
        if (isAiming) Transform.Forward = ahead;
    }

    /// <summary>Each step closes a part of the way, so that it slows down as it arrives.</summary>
    public void UpdateRPG()
    {
        Controls.SetInputPreset(InputPreset.RPG);
        if (Controls.GetInput(InputType.WaypointPos) is { Valid: true } clicked) targetPos = clicked.Read<Vector3>();
        var way = targetPos - Transform.Position;
        if (way.LengthSquared() <= Near) return;
        // With steps of 0.02 seconds and 10 metres to go, this step covers 0.2 metres. If Looking
        // yields no rotation, the old one stays.
        Transform.Place(Transform.Position + way * Clock.StepLength, Rotations.Looking(way) ?? Transform.Rotation);
    }

    public void UpdateRTS()
    {
        Controls.SetInputPreset(InputPreset.RTS);
        UpdateRPG();
    }
}
