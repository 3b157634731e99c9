namespace RooftopRedline.Content;

/// <summary>The city by gamepad. Triggers fire where there is something to fire, and drive elsewhere.</summary>
static class CityPad
{
    public static readonly PadLayout Layout = new()
    {
        { PadButtons.South, Key.Space }, { PadButtons.East, Key.C, Key.LeftControl }, { PadButtons.West, Key.G, Key.F, Key.Y },
        { PadButtons.North, Key.E }, { PadButtons.LeftShoulder, Key.LeftShift, Key.Q }, { PadButtons.RightShoulder, Key.R },
        { PadButtons.LeftTrigger, Key.MouseRight, Key.S }, { PadButtons.RightTrigger, Key.MouseLeft, Key.W },
        { PadButtons.Up, Key.V, Key.T }, { PadButtons.Down, Key.Tab }, { PadButtons.Left, Key.Q, Key.Z }, { PadButtons.Right, Key.Y, Key.X, Key.J },
        { PadButtons.LeftStick, Key.LeftShift }, { PadButtons.RightStick, Key.L },
        { PadButtons.Start, Key.Escape }, { PadButtons.Back, Key.M },
    };
}
