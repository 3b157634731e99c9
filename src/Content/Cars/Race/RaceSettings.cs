/*
 * Lays out four pages, for driving, picture, sound and controls, over settings that are kept
 * elsewhere. So Enabled reads the picture's quality and the music's volume afresh whenever the
 * book is shown.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What may be set while a race waits.</summary>
sealed class RaceSettings : Book
{
    readonly Choice quality = DriveSettings.Quality(TheManager.ChooseGraphics);

    readonly Slider ofCars;
    readonly RaceMusic music;

    public RaceSettings(Steering steering, RaceMusic music, Action close) : base("Settings", close)
    {
        this.music = music;
        var (way, pace) = DriveSettings.SteeringLines(steering);
        var stick = new Text("The car turns as far as you lean the stick. Nothing to set here.", TextStyle.Small, Palette.AsphaltLight);
        Add("Driving", "steering", new Column(6) { new LivePicture().Growing(), new Space(28), way, pace, stick, new OfBoard(way, pace) { OfPad = [stick] } });
        Add("Picture", "graphics", DriveSettings.Picture(quality));
        // The slider is stored while it is passed on, so that Enabled can set the very one on the
        // page. Moving it goes through music.Volume, which also saves the value.
        Add("Sound", "sound", new SoundPage(ofCars = new(0, 1, 1, volume => music.Volume = volume)));
        Add("Controls", "controls", new KeysPage(DrivingControls.Keys, KeysPage.Always));
    }

    protected override void Enabled()
    {
        quality.Show(TheManager.currentGraphicsLevel);
        ofCars.Show(music.Volume);
    }
}
