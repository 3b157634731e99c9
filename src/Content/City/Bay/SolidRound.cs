using System.Runtime.InteropServices;

namespace RooftopRedline.Content;

/// <summary>A piece of a round tower, by the radii of its foot and its top.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct SolidRound(Vector3 Middle, float Below, float Above, float Height, float Yaw);
