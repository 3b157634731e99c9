using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Names a key in the moment in which it would help, twice at most. Whoever uses it knows it already. In the settings all of them stand at any time.
/// </summary>
public class Reminders(Func<bool> mayShow, params Reminder[] reminders) : Element("Reminders")
{
    const float ReadingTime = 6, Glance = 3, Pause = 20;        // seconds
    const float LooksEvery = 0.25f, Obeys = 0.5f;   // what he has just pressed may need a moment to help

    readonly HintLine[] lines = [.. reminders.Select(Line)];
    Reminder? shown;
    double until, rested, obeyed;
    bool isSeen;

    static HintLine Line(Reminder reminder)
    {
        var line = new HintLine(reminder.Name);
        foreach (var key in reminder.Keys) line.Add(new KeyCap(key));
        line.Add(new Text(reminder.Words, TextStyle.Strong));
        return line.Hidden();
    }

    protected override void Started()
    {
        Add(lines);
        Every(LooksEvery, Look);
    }

    protected override void Frame()
    {
        foreach (var reminder in reminders)
        {
            if (!reminder.Habit.IsNew && reminder != shown || reminder.IsDone?.Invoke() != true) continue;
            while (reminder.Habit.IsNew) reminder.Habit.Practise();
            if (shown != reminder) continue;
            End();
            obeyed = Clock.GameTime + Obeys;
        }
        if (CrossAlpha == 0) until += Clock.FrameTime;              // something else is read first
        else if (shown != null && !isSeen)
        {
            isSeen = true;
            shown.Tell();                           // behind something else its moment may have passed unseen
        }
        if (shown != null && Clock.GameTime > until) End();
    }

    void Look()
    {
        if (shown?.Helps() == false && !(shown.Lingers && Clock.GameTime < until - ReadingTime + Glance)) End();
        if (!mayShow() || Clock.GameTime < obeyed) return;
        bool waits = shown != null || Clock.GameTime < rested;
        int next = Array.FindIndex(reminders, reminder => (!waits || reminder.IsUrgent && reminder != shown) && reminder.IsWanted);
        if (next < 0) return;
        if (shown != null) End();
        (shown, until, isSeen) = (reminders[next], Clock.GameTime + ReadingTime, false);
        lines[next].IsShown = true;
    }

    void End()
    {
        lines[Array.IndexOf(reminders, shown)].IsShown = false;
        (shown, rested) = (null, Clock.GameTime + Pause);
    }
}
