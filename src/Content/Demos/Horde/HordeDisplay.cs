/*
 * Writes the counts of zombies and worms anew in every frame and hands the hero's current health
 * to the bar.
 */
using RooftopRedline.Engine.Ui;
using UprightBar = Game.Character.Extras.HealthBar;

namespace RooftopRedline.Content;

/// <summary>How many have fallen, and what the keys do.</summary>
sealed class HordeDisplay : Element
{
    readonly Text fallen = new("", TextStyle.Heading);

    public HordeDisplay()
    {
        this.InReach().In(Palette.Pure);
        Add(fallen.TopRight(0, 160),
            new Hints { { Key.F6, "Walk by clicks" }, { Key.F7, "Helpers" } }.In(Palette.Pure).Padded(20, 12).On(Skin.Glass).Bottom(0));
    }

    protected override void Frame()
    {
        if (ZombieHUD.Instance is { } counter) fallen.Write($"{counter.zombies} zombies  {counter.worms} worms");
        // The hero or the bar may be missing; then nothing is handed on and the rest of the
        // display goes on.
        if (PlayerManager.Instance?.Player is { } hero) UprightBar.Instance?.SetHealth(hero.Health.Current);
    }
}
