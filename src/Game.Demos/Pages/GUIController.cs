/*
 * Draws two rows of nine tiles cut from one texture. Draw fetches the picture at the present
 * scale, lets FormationSwitches cut it up, and keeps the regions for as long as the sheet's
 * generation stays the same.
 */
using RooftopRedline.Engine.Ui;

/// <summary>A bar of formations along the lower edge: lit ones over unlit ones.</summary>
public sealed class GUIController : Element
{
    public required Texture baseFormations;

    const int Width = 296, Height = 64;                     // units, and pixels of the texture

    readonly FormationSwitches formationHandler = new();
    int generation = -1;

    public GUIController() : base("Formations") => this.Fill();

    protected override void Draw(Quads quads)
    {
        // The array stays empty until the first Init, so a picture that was not ready is asked for
        // again in the next frame, though the generation already matches.
        if (generation != quads.Sheet.Generation || formationHandler.activeBaseFormations.Length == 0)
        {
            generation = quads.Sheet.Generation;
            var whole = quads.Sheet.Picture(baseFormations, (int)(Width * quads.Scale), (int)(Height * quads.Scale), Fit.Stretch);
            if (whole.Width == 0) return;                   // it is still being unpacked
            formationHandler.Init(whole);
        }
        for (int i = 0; i < FormationSwitches.FormationCount; i++)
        {
            // In whole numbers 296 / 9 is 32, and one more gives 33: tiles start at 0, 33 and so
            // on up to 264, and the last ends at 296.
            float x = i * (Width / FormationSwitches.FormationCount + 1);
            Show(formationHandler.inactiveBaseFormations[i], 0);
            Show(formationHandler.activeBaseFormations[i], FormationSwitches.Side);

            void Show(Region region, float y)
                => quads.Box(new(x, y, FormationSwitches.Side, FormationSwitches.Side), region, Palette.Pure, Palette.Pure);
        }
    }
}
