using Game.Tools;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>F7 opens them: small helpers for the hero, news and the shop's list, each behind a button.</summary>
sealed class HordeTools : Component
{
    const float Line = 30, Gap = 6;

    readonly TestsHelper helper = new();
    readonly TestItemSystem items = new();
    readonly PlayerSwitchTest others = new() { NewPlayerPref = StandIns.Grandmother };
    readonly OtherEyes eyes = new();
    readonly TestUI news;
    readonly (string Words, Action Act)[] buttons;
    Rect place;
    DebugPanel panel = null!;

    public HordeTools()
    {
        var sign = new Text("News", TextStyle.Strong).Top(200);
        news = new TestUI { UIObject = sign, UIObjectOnCanvas = sign };
        buttons =
        [
            ("Hurt him", helper.SetDamage), ("Throw him down", helper.ChangeOnRagdoll), ("Help at once", helper.HelpfulAds),
            ("News every second", news.Work), ("Turn the sign", news.Rotate), ("Turn it slowly", news.RotateCanvas),
            ("Write down all items", items.ShowAllItems), ("Be somebody else", others.StartTest), ("Be yourself again", others.StopTest),
            ("Circle him", eyes.Circle), ("Steer the cone", eyes.SteerTheCone), ("Cone to the hero", eyes.BringTheCone),
        ];
        place = new(400, 420, 300, 24 + Gap + buttons.Length * (Line + Gap));
    }

    protected override void Created()
    {
        panel = new DebugPanel(Fill) { IsShown = false };
        panel.Add(new FreeCursor());
        Object.Add(panel);
        Object.Add(news.UIObject);
        Object.Add(news);
        Object.Add(items);
        Object.Add(others);
        Object.Add(eyes);
    }

    protected override void Started() => Object.Add(helper);        // the hero is there by now

    protected override void Frame()
    {
        if (World.Input.WentDown(Key.F7)) panel.IsShown ^= true;
    }

    void Fill(DebugPanel panel) => place = panel.Window(place, "Helpers", room =>
    {
        var line = new Rect(room.X + Gap, room.Y + Gap, room.Width - 2 * Gap, Line);
        foreach (var (words, act) in buttons)
        {
            if (panel.Button(line, words)) act();
            line = line with { Y = line.Y + Line + Gap };
        }
    });
}
