/*
 * Takes a snapshot of one gamepad through raylib: Read gathers the held buttons into flags by way
 * of a table and adds sticks and triggers as they are. It keeps nothing between calls, so whoever
 * wants to know what was just pressed must compare two states.
 */
using Raylib_cs;

namespace RooftopRedline.Engine.Desktop;

/// <summary>Asks the first gamepad that is connected.</summary>
static class PadReader
{
    const int First = 0;

    static readonly (GamepadButton, PadButtons)[] buttons =
    [
        (GamepadButton.RightFaceDown, PadButtons.South), (GamepadButton.RightFaceRight, PadButtons.East),
        (GamepadButton.RightFaceLeft, PadButtons.West), (GamepadButton.RightFaceUp, PadButtons.North),
        (GamepadButton.LeftFaceUp, PadButtons.Up), (GamepadButton.LeftFaceDown, PadButtons.Down),
        (GamepadButton.LeftFaceLeft, PadButtons.Left), (GamepadButton.LeftFaceRight, PadButtons.Right),
        (GamepadButton.LeftTrigger1, PadButtons.LeftShoulder), (GamepadButton.RightTrigger1, PadButtons.RightShoulder),
        (GamepadButton.MiddleLeft, PadButtons.Back), (GamepadButton.MiddleRight, PadButtons.Start),
        (GamepadButton.LeftThumb, PadButtons.LeftStick), (GamepadButton.RightThumb, PadButtons.RightStick),
    ];

    public static PadState Read()
    {
        // Without a gamepad the state is all zeros: no buttons, sticks in the middle.
        if (!Raylib.IsGamepadAvailable(First)) return default;
        var held = PadButtons.None;
        foreach (var (button, its) in buttons)
            if (Raylib.IsGamepadButtonDown(First, button)) held |= its;
        // The right trigger goes before the left.
        return new(held, new(Axis(GamepadAxis.LeftX), Axis(GamepadAxis.LeftY)), new(Axis(GamepadAxis.RightX), Axis(GamepadAxis.RightY)),
            Axis(GamepadAxis.RightTrigger), Axis(GamepadAxis.LeftTrigger));
    }

    /// <summary>
    /// No dead zone and no rescaling here: a stick's small drift reaches the reader of the state.
    /// </summary>
    static float Axis(GamepadAxis axis) => Raylib.GetGamepadAxisMovement(First, axis);
}
