using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A sheet beside the city, on which the red line runs over the roofs as the tests run.</summary>
public sealed class BenchmarkScreen : Drawer
{
    const float Tuned = 0.7f;               // of the red line; the rest is the way to where one wanted to go

    static readonly TextStyle words = new(24, Weight.SemiBold);

    readonly PerformanceDetecting detecting;
    readonly List<(Icon Check, Text Name)> tests = [];

    public BenchmarkScreen(PerformanceDetecting detecting) : base(Direction.Left, 820)
    {
        this.detecting = detecting;
        var progress = new RoofLine(until: Tuned);
        (detecting.ProgressBar, detecting.ProgressText, detecting.Test) = (progress, new("", words, Palette.AsphaltLight), new("", words));
        var list = new Row(44);
        foreach (var group in detecting.TestGroups) list.Add(Line(group.Name));
        this.Padded(96, 0).Aligned(0.5f, 0);
        Add(progress.OnLogo(656).Nudged(-14, 0), new Space(92));
        Add(new Row(20) { new Text("Tuning the picture", TextStyle.Heading), detecting.ProgressText }, new Space(26), list);
    }

    Row Line(string name)
    {
        var (check, label) = (new Icon("check", 28, Palette.Red).Hidden(), new Text(name, words));
        tests.Add((check, label));
        return [check, label];
    }

    protected override void Frame()
    {
        for (int i = 0; i < tests.Count; i++)
        {
            tests[i].Check.IsShown = i < detecting.CurrentGroup;
            tests[i].Name.Ink = i <= detecting.CurrentGroup ? Palette.Black : Palette.Pavement;
        }
    }
}
