using RooftopRedline.Engine.Desktop;

namespace RooftopRedline.App;

/// <summary>Lets the window come back as the player has left it.</summary>
sealed class WindowMemory(string folder)
{
    readonly string file = Path.Combine(folder, "window");

    public WindowPlace? Last
    {
        get
        {
            try
            {
                return WindowPlace.Read(File.ReadAllText(file));
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }

    /// <summary>Without it the next game opens a window of the usual size, which is no reason to complain.</summary>
    public void Keep(WindowPlace place)
    {
        try
        {
            File.WriteAllText(file, place.ToString());
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { }
    }
}
