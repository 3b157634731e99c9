using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What may be set while a race waits.</summary>
sealed class RaceSettings : Book
{
    readonly Choice quality = DriveSettings.Quality(TheManager.ChooseGraphics);

    public RaceSettings(Action close) : base("Settings", close)
    {
        Add("Picture", "graphics", DriveSettings.Picture(quality));
        Add("Sound", "sound", new Column(6)
        {
            SoundPage.Volume("Sound", SoundManager.SoundType.Sound), SoundPage.Volume("Music", SoundManager.SoundType.Music),
        });
        Add("Controls", "controls", new KeysPage(DrivingControls.Keys, KeysPage.Always));
    }

    protected override void Enabled() => quality.Show(TheManager.currentGraphicsLevel);
}
