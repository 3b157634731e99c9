/// <summary>F9 saves the picture beside the others, and overwrites none.</summary>
public sealed class TakeScreenshot : Component
{
    int screenshotCount;

    protected override void Frame()
    {
        if (!World.Input.WentDown(Key.F9)) return;
        string file;
        do file = $"screenshot{++screenshotCount}.png";
        while (File.Exists(file));
        World.Graphics.SaveNextPictureTo = file;
        World.Log.Message($"The picture is in {Path.GetFullPath(file)}", Object);
    }
}
