namespace RooftopRedline.Engine;

/// <summary>A gamepad's buttons by where they lie: four under the right thumb, four under the left one.</summary>
[Flags]
public enum PadButtons
{
    None, South = 1, East = 2, West = 4, North = 8, Up = 16, Down = 32, Left = 64, Right = 128,
    LeftShoulder = 256, RightShoulder = 512, Back = 1024, Start = 2048,
}
