using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// One line at a time for somebody who is new: what he could do next, until he has done it or has had time to read it. What he has found out by
/// himself he isn't told.
/// </summary>
/// <param name="reached">Keeps how many are behind him.</param>
/// <param name="mayShow">Whether there is nothing more important to see.</param>
public class Lessons(string reached, Func<bool> mayShow, params Lesson[] lessons) : Element
{
    const float Glance = 3;                         // seconds that a line stays once it stands there, or it only flickers

    readonly Row[] lines = [.. lessons.Select(Line)];
    readonly bool[] known = new bool[lessons.Length];
    int at;
    float read;                                     // seconds

    static HintLine Line(Lesson lesson)
    {
        var line = new HintLine("Lesson");
        if (lesson.Keys.Length == 0) line.Add(new Icon(lesson.Icon, 30, Palette.Amber));
        Say(lesson.Words, lesson.Keys);
        if (lesson.Also is var (words, keys))
        {
            line.Add(new Space(10));
            Say(words, keys);
        }
        return line.Hidden();

        void Say(string words, Key[] keys)
        {
            foreach (var key in keys) line.Add(new KeyCap(key));
            line.Add(new Text(words, TextStyle.Strong));
        }
    }

    protected override void Started()
    {
        Add(lines);
        at = Math.Max(0, BaseProfile.ResolveValue(reached, 0));
    }

    protected override void Frame()
    {
        if (at >= lessons.Length) return;
        for (int i = at; i < lessons.Length; i++) known[i] |= lessons[i].IsDone();
        bool isShown = lines[at].IsShown = (!known[at] || read > 0) && mayShow() && lessons[at].IsPossible();
        if (isShown && CrossAlpha > 0) read += Clock.FrameTime;
        if (read < (known[at] ? Glance : lessons[at].ReadingTime) && (isShown || !known[at])) return;
        lines[at].IsShown = false;
        read = 0;
        BaseProfile.StoreValue(++at, reached);
    }
}
