/*
 * Tells the hero one danger at a time, with the key that gets him out of it. Tell first picks that
 * key, then the sign and words: fire, a fast descent and sinking of his ride come before his own
 * danger. Once nothing threatens him, the last sign and words stay. Sentences with numbers are
 * composed once in static tables, so a frame only picks an index.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What is about to kill him, and the key that saves him.</summary>
sealed class DangerSign : Row
{
    const int Count = 5;                    // seconds of breath that he is told at a time

    /// <summary>
    /// The index is the breath left in steps of Count, rounded up: 12.5 s gives 3, "Breath for 15
    /// s". Entry 0 is for none left, and more than 20 s still reads as 20.
    /// </summary>
    static readonly string[] wordsOfBreath = ["Out of breath: out of the water!", .. Enumerable.Range(1, 4).Select(static step => $"Breath for {step * Count} s: out of the water")];

    /// <summary>
    /// Both tables must keep the same order, since WordsOf uses one index for either: 0 is deadly,
    /// and 1 to 20 stand for 5 to 100 %.
    /// </summary>
    static readonly string[] wordsOfFall = ["A deadly fall", .. Enumerable.Range(1, 20).Select(static step => $"This landing costs {step * 5} % health")],
        wordsOfCatch = ["Catch a wall: a deadly fall", .. Enumerable.Range(1, 20).Select(static step => $"Catch a wall, or lose {step * 5} % health")];

    readonly Icon sign = new("down", 28, Palette.Amber);
    readonly Text letGoOf = new("Let go of", TextStyle.Strong), words = new("", TextStyle.Strong);
    /// <summary>
    /// Must start as the key that WayOut is built with, or ShowWayOut would skip a change that is
    /// needed.
    /// </summary>
    Key shownWayOut = Key.E;

    public readonly KeyCap WayOut = new(Key.E);

    public DangerSign() : base(12)
    {
        Add(sign, letGoOf, WayOut, words);
        this.On(Skin.Glass).Padded(24, 14).Named("Danger");
    }

    /// <summary>In each frame, also while nothing threatens him.</summary>
    public void Tell(Player hero, DrivableVehicle? ride)
    {
        bool burns = ride?.GetVehicleStatus().IsBurning == true, sinks = ride is { DeepInWater: true };
        bool comesDown = ride is DrivableHelicopter { controller: HelicopterController { ComesDownTooFast: true } };
        // None in a ride, so a fall is then told without "Catch a wall".
        var catches = ride != null ? Key.None : FindCatch(hero);
        ShowWayOut(burns || sinks ? hero.IsTransformer ? Key.T : Key.E : hero.IsSunk ? Key.Space : catches);
        // With the key and the words this reads "Let go of W to land unhurt". Without danger it
        // keeps its state, to match the words that stay.
        letGoOf.IsShown = ride == null && hero.Danger switch { Danger.Fall => hero.FliesTooFar, Danger.None => letGoOf.IsShown, _ => false };
        (sign.Sign, words.Value) = burns ? ("get_out", "On fire: get out!")
            : comesDown ? ("down", "Too fast: climb, or it will be a crater")
            : sinks ? ("get_out", hero.IsTransformer ? "Sinking: stand up!" : "Sinking: get out!")
            : hero.Danger switch
            {
                Danger.Sunk => ("up", "Under water: leap out, before you rust"),
                Danger.ThinAir => ("down", "Thin air: come down"),
                Danger.Breath => ("stamina", wordsOfBreath[Math.Clamp((int)MathF.Ceiling(hero.BreathLasts / Count), 0, wordsOfBreath.Length - 1)]),
                Danger.Fall => ("down", hero.FliesTooFar ? "to land unhurt" : WordsOf(hero, catches != Key.None)),
                Danger.Bomb => ("fire", "It will blow up: run!"),
                Danger.Wounds => ("health", ride != null ? "Badly hurt: drive away from them!" : "Badly hurt: away from them!"),
                _ => (sign.Sign, words.Value),          // he is just getting out of it
            };
    }

    void ShowWayOut(Key key)
    {
        WayOut.IsShown = key != Key.None;
        // A hidden cap keeps its key, so Show is called only when another one is needed.
        if (WayOut.IsShown && key != shownWayOut) WayOut.Show(shownWayOut = key);
    }

    /// <summary>What saves him in a bad fall: his line, or a wall that his hands will reach.</summary>
    static Key FindCatch(Player hero)
        => !hero.WillBeHurt ? Key.None
        : hero is { HasWallForHisLine: true, FliesTooFar: false } ? Key.R
        : hero.FliesTooFar || hero.HasWallInReach ? Key.W : Key.None;

    /// <summary>The cost in steps of five, and all written once.</summary>
    static string WordsOf(Player hero, bool canCatch)
    {
        var words = canCatch ? wordsOfCatch : wordsOfFall;
        // A cost of 0.33 gives 6.6, so entry 7: 35 %. The lower bound of 1 keeps "deadly" for
        // WillDie alone, however small the cost.
        return hero.WillDie ? words[0] : words[Math.Clamp((int)MathF.Round(hero.CostOfFall * 20), 1, words.Length - 1)];
    }
}
