namespace RooftopRedline.Engine;

/// <summary>
/// A gamepad's buttons by where they lie: four under the right thumb, four under the left one, two at each finger, and the sticks, which can be
/// pressed.
/// </summary>
[Flags]
public enum PadButtons
{
    None, South = 1, East = 2, West = 4, North = 8, Up = 16, Down = 32, Left = 64, Right = 128,
    LeftShoulder = 256, RightShoulder = 512, Back = 1024, Start = 2048, LeftTrigger = 4096, RightTrigger = 8192,
    LeftStick = 16384, RightStick = 32768,
}
