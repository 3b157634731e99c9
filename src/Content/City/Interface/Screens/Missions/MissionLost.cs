/*
 * Tells the player how the fight ended, how long it took and how much of the boss is left, then
 * offers another try. Part of the text comes through the DefeatMissionView, which gets its
 * elements in the constructor; the rest is set in Enabled from the words of the mission, the
 * FightClock and the boss's health.
 */
using Game.Mission.UI;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>How far one came, and the one thing to learn from it.</summary>
sealed class MissionLost : MachineCard
{
    readonly Text how = new("", Before, Palette.Red), rest = new("", TextStyle.Strong),
        lesson = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly Bar left = new(Palette.Red);
    readonly FightClock clock;

    public MissionLost(FightClock clock, Action again, Action leave) : base("Mission lost")
    {
        this.clock = clock;
        Room.Tint = new(0.62f, 0.62f, 0.66f);
        var goal = new Text("", TextStyle.Strong);
        var (no, yes) = (new Button("Leave", leave).With(new KeyCap(Key.Escape)).Wide(260),
            new Button("Again", again) { Look = Button.Act, Key = Key.Enter });
        no.Add(new BackButton());
        Body.Add(new Column { how, Machine }, new Row(20) { new Icon("boss", 34), left.High(14).Growing(), rest },
            new Space(2), Hint("boss", Palette.Red, goal),
            Hint("info", Palette.Teal, lesson), new Space(14), new Row(18) { no, yes.With(new KeyCap(Key.Enter)).Growing() });
        // Room, title and goal are bound to the view. The other texts and the bar are not, and
        // have to be set in Enabled.
        View = new() { m_Icon = Room, m_TitleLabel = Machine, m_ObjectiveLabel = goal };
        Add(View);
        StartsAt = yes;
    }

    public DefeatMissionView View { get; }

    protected override void Enabled()
    {
        base.Enabled();
        Play("mission_lost");
        // Without a current boss all of it counts as left. The percentage below is rounded up: a
        // share of 0.003 reads "1% left", so 0% stands only for nothing.
        float share = MissionServices.Manager.m_Variables.m_CurrentBoss?.GetHpStatus() ?? 1;
        (how.Value, lesson.Value) = ($"{Words.Lost} after {Minutes(clock.Seconds)}", Words.Learn);
        (left.Share, rest.Value) = (share, $"{MathF.Ceiling(share * 100):0}% left");
    }
}
