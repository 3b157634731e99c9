namespace RooftopRedline.Content;

/// <summary>The car by gamepad: triggers for the pedals, the left stick steers.</summary>
static class DrivePad
{
    public static readonly PadLayout Layout = new()
    {
        { PadButtons.RightTrigger, Key.W }, { PadButtons.LeftTrigger, Key.S }, { PadButtons.South, Key.Space }, { PadButtons.East, Key.LeftShift },
        { PadButtons.West, Key.Enter, Key.F, Key.V }, { PadButtons.North, Key.C }, { PadButtons.LeftShoulder, Key.Q },
        { PadButtons.RightShoulder, Key.E }, { PadButtons.Up, Key.R }, { PadButtons.Down, Key.X, Key.F }, { PadButtons.Left, Key.L },
        { PadButtons.Right, Key.V }, { PadButtons.Start, Key.Escape }, { PadButtons.Back, Key.M },
        { PadButtons.RightStick, Key.F },       // in an event's ring, and in a run, the others are taken
    };
}
