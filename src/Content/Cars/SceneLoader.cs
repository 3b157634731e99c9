using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Paper between two scenes, with the red line on its way over the roofs. The street is heard already, or still.</summary>
static class SceneLoader
{
    public static readonly Scene Scene = new("SceneLoader", static () =>
    {
        var progress = new RoofLine(from: RoofLine.Covered);
        return
        [
            new("Loader")
            {
                new SceneLoaderManager { Progress = progress }, new SoundSource { Path = "Sounds/city_day", Loops = true, PlaysAtOnce = true, IsFlat = true },
            },
            new("Screen") { new Canvas { new Element("Paper") { progress.OnLogo(656).Centre() }.On(new Skin(0, Palette.White)).Fill() } },
        ];
    });
}
