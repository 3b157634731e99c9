/*
 * Runs a race through gates against the clock, over one stretch or several laps. SetUp resets the
 * lap count and chooses between the board's lap and no-lap parts. Finish is asked at the last gate
 * and either sends the driver round again or wins. Victory and Defeat turn the run's time, gates
 * and laps into words, with Sol's time as a second mark that doesn't decide the result.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Through all gates before the time runs out, once or for some laps.</summary>
class TimeTrial(MenuController menu) : Discipline(menu)
{
    /// <summary>
    /// Found by EventKind.Find through the class name and the field name. An event with lap 0 or 1
    /// is described by its length and gates, and from 2 on by its laps.
    /// </summary>
    public static readonly EventKind Kind = new(EventTypes.TimeTrial, "Time trial", "TIME TRIAL")
    {
        Goal = static it => (it.lap > 1 ? $"{it.lap} laps of {it.LengthWords} in {it.TimeWords}."
            : $"{it.LengthWords} in {it.TimeWords}, through {it.gates} gates.") + (it.goodTime > 0 ? $" Sol takes {RunTime.Exactly(it.goodTime)}." : ""),
        Lacks = static it => it.time <= 0 ? "a time" : null,
        Begin = static menu => new TimeTrial(menu),
    };

    /// <summary>
    /// Shared by Gate and Finish, so that a new lap begins in the colour that the gates were given
    /// at first.
    /// </summary>
    static readonly Colour colour = new(0, 1, 1, 0.2f);

    /// <summary>What Sol says to whoever was quicker.</summary>
    static readonly string[] beaten =
    [
        "She wants to see it again.", "She blames the wind.", "She has gone to look at her tyres.", "She asks who taught you. She hopes it was her.",
        "She is listening to your engine. It won't tell her.", "She would like the road measured.", "She has written it down. In pencil.",
        "She is changing her gloves.", "She says that she waved. Nobody saw it.",
    ];

    public override Element Board => Menu.TimeTrial.timeTrialDashboardParent;
    public override Element Boost => Menu.Boosts.extraTimeTrialButton;
    public override Text BoostPrice => Menu.Boosts.extraTimeTrialDiamondLabel;
    public override ref SceneObject? Course => ref Menu.TimeTrial.timeTrialParent;
    public override Text TimerLabel => Menu.TimeTrial.timeTrialTimerLabel;
    public override (string, Colour)? Gate => ("Events/CheckpointCollider", colour);
    public override Text GatesPassed => Menu.TimeTrial.completedCheckpointLabel;
    public override Text GatesInAll => Menu.TimeTrial.totalCheckpointLabel;
    public override bool ClearsCity => false;
    public override bool ShadesCourse => true;

    public override void SetUp()
    {
        Menu.Boosts.extraTimeTimeLabel.Write($"+{Menu.Boosts.ExtraSeconds} secs");
        // Gate has a value in this class; the test matters to a derived class that overrides it
        // with null. Defeat tests it for the same reason.
        Menu.TimeTrial.gatesParent.IsShown = Gate != null;
        Menu.TimeTrial.timeTrialLapParent.IsShown = Event.lap > 0;
        Menu.TimeTrial.timeTrialNoLapParent.IsShown = Event.lap == 0;
        // Finish counts on from here, so laps left over from an earlier run would end this one too
        // soon.
        Menu.Gates.currentLap = 0;
        Menu.TimeTrial.totalLapLabel.Write($"{Event.lap}");
        Menu.TimeTrial.currentLapLabel.Value = "0";
    }

    public override bool Finish()
    {
        // A missing timer counts as too late as well. True ends the round without a call to Win.
        if (Menu.Run.timerClass is not { time: > 0 }) return true;  // too late: it is lost in this very frame
        if (Event.lap > 0)
        {
            Menu.Gates.PaintGate(colour);
            Menu.TimeTrial.currentLapLabel.Write($"{++Menu.Gates.currentLap}");
            // The count already includes the lap just finished. With lap 3, the first two passes
            // return false and the third goes on to win; with lap 1 the first pass wins.
            if (Menu.Gates.currentLap < Event.lap) return false;
        }
        return base.Finish();
    }

    /// <summary>The limit is for everybody, and Sol's time for whoever wants more.</summary>
    public override (string, string) Victory
    {
        get
        {
            if (Event.goodTime <= 0) return base.Victory;
            // Negative when the player was quicker: 58.4 s against 60 gives -1.6, shown as "1.6 s
            // quicker". A tie counts as 0.0 s behind.
            float behind = Menu.Run.RunSeconds - Event.goodTime;
            // The number of wins picks the remark and wraps round at the end of the list: with 9
            // remarks, 10 wins give index 1, "She blames the wind."
            return (RunTime.Exactly(Menu.Run.RunSeconds), behind < 0
                ? $"{Event.eventName} won, and {-behind:0.0} s quicker than Sol. {beaten[Saved.Int(SavedKeys.TotalWin) % beaten.Length]}"
                : $"{Event.eventName} won, {behind:0.0} s behind Sol's best");
        }
    }

    public override (string, string) Defeat
    {
        get
        {
            if (Gate == null) return base.Defeat;
            int gates = Menu.Gates.checkpoints.Count, passed = Menu.Gates.currentCheckpointNumber;
            if (gates - passed == 1) return ("So close!", "One more gate, and it would have been yours.");
            // currentLap counts finished laps, so the one being driven is one more: after 2 of 3
            // it says "in lap 3 of 3".
            string lap = Event.lap > 1 ? $" in lap {Menu.Gates.currentLap + 1} of {Event.lap}" : "";
            return ("Out of time", $"{passed} of {gates} gates{lap}.");
        }
    }

    public override void End()
    {
        // Switches the course off but keeps the reference. There may be none, hence the null
        // check.
        Menu.TimeTrial.timeTrialParent?.IsOn = false;
        Board.IsShown = false;
    }
}
