/*
 * Shows the start lamps as a row of discs that follows the StartLight now on: red while the race
 * counts, all green once it runs. Frame notes when that began and hides the row 1.2 seconds later.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An echo of the lamps over the grid, above the dial.</summary>
sealed class StartLamps : Element
{
    const float Side = 30, Gap = 8, Rim = 12, Stays = 1.2f;       // units, and seconds after green

    readonly UiManager race;
    double greenAt;

    public StartLamps(UiManager race)
    {
        this.race = race;
        // Five lamps of 30 with four gaps of 8 and a rim of 12 around them: 206 by 54.
        this.On(new Skin(Side / 2 + Rim, Palette.Black)).Sized(StartLight.Count * (Side + Gap) - Gap + 2 * Rim, Side + 2 * Rim);
    }

    protected override void Frame()
    {
        if (!race.running) return;
        // Zero stands for not yet started.
        if (greenAt == 0) greenAt = Clock.GameTime;
        if (Clock.GameTime - greenAt < Stays) return;
        IsShown = false;
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        int lit = Array.Find(race.startLights, static lamp => lamp.IsOn)?.Get<StartLight>().Lit ?? 0;
        for (int i = 0; i < StartLight.Count; i++)
        {
            var colour = race.running ? Palette.Green : i < lit ? Palette.Red : Palette.Charcoal;
            quads.Box(new(Rim + i * (Side + Gap), Rim, Side, Side), colour, Side / 2);
        }
    }
}
