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
        (InputType.Reset, ResetName),
        (InputType.Aim, AimName), (InputType.Fire, FireName), (InputType.Crouch, CrouchName), (InputType.Walk, WalkName),
        (InputType.Jump, JumpName), (InputType.Sprint, SprintName), (InputType.MeleeArm, JabName), (InputType.MeleeFoot, CrossName),
        (InputType.ShootRope, ShootRopeName), (InputType.Fly, FlyName), (InputType.Action, ActionName),
    ];

    const float GettingUp = 1.5f;           // seconds
    const float FindsWall = 0.8f;           // seconds of a fall until the line knows that it has to save him

    // A press may begin and end within one picture, and that picture may have no step: it waits until the hero has heard of it.
    readonly bool[] waits = new bool[buttons.Length];
    bool wasHeard;

    // Whoever has been knocked down leaps, or throws the line, as soon as he is up again.
    bool lies, vaults;                      // nor does a parapet swallow his throw
    bool tumbles, hasTumbled;               // out of a helicopter he wants a wall long before he has let go of it
    double letGoAt = double.NegativeInfinity;
    readonly double[] toldAt = new double[buttons.Length];

    public override InputPreset PresetType => InputPreset.ThirdPerson;

    public override void UpdateInput(Input[] inputs)
    {
        var turn = Axes(HorizontalRName, VerticalRName);
        if (turn == Vector2.Zero && CursorLocking.IsLocked) turn = Axes(MouseXName, MouseYName);
        SetInput(inputs, InputType.Rotate, turn);
        padFilter.AddSample(Axes(HorizontalName, VerticalName));
        SetInput(inputs, InputType.Move, padFilter.GetValue());

        for (int i = 0; i < buttons.Length; i++)
        {
            var (type, button) = buttons[i];
            bool isMove = type is InputType.Jump or InputType.ShootRope, isPressed = Controls.GetButtonDown(button);
            if (isPressed) toldAt[i] = Clock.GameTime;
            bool isThrow = type == InputType.ShootRope, isBusy = isMove && lies || isThrow && vaults;
            waits[i] = isPressed || waits[i] && (!wasHeard || isThrow && hasTumbled || isBusy && Clock.GameTime < toldAt[i] + GettingUp);
            SetInput(inputs, type, (waits[i] || Controls.GetButton(button)) && !(isThrow && tumbles));
        }
        hasTumbled = tumbles;
        if (Clock.FrameTime == 0) lies = false;
        wasHeard = Clock.FrameTime == 0;        // while time stands still nobody acts, and what was meant for then isn't meant for later
    }

    protected override void Step()
    {
        var heroes = PlayerManager.Instance;
        (wasHeard, lies) = (true, heroes is { Player: { CurrentRagdoll: not null, Dead: false } });
        vaults = heroes is { AnimationController.CurAnimState: AnimState.Obstacle };
        tumbles = heroes != null && Tumbles(heroes);
    }

    /// <summary>Thrown as soon as he has let go, the line would come back empty, and he had to wait for another throw.</summary>
    bool Tumbles(PlayerManager heroes)
    {
        if (heroes.Player is not { Dead: false } hero) return false;
        if (hero.IsJumpingOut) letGoAt = Clock.GameTime;
        return hero.IsJumpingOut || Clock.GameTime < letGoAt + FindsWall && heroes.AnimationController is { AnimOnGround: false, RopeWouldHold: not true } && !lies;
    }

    static Vector2 Axes(string across, string up) => new(Controls.GetAxis(across), Controls.GetAxis(up));
}
