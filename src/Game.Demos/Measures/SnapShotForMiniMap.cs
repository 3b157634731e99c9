/*
 * Saves a picture of the map's land, seen from above, as a PNG. CreateNewMinimapSnapshot needs a
 * living MiniMap and throws without one; it starts TakeSnapshot as a routine that spans several
 * frames. That routine adds a camera of its own, hides the canvases, requests the picture and
 * waits for it before it undoes both.
 */
using System.Globalization;
using RooftopRedline.Engine.Ui;

namespace Game.MiniMap2;

/// <summary>Photographs exactly the land that the map shows, from straight above, to be laid over the drawn map.</summary>
public sealed class SnapShotForMiniMap : Component
{
    public int Size = 2;                            // times the window's
    public string folderPath = "";                  // beside the other pictures

    const float Height = 600;                       // metres

    public void CreateNewMinimapSnapshot()
    {
        if (MiniMap.Instance is not { } map) throw new InvalidOperationException("Not find world space!");
        StartRoutine(TakeSnapshot(map.WorldSpace));
    }

    IEnumerator<Wait> TakeSnapshot(Rect land)
    {
        // Looks straight down from 600 metres and sees 1200 far, so land down to 600 metres below
        // zero is still in the picture. Half the land's height makes it fill the picture from top
        // to bottom.
        var camera = World.Add(new SceneObject("SnapshotCamera", new(land.Centre.X, Height, land.Centre.Y), new(90, 0, 0))
        {
            new Camera { HalfHeight = land.Height / 2, Far = Height * 2, Order = 100 },
        });
        var screens = World.FindAll<Canvas>();
        foreach (var screen in screens) screen.IsShown = false;
        string file = SnapshotName(Size * World.Screen.Window.Width, Size * World.Screen.Window.Height);
        (World.Graphics.SaveNextPictureTo, World.Graphics.SavedSize) = (file, Size);
        // The request going back to null is the sign to go on. Showing the canvases or destroying
        // the camera sooner could spoil the picture.
        yield return Wait.Until(() => World.Graphics.SaveNextPictureTo == null);
        foreach (var screen in screens) screen.IsShown = true;
        camera.Destroy();
        World.Log.Message($"The picture is in {Path.GetFullPath(file)}", Object);
    }

    public string SnapshotName(int width, int height)
    {
        var (scene, now) = (World.Scenes.Active.Name, World.Clock.Now);
        // A Size of 2 and a window of 1920 by 1080 give 3840x2160 in the name. The time is written
        // without colons, which Windows forbids in file names, and the invariant culture keeps it
        // alike on all machines.
        string name = string.Create(CultureInfo.InvariantCulture, $"MapSnapshot_{scene}_{width}x{height}_{now:yyyy-MM-dd_HH-mm-ss}.png");
        return Path.Combine(folderPath, name);
    }
}
