using Game.Character.Utils;

namespace Game.Character;

/// <summary>The hero's controls.</summary>
public sealed class ThirdPersonInput : GameInput
{
    public const string ResetName = "Reset", HorizontalRName = "Horizontal_R", VerticalRName = "Vertical_R", MouseXName = "Mouse X",
        MouseYName = "Mouse Y", HorizontalName = "Horizontal", VerticalName = "Vertical", AimName = "Aim", FireName = "Fire",
        CrouchName = "Crouch", WalkName = "Walk", JumpName = "Jump", SprintName = "Sprint", JabName = "Jab", CrossName = "Cross",
        ShootRopeName = "ShootRope", FlyName = "Fly", ActionName = "Action";

    static readonly (InputType Type, string Button)[] buttons =
    [
        (InputType.Aim, AimName), (InputType.Fire, FireName), (InputType.Crouch, CrouchName), (InputType.Walk, WalkName),
        (InputType.Jump, JumpName), (InputType.Sprint, SprintName), (InputType.MeleeArm, JabName), (InputType.MeleeFoot, CrossName),
        (InputType.ShootRope, ShootRopeName), (InputType.Fly, FlyName), (InputType.Action, ActionName),
    ];

    public override InputPreset PresetType => InputPreset.ThirdPerson;

    public override void UpdateInput(Input[] inputs)
    {
        var turn = Axes(HorizontalRName, VerticalRName);
        if (turn == Vector2.Zero && CursorLocking.IsLocked) turn = Axes(MouseXName, MouseYName);
        SetInput(inputs, InputType.Rotate, turn);
        SetInput(inputs, InputType.Reset, Controls.GetButton(ResetName));

        padFilter.AddSample(Axes(HorizontalName, VerticalName));
        SetInput(inputs, InputType.Move, padFilter.GetValue());

        foreach (var (type, button) in buttons) SetInput(inputs, type, Controls.GetButton(button));
    }

    static Vector2 Axes(string across, string up) => new(Controls.GetAxis(across), Controls.GetAxis(up));
}
