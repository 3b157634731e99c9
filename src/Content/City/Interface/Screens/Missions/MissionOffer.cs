/*
 * Presents a machine and asks whether the player will fight it. Enabled sets the texts for the
 * current mission, while the StartMissionView gets the elements for title, description, goal and
 * rewards. The button for yes leads to Accept, which starts the fight unless AsksAgain first has
 * something to say about the ammunition; then the card stays, with other words, until he presses
 * again.
 */
using Game.Mission.UI;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Asks whether the hero wants to go down.</summary>
sealed class MissionOffer : MachineCard
{
    readonly Row gains = new(28);
    readonly Text kind = new("", Before, Palette.Red), best = new("", TextStyle.Strong), bring = new("", ink: Palette.AsphaltLight) { IsParagraph = true },
        learn = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    /// <summary>
    /// A text of its own on the button, because its words change from "Fight" to "Go down all the
    /// same".
    /// </summary>
    readonly Text go = new("", TextStyle.Button);
    readonly Element bestTime;
    readonly Action fight;
    /// <summary>
    /// Set by the question about rounds and cleared in Enabled, so each time the card opens he can
    /// be asked once.
    /// </summary>
    bool hasAsked;

    public MissionOffer(Action fight, Action later) : base("Mission")
    {
        this.fight = fight;
        Text about = new("", ink: Palette.AsphaltLight) { IsParagraph = true }, goal = new("", TextStyle.Strong);
        bestTime = new Row(10) { new Icon("timer", 28), best }.Hidden();
        var (no, yes) = (new Button("Later", later).With(new KeyCap(Key.Escape)).Wide(260),
            new Button("", Accept) { Look = Button.Act, Key = Key.Enter }.With(go));
        no.Add(new BackButton());
        var head = new Column { kind, new Row(24) { Machine, bestTime } }.Growing();
        Body.Add(new Row(24) { head, gains }.Aligned(0, 1), about,
            new Space(2), Hint("boss", Palette.Red, goal), Hint("info", Palette.Teal, bring), Hint("check", Palette.Teal, learn), new Space(14),
            new Row(18) { no, yes.With(new KeyCap(Key.Enter)).Growing() },
            new Text("Later? Stand on the hatch, or come back to it.", TextStyle.Small, Palette.AsphaltLight));
        View = new() { m_Icon = Room, m_TitleLabel = Machine, m_DefinitionLabel = about, m_ObjectiveLabel = goal, m_RewardHolder = gains };
        Add(View);
        StartsAt = yes;
    }

    public StartMissionView View { get; }

    public void Accept()
    {
        // The button isn't the only way here: a new try after a lost fight calls Accept as well.
        if (!AsksAgain()) fight();
    }

    /// <summary>Once, of somebody who comes with a gun and too few rounds for it: he may know what he does.</summary>
    bool AsksAgain()
    {
        // No question if it was asked before, if the weapon isn't a gun that fires rounds, or if
        // there are enough of them. The need shrinks with a stronger gun: were Rounds 60, the
        // pistol's damage 20 and the gun's 40, it would be 30. A weaker gun doesn't raise it above
        // 60, as the ratio ends at 1.
        if (hasAsked || PlayerManager.Instance.WeaponController.CurrentWeapon is not RangedWeapon { EnergyCost: 0 } gun
            || gun is EnergyAmmoRangedWeapon || NeededFor(gun) is var needed && gun.AmmoCount >= needed) return false;
        (hasAsked, go.Value, bring.Value) = (true, "Go down all the same", $"You have {gun.AmmoCount} rounds for this gun. It takes {needed}, a stronger one fewer.");
        return true;
    }

    /// <summary>The count is one of the pistol that everybody has.</summary>
    int NeededFor(RangedWeapon gun)
        => (int)MathF.Ceiling(Words.Rounds * MathF.Min(1, Guns.Gull9.Prototype.Get<RangedWeapon>().Damage / gun.Damage));

    /// <summary>What it will need is read while the player thinks.</summary>
    protected override void Enabled()
    {
        base.Enabled();
        Play("mission_alarm");
        Arenas.ReadAhead(Mission);
        (bring.Value, learn.Value, go.Value, hasAsked) = (MachineToMachine.HasBegun ? MachineToMachine.Warning : Words.Bring, Words.Learn, "Fight", false);
        (kind.Value, kind.Ink) = Mission.IsAsleep ? ("Asleep, until you come down", Palette.Teal) : ("Old machine", Palette.Red);
        // A record of 0 means that there is none. The row is hidden then, so the "0:00" written
        // into it isn't seen.
        float record = BestTimes.Of(Mission);
        bestTime.IsShown = record > 0;
        best.Value = Minutes(record);
    }
}
