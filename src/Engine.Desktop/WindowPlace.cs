namespace RooftopRedline.Engine.Desktop;

/// <summary>Where a window lies on its display and how large it is, in a line that can be kept.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height, bool IsFullScreen)
{
    const int Smallest = 320, Largest = 16384;      // pixels

    public override string ToString() => $"{X} {Y} {Width} {Height} {(IsFullScreen ? "full" : "window")}";

    /// <summary>Nothing for a line that no window could have left.</summary>
    public static WindowPlace? Read(string line)
        => line.Split(' ', StringSplitOptions.TrimEntries) is [var x, var y, var width, var height, var kind]
            && int.TryParse(x, out int left) && int.TryParse(y, out int top) && int.TryParse(width, out int wide) && int.TryParse(height, out int high)
            && wide is >= Smallest and <= Largest && high is >= Smallest and <= Largest ? new(left, top, wide, high, kind == "full") : null;
}
