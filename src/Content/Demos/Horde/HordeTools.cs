/*
 * Gives the helpers of the demo one window, in which each button calls a method of an object held
 * here. The constructor ties words to methods, Created hangs the window and most helpers on the
 * object, and Started adds the last one. Fill then draws the buttons and runs whichever was
 * pressed.
 */
using Game.Tools;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>F7 opens them: small helpers for the hero, news and the shop's list, each behind a button.</summary>
sealed class HordeTools : Component
{
    readonly TestsHelper helper = new();
    readonly TestItemSystem items = new();
    readonly PlayerSwitchTest others = new() { NewPlayerPref = StandIns.Grandmother };
    readonly OtherEyes eyes = new();
    readonly TestUI news;
    readonly (string Words, Action Act)[] buttons;

    public HordeTools()
    {
        var sign = new Text("News", TextStyle.Strong).Top(200);
        // One sign serves as both objects, so both turning buttons act on the same text.
        news = new TestUI { UIObject = sign, UIObjectOnCanvas = sign };
        // The methods are bound to these very instances, so the same ones must be added to the
        // object below.
        buttons =
        [
            ("Hurt him", helper.SetDamage), ("Throw him down", helper.ChangeOnRagdoll), ("Help at once", helper.HelpfulAds),
            ("News every second", news.Work), ("Turn the sign", news.Rotate), ("Turn it slowly", news.RotateCanvas),
            ("Write down all items", items.ShowAllItems), ("Be somebody else", others.StartTest), ("Be yourself again", others.StopTest),
            ("Circle him", eyes.Circle), ("Steer the cone", eyes.SteerTheCone), ("Cone to the hero", eyes.BringTheCone),
        ];
    }

    protected override void Created()
    {
        Object.Add(new ButtonWindow("Helpers", Key.F7, new(400, 420), Fill));
        Object.Add(news.UIObject);
        Object.Add(news);
        Object.Add(items);
        Object.Add(others);
        Object.Add(eyes);
    }

    protected override void Started() => Object.Add(helper);        // the hero is there by now

    void Fill(ButtonWindow window)
    {
        foreach (var (words, act) in buttons)
            if (window.Button(words)) act();
    }
}
