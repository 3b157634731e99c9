using System.Runtime.InteropServices;

namespace RooftopRedline.Engine;

/// <summary>Libraries keep what they have freed, for the next time that they need as much. After a scene has been loaded that is a while.</summary>
public static class SpareMemory
{
    public static void GiveBack()
    {
        MappedFile.Rest();
        if (OperatingSystem.IsLinux()) malloc_trim(0);      // other systems do so by themselves
    }

    [DllImport("libc")]
    static extern int malloc_trim(nint kept);
}
